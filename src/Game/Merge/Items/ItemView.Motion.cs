using System.Collections;

namespace Drennic.Merge;

// Animations that play once. Messages keep away from the edges of the board: 1 means the left edge, 2 the right one, 0 neither.
public sealed partial class ItemView
{
    /// <summary>In seconds. An item that is released sooner after its press has hardly moved.</summary>
    private const float TapTimeCheck = 0.15f;

    /// <summary>How long an item that arrives takes no touches: as long as it flies.</summary>
    private const float SpawnTapDelay = 0.4f;

    private const float LiftTime = 0.08f;
    private const float LiftedScale = 1.14f;
    private const float ThrowHeight = 110;
    private const float ThrowTime = 0.38f;
    private const float HopHeight = 26;
    private const float HopTime = 0.26f;
    private const float PullTime = 0.12f;
    private const float ShakeTime = 0.3f;
    private const float ShakeWidth = 9;
    private const float ShakeSwings = 3;

    /// <summary>The distance from an item to its message: sideways at the edges of the board, and upwards.</summary>
    private const float TextEffectXOffset = 110;

    private const float TextEffectYOffset = 120;

    private SceneObject tileHolder = null!;
    private Sprite? leaving;
    private long leavingFrame;
    private bool hasStarted;
    private bool isLifted;

    /// <summary>Whether the next item comes flying from the pointer.</summary>
    public bool AwaitingSpawnAnimation { get; set; }

    public bool IsPlayingAnimation => display.Animator.IsPlaying;

    /// <summary>Before the first frame and while it is invisible, an item appears at its place without an animation.</summary>
    private bool CanAnimate => hasStarted && Owner.IsActiveInScene;

    /// <summary>Takes its place on the tile, from where animations start.</summary>
    public void SetInitialParent() => Land();

    /// <summary>Comes flying from a place in the world.</summary>
    public void PlaySpawnAnimation(Vector3 start)
    {
        Owner.Position = start;
        Arrive(ItemAnimations.Spawn);
        Throw(ThrowHeight, ThrowTime);
        Sounds.Play("producer-pop");
    }

    public void PlaySpawnerPulse()
    {
        ResetScaleAndRotation();
        Play(ItemAnimations.Spawner);
        Throw(HopHeight, HopTime);
    }

    /// <summary>Plays when two items have been merged into this one.</summary>
    public void PlayMergeAnimation()
    {
        ResetScaleAndRotation();
        ResetLocalPosition();
        if (!CanAnimate)
            return;
        tileHolder.MoveToFront();
        if (leaving is not null && leavingFrame == Clock.Frame)
        {
            PullIn(leaving, Canvas.ToWorld(Pointer.Position));
            PullIn(leaving, tileHolder.Position);
        }

        Play(ItemAnimations.Merge);
        Tweens.Delayed(PullTime, display.Sparkle.Activate).Owner(display.Sparkle);
    }

    /// <summary>The higher the level, the higher the note; unless the board plays its own row of notes.</summary>
    public void PlayMergeAudio()
    {
        if (!MergeGridView.UsesMelodicSFX)
            display.LevelNotes.Play(Level - 2);
    }

    public void PlayItemSelectedAnimation()
    {
        ResetScaleAndRotation();
        Play(ItemAnimations.Select);
    }

    public void StopItemSelectedAnimation()
    {
        ResetScaleAndRotation();
        display.Animator.Stop(ItemAnimations.Select.GroupName, resetProperties: false);
    }

    public void PlayDropAnimation()
    {
        ResetScaleAndRotation();
        Land();
        if (Clock.Time - pressTime <= TapTimeCheck)
        {
            ResetLocalPosition();
            return;
        }

        MoveHome(ItemAnimations.Drop, fromPointer: true);
    }

    public void PlaySwapAnimation(bool useMousePos) => MoveHome(ItemAnimations.Swap, useMousePos);

    public void ReturnToTile()
    {
        ForgetDrag();
        Land();
        Arrive(ItemAnimations.Swap);
        Sounds.Play("drop");
    }

    /// <summary>Flies into the storage. The tile is free immediately.</summary>
    public void MoveToStorage()
    {
        EventManager.TriggerEvent(new ItemMovedToStorageEvent(this));
        if (touchedStorages is not [.., var storage] || !CanAnimate)
            return;

        // A copy flies, so that the tile can hold another item meanwhile. It flies to the new slot if that is visible.
        var slot = storage.Get<ItemStoragePopup>()?.NewestSlot ?? storage;
        _ = new FlyingPicture(display.Image.Sprite!, ItemSize, Layer, Owner.Position, slot, () => slot.PunchScale(new Vector3(0.1f), 0.3f));
    }

    public void ResetLocalPosition() => Owner.LocalPosition = Vector3.Zero;

