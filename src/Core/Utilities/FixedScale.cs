namespace Trelvane.Util;

/// <summary>Keeps its object's size when a parent is scaled.</summary>
public sealed class FixedScale : Component
{
    public float fixedScale = 1;

    public SceneObject? target;

    protected override void OnUpdate()
    {
        if (target.Exists())
            Owner.LocalScale = new Vector3(fixedScale) / target.LocalScale;
    }
}
