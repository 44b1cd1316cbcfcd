namespace Trelvane.SkyOcclusion.Debugging;

/// <summary>Tunes the sky detection while the camera is running. It costs nothing while it is hidden.</summary>
public sealed class SkyOcclusionDebugUI(ArSession session, SkyOcclusionManager skyOcclusionManager) : Component
{
    private const string Format = "#,##0";

    /// <summary>Seconds between two readings.</summary>
    private const float FpsWindow = 1;

    private readonly FrameStatistics statistics = new();
    private string fpsTxt = "";
    private float windowTime;

    public required Label TitleSummaryText { get; init; }

    public required DropDown DebugDropdown { get; init; }

    public required IReadOnlyList<SkyOcclusionDebugUIMenu> DebugMenus { get; init; }

    public void ToggleDebugUI() => ToggleDebugUI(!Owner.Active);

    public void ToggleDebugUI(bool isVisible) => Owner.Active = isVisible;

    protected override void OnCreated()
    {
        DebugDropdown.Options.AddRange(["Basic Debug UI", .. DebugMenus.Select(static menu => menu.MenuName)]);
        DebugDropdown.SetQuietly(0);
        DebugDropdown.Changed += Choose;
    }

    protected override void OnEnabled() => statistics.ResetStats();

    protected override void OnUpdate()
    {
        statistics.CollectFrameStats();
        if (skyOcclusionManager.HasCameraUpdatedThisFrame || TitleSummaryText.Text.Length == 0)
            TitleSummaryText.Text = session.IsRunning ? $"{fpsTxt} - {(session.Loss is ArTrackingLoss.None ? session.State : session.Loss)}" : fpsTxt;
    }

    protected override void OnLateUpdate()
    {
        windowTime += Clock.RealDelta;
        if (windowTime <= FpsWindow)
            return;
        windowTime -= FpsWindow;
        fpsTxt = $"Occlusion Debug UI Avg FPS: {Text(statistics.AvgFPS)} - Min FPS: {Text(statistics.MinFPS)} - Max FPS: {Text(statistics.MaxFPS)}";
        statistics.ResetStats();
    }

    private static string Text(float rate) => rate.ToString(Format, System.Globalization.CultureInfo.CurrentCulture);

    private void Choose(int index)
    {
        foreach (var menu in DebugMenus)
            menu.Hide();
        if (index > 0)
            DebugMenus[index - 1].Show();
    }
}
