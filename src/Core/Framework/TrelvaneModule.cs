namespace Trelvane.Core;

/// <summary>A larger part of the framework, which says at its creation that it is there.</summary>
public abstract class TrelvaneModule : Component
{
    /// <summary>For people to read.</summary>
    public virtual string Name =>
        throw new NotImplementedException($"{GetType().Name} has not specified a human readable name");

    /// <summary>Without a core manager the module stays unknown to it for good.</summary>
    protected override void OnCreated() => TrelvaneCoreManager.Instance?.AddModule(this);
}
