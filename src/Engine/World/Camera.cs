using System.Numerics;

namespace Nimbara.Engine;

/// <summary>Looks at the world from its object's place, along the object's <see cref="SceneObject.Forward"/>.</summary>
public sealed class Camera : Component
{
    public const string MainTag = "MainCamera";

    /// <summary>The one through which the player looks: the first active one with <see cref="MainTag"/>.</summary>
    public static Camera? Main => Scenes.FindWithTag(MainTag)?.Get<Camera>();

    /// <summary>From the lower to the upper edge of the window, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    /// <summary>What lies behind a point of the screen, given in pixels from the lower left.</summary>
    public Ray ToRay(Vector2 screenPoint)
    {
        var screen = Canvas.ScreenSize;
        var fromCenter = (screenPoint - screen / 2) / (screen.Y / 2) * MathF.Tan(FieldOfView * MathF.PI / 360);
        var direction = Vector3.Transform(new Vector3(fromCenter, 1), Owner.Rotation);
        return new Ray(Owner.Position, Vector3.Normalize(direction));
    }
}
