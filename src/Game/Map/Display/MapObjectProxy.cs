namespace Trelvane.Maps;

/// <summary>Belongs to the map, and tells another object its place, its size and whether it is visible.</summary>
public sealed class MapObjectProxy(MapObjectProxyTarget target) : Component
{
    protected override void OnCreated()
    {
        target.RegisterProxy(this);
        Lead();
    }

    protected override void OnEnabled() => target.EnableTarget();

    protected override void OnDisabled() => target.DisableTarget();

    protected override void OnLateUpdate() => Lead();

    private void Lead()
    {
        target.TargetTransform.LocalScale = Owner.Scale;
        target.TargetTransform.Position = Owner.Position;
    }
}
