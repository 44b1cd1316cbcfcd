namespace Trelvane.Util;

public static class SceneObjectExtensions
{
    public static T AddOrGetComponent<T>(this SceneObject sceneObject) where T : Component, new() =>
        sceneObject.Get<T>() ?? sceneObject.Add(new T());

    public static void SetLayer(this SceneObject? parent, int layer, bool includingChildren = false)
    {
        if (!parent.Exists())
            return;
        parent.Layer = layer;
        if (!includingChildren)
            return;
        foreach (var child in parent.Children)
            child.SetLayer(layer, includingChildren);
    }
}
