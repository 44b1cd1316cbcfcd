namespace Nimbara.Util;

/// <summary>Moves and turns the camera's origin. A drag outside the panel moves it.</summary>
public sealed class AROrientationDebugUI(Slider rotationSlider) : Component
{
    private AROrientationManager? arOrientationManager;

    /// <summary>How far a drag goes.</summary>
    public float DebugTranslateScale { get; init; } = 0.0125f;

    private AROrientationManager? Manager => arOrientationManager.Exists() ? arOrientationManager
        : arOrientationManager = Scenes.Get<AROrientationManager>(includeInactive: true);

    public void OnSliderRotate() => Manager?.OnRootRotation(rotationSlider.Value);

    public void ResetContent()
    {
        Manager?.ResetContent();
        rotationSlider.Value = 0;
    }

    protected override void OnEnabled() => InputManager.OnDrag += OnRootDrag;

    protected override void OnDisabled() => InputManager.OnDrag -= OnRootDrag;

    private void OnRootDrag(Vector3 current, Vector3 previous)
    {
        if (InputManager.IsPointerOverUIObject())
            return;
        var way = (previous - current) * DebugTranslateScale / 10;
        Manager?.OnRootTranslate(new Vector2(way.X, way.Y));
    }
}
