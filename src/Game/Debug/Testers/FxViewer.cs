namespace Nimbara.Util;

/// <summary>Shows its child effects one by one. The arrow keys move to the next one.</summary>
public sealed class FxViewer(Label label) : Component
{
    private List<string> fxList = [];

    /// <summary>The distance between two effects.</summary>
    public float Spacing { get; init; } = 20;

    public int SelectedIndex { get; private set; }

    public int FxCount => fxList.Count;

    protected override void OnStarted()
    {
        fxList = [.. Owner.Children.Select(static effect => effect.Name)];
        Show();
    }

    protected override void OnUpdate()
    {
        if (FxCount == 0)
            return;
        var step = (Keys.WentDown(Key.Right) ? 1 : 0) - (Keys.WentDown(Key.Left) ? 1 : 0);
        if (step != 0)
        {
            SelectedIndex = (SelectedIndex + step + FxCount) % FxCount;
            Show();
        }

        Owner.LocalPosition = new Vector3(-Spacing * SelectedIndex, 0, 0);
    }

    private void Show() => label.Text = FxCount > 0 ? $"FX id: {fxList[SelectedIndex]}" : "";
}
