using System.Numerics;

namespace Nimbara.Engine;

/// <summary>
/// A node of the scene: a name, a place, components and children. Built as nested initialisers;
/// nothing runs before it is added below an active object or to a scene.
/// </summary>
public class SceneObject
{
    private bool active = true;
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 world;
    private bool worldIsCurrent;

    public SceneObject(string name = "")
    {
        Name = name;
        Components = new ComponentList(this);
        Children = new ChildList(this);
    }

    public string Name { get; set; }

    public HashSet<string> Tags { get; } = [];

    /// <summary>Which cameras and ray casts see the object: 0 to 31.</summary>
    public int Layer { get; set; }

    public ComponentList Components { get; }

    public ChildList Children { get; }

    public SceneObject? Parent { get; internal set; }

    /// <summary>The scene that the object stands in, or null while it is still being built.</summary>
    public Scene? Scene => Parent is { } parent ? parent.Scene : RootOf;

    internal Scene? RootOf { get; set; }

    /// <summary>The object's own switch; the parents' count as well, see <see cref="IsActiveInScene"/>.</summary>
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

    /// <summary>As <see cref="IsActiveInScene"/>, also while the tree is still being built.</summary>
    private bool IsSwitchedOn => active && (Parent?.IsSwitchedOn ?? true);

    internal bool IsDestroyed { get; set; }

    #region Place

    /// <summary>Relative to the parent: x to the east, y up, z to the north.</summary>
    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            localPosition = value;
            MovePlace();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            localRotation = value;
            MovePlace();
        }
    }

    /// <summary>Pitch (positive looks down), yaw (positive clockwise from above) and roll, in degrees.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.FromRotation(localRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            localScale = value;
            MovePlace();
        }
    }

    public Vector3 Position
    {
        get => WorldMatrix.Translation;
        set => LocalPosition = Parent is { } parent && Matrix4x4.Invert(parent.WorldMatrix, out var inverse)
            ? Vector3.Transform(value, inverse)
            : value;
    }

    public Quaternion Rotation
    {
        get => Parent is { } parent ? Quaternion.Concatenate(localRotation, parent.Rotation) : localRotation;
        set => LocalRotation = Parent is { } parent
            ? Quaternion.Concatenate(value, Quaternion.Inverse(parent.Rotation))
            : value;
    }

    /// <summary>The size in the world, as far as turned parents allow to say it.</summary>
    public Vector3 Scale
    {
        get => Parent is { } parent ? localScale * parent.Scale : localScale;
        set => LocalScale = Parent is { Scale: { X: not 0, Y: not 0, Z: not 0 } around } ? value / around : value;
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Matrix4x4 WorldMatrix
    {
        get
        {
            if (!worldIsCurrent)
            {
                world = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation)
                    * Matrix4x4.CreateTranslation(LocalPosition);
                if (Parent is { } parent)
                    world *= parent.WorldMatrix;
                worldIsCurrent = true;
            }

            return world;
        }
    }

    /// <summary>Forgets the place in the world, here and below.</summary>
    private protected void MovePlace()
    {
        if (!worldIsCurrent)
            return;
        worldIsCurrent = false;
        foreach (var child in Children)
            child.MovePlace();
    }

    private protected virtual void OnLayoutChanged() { }

    #endregion

    #region Finding

    /// <summary>The first component of the type, or null. Interfaces may be asked for, too.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in Components)
        {
            if (component is T found && !component.IsDestroyed)
                return found;
        }

        return null;
    }

    public bool TryGet<T>([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] out T? component) where T : class =>
        (component = Get<T>()) is not null;

    /// <summary>The first of the type here or below, in tree order.</summary>
    public T? GetInChildren<T>(bool includeInactive = false) where T : class =>
        includeInactive || IsSwitchedOn ? SearchDown<T>(includeInactive) : null;

    private T? SearchDown<T>(bool includeInactive) where T : class
    {
        if (IsDestroyed || (!includeInactive && !active))
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in Children)
        {
            if (child.SearchDown<T>(includeInactive) is { } found)
                return found;
        }

        return null;
    }

    /// <summary>All of the type here and below, in tree order.</summary>
    public List<T> GetAllInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        if (includeInactive || IsSwitchedOn)
            Collect(found, includeInactive);
        return found;
    }

    internal void Collect<T>(List<T> found, bool includeInactive) where T : class
    {
        if (IsDestroyed || (!includeInactive && !active))
            return;
        foreach (var component in Components)
        {
            if (component is T match && !component.IsDestroyed)
                found.Add(match);
        }

        foreach (var child in Children)
            child.Collect(found, includeInactive);
    }

    /// <summary>The nearest of the type, here or above.</summary>
    public T? GetInParents<T>() where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (at.Get<T>() is { } found)
                return found;
        }

        return null;
    }

    /// <summary>The first object here or below that passes, in tree order, inactive ones included.</summary>
    public SceneObject? Find(Func<SceneObject, bool> match)
    {
        if (IsDestroyed)
            return null;
        if (match(this))
            return this;
        foreach (var child in Children)
        {
            if (child.Find(match) is { } found)
                return found;
        }

        return null;
    }

    public SceneObject? Find(string name) => Find(candidate => candidate.Name == name);

    public bool IsBelow(SceneObject other)
    {
        for (var at = this; at is not null; at = at.Parent)
        {
            if (at == other)
                return true;
        }

        return false;
    }

    #endregion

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

    /// <summary>The place among the parent's children; later ones are drawn above earlier ones.</summary>
    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set => Siblings?.Move(this, value);
    }

    public void MoveToFront() => SiblingIndex = int.MaxValue;

    public void MoveToBack() => SiblingIndex = 0;

    internal ChildList? Siblings => Parent?.Children ?? RootOf?.Roots;

    /// <summary>Reads as gone and does nothing more from now on; the hooks that tell the end run at the end of the frame.</summary>
    public void Destroy() => Lifecycle.Destroy(this);

    /// <summary>Destroys without waiting for the end of the frame.</summary>
    public void DestroyNow() => Lifecycle.DestroyNow(this);

    internal void NotifyLayoutChanged() => OnLayoutChanged();

    internal virtual void ForgetPlace()
    {
        worldIsCurrent = true;
        MovePlace();
    }

    public override string ToString() => Name.Length > 0 ? Name : GetType().Name;
}
