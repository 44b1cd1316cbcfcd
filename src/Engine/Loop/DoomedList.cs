namespace Nimbara.Engine;

/// <summary>What was destroyed in this frame and still has to hear of it.</summary>
internal sealed class DoomedList
{
    private readonly List<SceneObject> objects = [];
    private readonly List<Component> components = [];

    public void Add(SceneObject doomed) => objects.Add(doomed);

    public void Add(Component doomed) => components.Add(doomed);

    public void Clear()
    {
        // Indices, because the hooks may destroy more, which is due at once as well.
        for (var i = 0; i < components.Count; i++)
            Lifecycle.DestroyNow(components[i]);
        components.Clear();
        for (var i = 0; i < objects.Count; i++)
            Lifecycle.DestroyNow(objects[i]);
        objects.Clear();
    }
}
