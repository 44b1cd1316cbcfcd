namespace Nimbara.Engine;

/// <summary>
/// A node of the scene: a name, a place, components and children. Built with nested initialisers;
/// nothing runs until it is added to a scene or below an active object.
/// </summary>
public partial class SceneObject
{
    private bool active = true;

    public SceneObject(string name = "")
    {
        Name = name;
        Components = new ComponentList(this);
        Children = new ChildList(this);
    }

    public string Name { get; set; }

    public HashSet<string> Tags { get; } = [];

    /// <summary>From 0 to 31. Cameras and ray casts select objects by it.</summary>
    public int Layer { get; set; }

    public ComponentList Components { get; }

    public ChildList Children { get; }

    public SceneObject? Parent { get; internal set; }

    /// <summary>Null while the object is still being built.</summary>
    public Scene? Scene => Parent is { } parent ? parent.Scene : RootOf;

    internal Scene? RootOf { get; set; }

    /// <summary>The object's own switch; its parents also count, see <see cref="IsActiveInScene"/>.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value)
                return;
            active = value;
            Lifecycle.Refresh(this);
            OnLayoutChanged();
        }
    }

    public bool IsActiveInScene { get; internal set; }

    /// <summary>Like <see cref="IsActiveInScene"/>, but also works while the tree is still being built.</summary>
    private bool IsSwitchedOn => active && (Parent?.IsSwitchedOn ?? true);

    internal bool IsDestroyed { get; set; }

    /// <summary>Adds a component and returns it.</summary>
    public T Add<T>(T component) where T : Component
    {
        Components.Add(component);
        return component;
    }

    /// <summary>Adds a child and returns it.</summary>
    public T AddChild<T>(T child) where T : SceneObject
    {
        Children.Add(child);
        return child;
    }

    /// <summary>Moves the object below another one, or to the top of its scene.</summary>
    /// <param name="parent">The new parent; null for the top of the scene.</param>
    /// <param name="keepPlace">Keeps the place in the world rather than the local values.</param>
    public void SetParent(SceneObject? parent, bool keepPlace = true) => Lifecycle.Move(this, parent, keepPlace);

    /// <summary>The index among the parent's children; later ones are drawn on top of earlier ones.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set => Siblings?.Move(this, value);
    }

    public void MoveToFront() => SiblingIndex = int.MaxValue;

    public void MoveToBack() => SiblingIndex = 0;

    /// <summary>Also true for the object itself.</summary>
    public bool IsBelow(SceneObject other)
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (at == other)
                return true;
        }

        return false;
    }

    internal ChildList? Siblings => Parent?.Children ?? RootOf?.Roots;

    /// <summary>Counts as gone at once, everywhere. The hooks for that run at the end of the frame.</summary>
    public void Destroy() => Lifecycle.Destroy(this);

    /// <summary>Also runs the hooks at once. Rarely needed.</summary>
    public void DestroyNow() => Lifecycle.DestroyNow(this);

    internal void NotifyLayoutChanged() => OnLayoutChanged();

    private protected virtual void OnLayoutChanged() { }

    public override string ToString() => Name.Length > 0 ? Name : GetType().Name;
}
