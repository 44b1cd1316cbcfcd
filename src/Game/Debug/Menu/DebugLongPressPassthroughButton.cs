namespace Nimbara.UI.Buttons;

/// <summary>
/// An invisible button that shows and hides the developers' tools after a long press. The press also reaches whatever
/// lies below.
/// </summary>
public sealed class DebugLongPressPassthroughButton : Component
{
    private const string LogTag = "[DebugLongPressPassthroughButton]";

    private SceneObject? toggleTarget;
    private bool isDown;
    private double downTime;

    /// <summary>The press has to last longer than this.</summary>
    public float HoldLengthSeconds { get; init; } = 5;

    /// <summary>All of them must pass. Without any, everybody gets in.</summary>
    public List<ToggleCondition> ToggleConditions { get; init; } = [];

    protected override void OnCreated()
    {
        var menus = Scenes.GetAll<DebugMenu>(includeInactive: true);
        toggleTarget = menus.FirstOrDefault()?.Owner;
        if (menus.Count == 0)
            Log.Error($"{LogTag} No DebugMenu found");
        else if (menus.Count > 1)
            Log.Warning($"{LogTag} More than one DebugMenu found - using the first");
    }

    protected override void OnUpdate()
    {
        CheckPress();
        if (!isDown || Clock.RealTime - downTime <= HoldLengthSeconds)
            return;
        isDown = false;
        OnToggle();
    }

    private void CheckPress()
    {
        if (Pointer.WentDown && IsInRect(Pointer.Position, Element))
            (isDown, downTime) = (true, Clock.RealTime);
        else if (Pointer.WentUp)
            isDown = false;
    }

    private static bool IsInRect(Vector2 position, Element area)
    {
        var (point, rect) = (Canvas.ToLocal(area, position), area.Rect);
        return point.X >= rect.Left && point.X <= rect.Right && point.Y >= rect.Bottom && point.Y <= rect.Top;
    }

    private async void OnToggle()
    {
        if (!toggleTarget.Exists() || !await ToggleConditionsPass() || !toggleTarget.Exists())
            return;
        Log.Info($"{LogTag} Toggle Game Object: {toggleTarget}");
        toggleTarget.Active = !toggleTarget.IsActiveInScene;
    }

    private async Task<bool> ToggleConditionsPass() =>
        Array.TrueForAll(await Task.WhenAll(ToggleConditions.Select(static condition => condition.Passes()).ToArray()), static passes => passes);

    public abstract class ToggleCondition : Component
    {
        public abstract Task<bool> Passes();
    }
}
