using static Nimbara.Animation.AnimationProfile;

namespace Nimbara.Animation;

/// <summary>
/// How the items of the merge board move. They are things of the agency: quick, and a little beyond their mark.
/// None fades, because taking an item from the board resets its place, turn and size, but not its colour.
/// </summary>
public static class ItemAnimations
{
    /// <summary>From the finger to its tile.</summary>
    public static AnimationGroup Drop { get; } = new("drop",
        Move(0.16f, (0, 0), (1, 1)),
        Scale(0.34f, (0, 1.12f), (0.42f, 0.92f), (0.74f, 1.03f), (1, 1)));

    /// <summary>Out of a producer, growing on the way.</summary>
    public static AnimationGroup Spawn { get; } = new("spawn",
        Move(0.38f, (0, 0), (0.55f, 0.86f), (1, 1)),
        Scale(0.44f, (0, 0.3f), (0.6f, 1.12f), (0.82f, 0.97f), (1, 1)));

    /// <summary>Appears where two items were merged.</summary>
    public static AnimationGroup Merge { get; } = new("merge",
        Scale(0.4f, (0, 0), (0.28f, 0), (0.36f, 0.5f), (0.6f, 1.24f), (0.84f, 0.96f), (1, 1)));

    public static AnimationGroup Select { get; } = new("select",
        Scale(0.3f, (0, 1), (0.3f, 1.14f), (0.66f, 0.97f), (1, 1)));

    /// <summary>Out of the way of another item, and back.</summary>
    public static AnimationGroup Nudge { get; } = new("nudge", new AnimationProfile
    {
        TransformAspect = TransformAttribute.Position, Speed = 90, UseFixedSpeed = true, AnimateCurve = Curve.Through((0, 1), (1, 1)),
    });

    public static AnimationGroup Swap { get; } = new("swap",
        Move(0.26f, (0, 0), (0.7f, 1.04f), (1, 1)),
        Scale(0.3f, (0, 1), (0.4f, 1.08f), (1, 1)));

    /// <summary>A producer that gives an item.</summary>
    public static AnimationGroup Spawner { get; } = new("spawner",
        Scale(0.32f, (0, 1), (0.25f, 0.88f), (0.6f, 1.08f), (1, 1)));

    /// <summary>From elsewhere on the screen, such as the storage.</summary>
    public static AnimationGroup OffGridSpawn { get; } = new("offGridSpawn",
        Move(0.5f, (0, 0), (0.6f, 0.9f), (1, 1)),
        Scale(0.56f, (0, 0.4f), (0.5f, 1.25f), (0.86f, 0.95f), (1, 1)));

    /// <summary>Leans twice towards the item that it could merge with, and waits.</summary>
    public static AnimationGroup MergeFound { get; } = new("mergeFound", new AnimationProfile
    {
        TransformAspect = TransformAttribute.Position, Speed = 4.8f, IsLooping = true,
        AnimateCurve = Curve.Through((0, 0), (0.06f, 0.16f), (0.12f, 0), (0.18f, 0.16f), (0.25f, 0), (1, 0)),
    });

    public static IReadOnlyList<AnimationGroup> All { get; } =
        [Drop, Spawn, Merge, Select, Nudge, Swap, Spawner, OffGridSpawn, MergeFound];

    private static AnimationProfile Move(float seconds, params ReadOnlySpan<(float, float)> points) =>
        new() { TransformAspect = TransformAttribute.Position, Speed = seconds, AnimateCurve = Curve.Through(points) };

    private static AnimationProfile Scale(float seconds, params ReadOnlySpan<(float, float)> points) =>
        new() { TransformAspect = TransformAttribute.Scale, Speed = seconds, AnimateCurve = Curve.Through(points) };
}
