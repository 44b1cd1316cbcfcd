namespace Nimbara.Engine;

/// <summary>What was destroyed in this frame. The hooks for that run at the end of the frame.</summary>
internal sealed class DoomedList
{
    private readonly List<SceneObject> objects = [];
    private readonly List<Component> components = [];

    public void Add(SceneObject doomed) => objects.Add(doomed);

    public void Add(Component doomed) => components.Add(doomed);

    public void Clear()
    {
        // By index, because the hooks may destroy more, which is then also due.
        for (var i = 0; i < components.Count; i++)
            Lifecycle.DestroyNow(components[i]);
        components.Clear();
        for (var i = 0; i < objects.Count; i++)
            Lifecycle.DestroyNow(objects[i]);
        objects.Clear();
    }
}
