namespace Trelvane.Core;

/// <summary>A larger part of the framework, which registers itself when it is created.</summary>
public abstract class TrelvaneModule : Component
{
    /// <summary>The display name.</summary>
    public virtual string Name =>
        throw new NotImplementedException($"{GetType().Name} has not specified a human readable name");

    /// <summary>A module that is created before the core manager is never registered.</summary>
    protected override void OnCreated() => TrelvaneCoreManager.Instance?.AddModule(this);
}
