namespace Nimbara.Util.CreatureViewer;

// One finger turns the creature; two fingers or the wheel zoom.
public sealed partial class DebugCreatureViewer
{
    /// <summary>How many pixels between two fingers a wheel movement of 1 stands for.</summary>
    private const float WheelPixels = 1000;

    private bool isZoomingFromLastFrame;
    private (Vector2 First, Vector2 Second) prevZoomPos;
    private bool startedOnPanel;

    protected override void OnLateUpdate()
    {
        if (Pointer.WentDown)
            startedOnPanel = InputManager.IsPointerOverUIObject();
        var touches = Pointer.Touches;
        if (ColourPicker.IsOpen || (startedOnPanel && touches.Count > 0))
        {
            isZoomingFromLastFrame = false;
            return;
        }

        if (Pointer.Wheel != 0 && !InputManager.IsPointerOverUIObject())
            Zoom(Pointer.Wheel * WheelPixels);
        if (touches.Count == 1)
            Turn(touches[0].Delta);
        var isZooming = touches.Count == 2;
        if (isZooming)
        {
            var now = (touches[0].Position, touches[1].Position);
            if (isZoomingFromLastFrame)
                Zoom(Vector2.Distance(now.Item1, now.Item2) - Vector2.Distance(prevZoomPos.First, prevZoomPos.Second));
            prevZoomPos = now;
        }

        isZoomingFromLastFrame = isZooming;
    }

    private void Zoom(float pixels) => Offset += pixels * (Offset / -1000);

    private void Turn(Vector2 way)
    {
        const float toRadians = MathF.PI / 180;
        var turn = Quaternion.CreateFromAxisAngle(Vector3.UnitX, way.Y * DragSensitivity / 10 * toRadians)
            * Quaternion.CreateFromAxisAngle(Vector3.UnitY, way.X * DragSensitivity / -10 * toRadians);
        SpawnRoot.LocalRotation = turn * SpawnRoot.LocalRotation;
    }
}
