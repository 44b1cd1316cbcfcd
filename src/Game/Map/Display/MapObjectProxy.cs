namespace Trelvane.Maps;

/// <summary>Lets an object that belongs to the map say where another one stands, how large it is and whether it is seen.</summary>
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
