using Nimbara.Story;

namespace Drennic.Merge;

/// <summary>What a player sees and touches of the item of a tile. It decides nothing about the board.</summary>
public sealed class ItemView : View
{
    // What the player's finger does, for the item's controller.

    public Action? OnTap { get; set; }

    public Action? OnDragStart { get; set; }

    public Action<Vector2Int>? OnHoverEnter { get; set; }

    public Action<Vector2Int>? OnHoverExit { get; set; }

    /// <summary>Dropped on a tile.</summary>
    public Action<Vector2Int>? OnCollisionWithTile { get; set; }

    public Action<PointerEvent>? OnPointerUp { get; set; }

    /// <summary>The dragged item touches the widget of a companion mission, or null when it left it.</summary>
    public Action<CompanionMissionView?>? OnCollidingWithUI { get; set; }

    // What it may do.

    /// <summary>Takes touches at all, as its tile says.</summary>
    public bool Interactable { get; set; } = true;

    public bool CanDrag { get; set; } = true;

    public bool AllowTap { get; set; } = true;

    public bool IsAllowedToMergeAndSwap { get; set; } = true;

    /// <summary>Neither moves nor swaps.</summary>
    public bool CanOnlyMerge { get; set; }

    /// <summary>Hovers over the storage.</summary>
    public bool IsAwaitingStorage { get; set; }

    /// <summary>The next item comes flying from the pointer.</summary>
    public bool AwaitingSpawnAnimation { get; set; }

    // What it shows for as long as it is so.

    public int Level { get; set; }

    public Sprite? Sprite { get; private set; }

    public Sprite? GeneratorBackground { get; set; }

    public void SetSprite(ItemModel item) { }

    public void Clear(bool resetStartPosition) { }

    public void SetItemLocked(bool locked) { }

    /// <summary>Looks open while an item hovers that would open it.</summary>
    public void SetLockOverride(bool open) { }

    public void ShowMaxLevelIcon(bool show) { }

    public void ShowEnergyIcon(bool show) { }

    /// <param name="duration">Of the whole ring, in seconds.</param>
    /// <param name="elapsed">What has passed of it.</param>
    public void StartCooldownTimer(float duration, float elapsed) { }

    public void StopCooldownTimer() { }

    public void ShowBubbleEffect() { }

    public void HideBubbleEffect() { }

    public void HideMatchEffect() { }

    public void PlayHexParticleEffect() { }

    public void StopHexParticleEffect() { }

    public void PlayStatusEffectPulse() { }

    public void PauseStatusEffectPulse() { }

    public void RenderItemBackground(Sprite? picture, bool active) { }

    /// <summary>Marks what tasks ask for.</summary>
    public void SetTaskState(bool found, bool complete, bool isClearing, bool hasSpecialBackgroundAlready) { }

    // What it plays once. Messages lean away from the edge: 1 stands at the left one, 2 at the right one, 0 between.

    public void ShowNoEnergyEffect(int edge) { }

    public void ShowBoardFullEffect(int edge) { }

    public void ShowChestUnlockingEffect(int edge) { }

    public void ShowChestUnlockDisabledEffect(int edge) { }

    public void ShowChestUnlockStartEffect() { }

    public void ShowChestUnlockedEffect() { }

    /// <summary>Takes its place on the tile, from where animations start.</summary>
    public void SetInitialParent() { }

    /// <summary>Comes flying from a place in the world.</summary>
    public void PlaySpawnAnimation(Vector3 start) { }

    public void PlaySpawnerPulse() { }

    public void PlayMergeAnimation() { }

    public void PlayMergeAudio() { }

    public void PlayDropAnimation() { }

    public void PlaySwapAnimation(bool useMousePos) { }

    /// <summary>Flies into the storage; the tile is empty at once.</summary>
    public void MoveToStorage() { }

    // How it follows the pointer, and gives way to another item.

    /// <summary>Tells the tile under the dragged item, or goes back.</summary>
    public void DropOnTile(PointerEvent pointer) { }

    /// <summary>The dragged item was taken elsewhere.</summary>
    public void ForgetDrag() { }

    public void ReturnToTile(bool renderAboveGrid) { }

    public void ResetLocalPosition() { }

    public void ResetScaleAndRotation() { }

    /// <summary>A tile whose item could take this one.</summary>
    public void AddHoverTile(TileController tile) { }

    public void RemoveHoverTile(TileController tile) { }

    /// <summary>Shies away from a dragged item that it cannot merge with.</summary>
    public void PlayNudgeAnimation(SceneObject dragged) { }

    public void ResetLocationAfterNudge() { }
}
