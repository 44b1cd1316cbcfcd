namespace Nimbara.Animation;

/// <summary>Where an animator is with one of its groups.</summary>
internal sealed class GroupTimer(AnimationGroup group)
{
    public AnimationGroup Group => group;

    public bool IsPlaying { get; set; }

    /// <summary>When it was started last.</summary>
    public double PlayTime { get; set; }

    public Vector3 PositionStart { get; set; }

    public Vector3 PositionEnd { get; set; }

    /// <summary>The image that it moves in place of the item's own, once one was given.</summary>
    public Graphic? AssignedImage { get; set; }
}
