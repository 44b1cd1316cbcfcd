namespace Trelvane.Util;

public static class TransformExtensions
{
    /// <summary>Where it looks in the world: 0 to 360 degrees, clockwise from north.</summary>
    public static float GetYaw(this SceneObject transform) => (MathF.Atan2(transform.Forward.X, transform.Forward.Z) * 180 / MathF.PI + 360) % 360;

    /// <summary>The first descendant of this name: each child, then what is below it, then the next child.</summary>
    public static SceneObject? FindChildObjectWithName(this SceneObject parent, string name)
    {
        foreach (var child in parent.Children)
        {
            if (child.Find(name) is { } found)
                return found;
        }

        return null;
    }
}
