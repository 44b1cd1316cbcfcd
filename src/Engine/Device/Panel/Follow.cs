namespace Nimbara.Engine;

/// <summary>Updates what is shown in every frame.</summary>
internal sealed class Follow(Action show) : Component
{
    protected override void OnEnabled() => show();

    protected override void OnUpdate() => show();
}
