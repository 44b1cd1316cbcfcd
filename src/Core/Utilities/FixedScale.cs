namespace Trelvane.Util;

/// <summary>Keeps its size while something that it hangs on is scaled.</summary>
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
