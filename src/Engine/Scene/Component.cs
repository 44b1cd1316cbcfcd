using System.Collections;

namespace Nimbara.Engine;

/// <summary>Behaviour on a <see cref="SceneObject"/>. The hooks are called in the order in which they are declared here.</summary>
public abstract class Component
{
    private SceneObject? owner;
    private bool enabled = true;

    /// <summary>The object that this component sits on.</summary>
    public SceneObject Owner
    {
        get => owner ?? throw new InvalidOperationException($"{GetType().Name} does not sit on an object yet.");
        internal set => owner = value;
    }

    /// <summary>The owner, if it is a part of the 2D tree.</summary>
    public Element Element => (Element)Owner;

    internal SceneObject? OwnerOrNull => owner;

    /// <summary>The component's own switch. It only runs while its object is active in the scene, too.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value)
                return;
            enabled = value;
            Lifecycle.Refresh(this);
        }
    }

    /// <summary>Whether it is enabled and its object is active in the scene.</summary>
    public bool IsRunning => HasBeenEnabled && !IsDestroyed;

    internal bool IsDestroyed { get; set; }
    internal bool HasBeenCreated { get; set; }
    internal bool HasStarted { get; set; }

    /// <summary>Whether <see cref="OnEnabled"/> was called, but not yet <see cref="OnDisabled"/>. Still true right after it is destroyed.</summary>
    internal bool HasBeenEnabled { get; set; }

    internal List<Routine>? Routines { get; set; }
    internal ComponentHooks Hooks => field ??= ComponentHooks.Of(GetType());

    /// <summary>Once, when the object is first active in the scene.</summary>
    protected virtual void OnCreated() { }

    /// <summary>Each time the component begins to run.</summary>
    protected virtual void OnEnabled() { }

    /// <summary>Once, before the first update. In each frame, all starts come before all updates.</summary>
    protected virtual void OnStarted() { }

    /// <summary>50 times per second of game time.</summary>
    protected virtual void OnPhysicsStep() { }

    protected virtual void OnUpdate() { }

    /// <summary>After all updates, tweens and routines of the frame.</summary>
    protected virtual void OnLateUpdate() { }

    /// <summary>The player has turned to another window, or come back.</summary>
    protected virtual void OnFocusChanged(bool focused) { }

    /// <summary>Each time the component stops running.</summary>
    protected virtual void OnDisabled() { }

    /// <summary>Once, after the last <see cref="OnDisabled"/>; only if <see cref="OnCreated"/> ran.</summary>
    protected virtual void OnDestroyed() { }

    /// <summary>Runs <paramref name="steps"/> up to the first wait now, and the rest in later frames.</summary>
    /// <remarks>See <see cref="Wait"/> for what it can wait for. The routine ends when the object becomes inactive.</remarks>
    public Routine Run(IEnumerator steps) => Runtime.Current.Routines.Start(this, steps);

    public void StopRoutines() => Runtime.Current.Routines.StopAll(this);

    /// <summary>Removes only this component, at the end of the frame.</summary>
    public void Destroy() => Lifecycle.Destroy(this);

    internal void Call(Hook hook)
    {
        switch (hook)
        {
            case Hook.Created: OnCreated(); break;
            case Hook.Enabled: OnEnabled(); break;
            case Hook.Started: OnStarted(); break;
            case Hook.PhysicsStep: OnPhysicsStep(); break;
            case Hook.Update: OnUpdate(); break;
            case Hook.LateUpdate: OnLateUpdate(); break;
            case Hook.FocusGained: OnFocusChanged(true); break;
            case Hook.FocusLost: OnFocusChanged(false); break;
            case Hook.Disabled: OnDisabled(); break;
            case Hook.Destroyed: OnDestroyed(); break;
        }
    }
}
