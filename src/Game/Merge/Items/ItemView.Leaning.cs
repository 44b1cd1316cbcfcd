using System.Collections;

namespace Drennic.Merge;

// Leans towards an item that it could merge with, and moves away from others.
public sealed partial class ItemView
{
    private const float NudgeStep = 0.3f;

    /// <summary>The farthest that an item moves away, so that it stays on its tile.</summary>
    private const float MostNudged = 34;

    private SceneObject? nudgedBy;
    private bool isNudging;
    private bool showsMatch;

    /// <summary>Moves away from a dragged item that it cannot merge with.</summary>
    public void PlayNudgeAnimation(SceneObject dragged)
    {
        if (!MergeGameConfig.Current.EnableItemNudge || !CanAnimate)
            return;
        nudgedBy = dragged;
        if (!isNudging)
            Run(Nudge());
    }

    public void ResetLocationAfterNudge() => nudgedBy = null;

    private IEnumerator Nudge()
    {
        isNudging = true;
        while (nudgedBy.Exists() && !isFollowingPointer)
        {
            var away = tileHolder.Position - nudgedBy.Position;
            var end = away.Length() > 1 ? Vector3.Normalize(away) * MostNudged : Vector3.Zero;
            display.Animator.Play(ItemAnimations.Nudge.GroupName, Owner.LocalPosition, end);
            yield return Wait.Seconds(NudgeStep);
            display.Animator.Stop(ItemAnimations.Nudge.GroupName, resetProperties: false);
        }

        isNudging = false;
        if (!isFollowingPointer && Owner.LocalPosition.LengthSquared() > 1e-4f)
            display.Animator.Play(ItemAnimations.Nudge.GroupName, Owner.LocalPosition, Vector3.Zero);
    }

    /// <summary>Two items that would merge lean towards each other.</summary>
    private void OnMatchFound(MergeGridMatchFoundEvent e)
    {
        if (isNudging || !CanAnimate)
            return;
        var (first, second) = (e.MatchingTiles.TileController1.Item.View, e.MatchingTiles.TileController2.Item.View);
        if (this != first && this != second)
        {
            StopHint();
            return;
        }

        var other = this == first ? second : first;
        showsMatch = true;
        tileHolder.MoveToFront();
        display.Animator.Play(ItemAnimations.MergeFound.GroupName, Vector3.Zero, PlaceIn(tileHolder, other.tileHolder.Position));
    }

    private void OnGridUpdated(MergeGridUpdatedEvent e)
    {
        StopHint();
        if (e.NewItemView != this || !e.FirstTimeCreated)
            return;
        display.Sparkle.Activate();
        Sounds.Play("new-progression");
    }

    private void StopHint()
    {
        if (!showsMatch)
            return;
        showsMatch = false;
        display.Animator.Stop(ItemAnimations.MergeFound.GroupName, resetProperties: false);
        if (!isFollowingPointer && CanAnimate)
            MoveHome(ItemAnimations.Swap, fromPointer: false, isHeard: false);
    }

    /// <summary>A place in the world as the children of an object count it.</summary>
    private static Vector3 PlaceIn(SceneObject parent, Vector3 place) =>
        Matrix4x4.Invert(parent.WorldMatrix, out var inverse) ? Vector3.Transform(place, inverse) : place;
}
