namespace Trelvane.Util;

public static class TransformExtensions
{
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
