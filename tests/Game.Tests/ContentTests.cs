namespace Nimbara.Game.Tests;

/// <summary>What was authored, looked at without a game.</summary>
public abstract class ContentTests : IDisposable
{
    private readonly HeadlessPlayer player = new();

    protected MergeTreeModelList Trees { get; } = MergeContent.Load().MergeGridModel.MergeTreeModelList;

    public void Dispose() => player.Dispose();
}