    public void ResetScaleAndRotation()
    {
        Owner.LocalScale = Vector3.One;
        Owner.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Shows that it is empty.</summary>
    public void ShakeHead()
    {
        if (!CanAnimate)
            return;
        Tweens.Kill(display.Body, complete: true);
        Tweens.To(static () => 0, t => display.Body.Offset = new Vector2(MathF.Sin(t * ShakeSwings * MathF.Tau) * ShakeWidth * (1 - t), 0), 1, ShakeTime)
            .Ease(Ease.Linear).Owner(display.Body);
        Sounds.Play("denied");
    }

    public void ShowNoEnergyEffect(int edge) => Say("Out of energy", edge, "out-of-energy");

    public void ShowBoardFullEffect(int edge, bool atPointer = false) => Say("No room left", edge, "board-full", atPointer);

    public void ShowChestUnlockingEffect(int edge) => Say("Still locked", edge, "chest-unlock-start");

    public void ShowChestUnlockDisabledEffect(int edge) => Say("One chest at a time", edge, "chest-unlock-fail");

    public void ShowChestUnlockStartEffect() => Sounds.Play("chest-unlock-start");

    public void PlayChestUnlockedAudio()
    {
        if (CanAnimate)
            Sounds.Play("chest-open");
    }

    /// <summary>Moves it from its tile to above everything else on the board's screen.</summary>
    private void Lift()
    {
        isLifted = true;
        Owner.SetParent(Layer);
        display.Image.Shadow = liftedShadow;
        display.Body.ScaleTo(LiftedScale, LiftTime).Owner(display.Body);
        display.Body.OffsetYTo(10, LiftTime).Owner(display.Body);
        Sounds.Play("pick-up");
    }

    private void Land()
    {
        if (!isLifted)
            return;
        isLifted = false;
        Owner.SetParent(tileHolder);
        tileHolder.MoveToFront();
        display.Image.Shadow = default;
        Tweens.Kill(display.Body);
        display.Body.LocalScale = Vector3.One;
        display.Body.Offset = Vector2.Zero;
    }

    private Element Layer => Owner.GetInParents<Canvas>()!.Element;

    private void Arrive(AnimationGroup way)
    {
        if (!CanAnimate)
        {
            ResetLocalPosition();
            return;
        }

        Run(Settle());
        MoveHome(way, fromPointer: false, isHeard: false);
    }

    public void PlaySpawnFromPointer()
    {
        AwaitingSpawnAnimation = false;
        if (!CanAnimate)
            return;
        Owner.Position = Canvas.ToWorld(Pointer.Position);
        Arrive(ItemAnimations.OffGridSpawn);
        Sounds.Play("new-item");
    }

    private IEnumerator Settle()
    {
        IsSettling = true;
        yield return Wait.Seconds(SpawnTapDelay);
        IsSettling = false;
    }

    private void MoveHome(AnimationGroup way, bool fromPointer, bool isHeard = true)
    {
        if (!CanAnimate)
        {
            ResetLocalPosition();
            return;
        }

        if (fromPointer)
            Owner.Position = Canvas.ToWorld(Pointer.Position);
        tileHolder.MoveToFront();
        display.Animator.Play(way.GroupName, Owner.LocalPosition, Vector3.Zero);
        if (isHeard)
            Sounds.Play("drop");
    }

    private void Play(AnimationGroup group)
    {
        if (CanAnimate)
            display.Animator.Play(group.GroupName);
    }

    /// <summary>Moves it up and down again while it flies.</summary>
    private void Throw(float height, float seconds)
    {
        if (!CanAnimate)
            return;
        Tweens.Kill(display.Body);
        Tweens.To(static () => 0, t => display.Body.Offset = new Vector2(0, height * 4 * t * (1 - t)), 1, seconds).Ease(Ease.Linear).Owner(display.Body);
    }

    private void PullIn(Sprite picture, Vector3 start)
    {
        var half = tileHolder.AddChild(new Element("Half") { Size = new(ItemSize), Components = { new Picture { Sprite = picture } } });
        half.Position = start;
        half.OffsetTo(Vector2.Zero, PullTime).Ease(Ease.InQuad);
        half.ScaleTo(0.72f, PullTime).Ease(Ease.InQuad).OnCompleted(half.Destroy);
    }

    private void Say(string text, int edge, string sound, bool atPointer = false)
    {
        if (!CanAnimate)
            return;
        var message = Layer.AddChild(new MessageBubble(text));
        message.Position = (atPointer ? Canvas.ToWorld(Pointer.Position) : tileHolder.Position)
            + new Vector3(edge switch { 1 => TextEffectXOffset, 2 => -TextEffectXOffset, _ => 0 }, TextEffectYOffset, 0);
        message.Play();
        Sounds.Play(sound);
    }
}
