namespace Drennic.Merge;

// The looks of the item's states, as opposed to animations that play once.
public sealed partial class ItemView
{
    private const float ItemSize = 128;
    private const float GeneratorSize = 132;
    private const float ResourceSize = 112;
    private const float SizeInRing = 96;
    private const float SizeInBubble = 92;

    private static readonly Shadow liftedShadow = new(new Vector2(0, -26), 13, Palette.Shade.At(0.45f));

    private ItemModel? item;
    private bool isLocked;
    private bool isOpenedByHover;

    public int Level { get; set; }

    public Sprite? Sprite => HasItem ? display.Image.Sprite : null;

    /// <summary>What it shows.</summary>
    public ItemModel? Item => item;

    public bool HasItem => item is not null;

    /// <summary>The background of a generator's tile.</summary>
    public Sprite? GeneratorBackground => BackgroundOf("board/tile_generator");

    public void SetSprite(ItemModel item)
    {
        this.item = item;
        var isThere = AssetLoader.LoadItemSprite(display.Image, item);
        display.Body.Active = true;
        Owner.Get<DebugItemView>()?.ShowDebugLevelText(!isThere);
        ShowLock();
        ResetScaleAndRotation();
        isOpenedByHover = false;
        RenderItemLockState();
        FitPicture();
    }

    /// <summary>Leaves the tile empty.</summary>
    /// <param name="resetStartPosition">The next item begins on the tile, not where this one was.</param>
    public void Clear(bool resetStartPosition)
    {
        if (HasItem)
            (leaving, leavingFrame) = (display.Image.Sprite, Clock.Frame);
        item = null;
        showsMatch = CanOnlyMerge = false;
        // Restrictions of this item do not hold for the next one.
        CanDrag = AllowTap = IsAllowedToMergeAndSwap = true;
        display.Animator.Stop("", resetProperties: true);
        EndDrag();
        Land();
        display.Body.Active = false;
        StopCooldownTimer();
        ShowEnergyIcon(false);
        ShowMaxLevelIcon(false);
        HideMatchEffect();
        display.Bubble.Active = false;
        display.TaskSign.Show(null);
        RenderItemBackground(null, false);
        isOpenedByHover = false;
        RenderItemLockState();
        ResetScaleAndRotation();
        if (resetStartPosition)
            ResetLocalPosition();
        OnSpriteUpdate?.Invoke();
    }

    public void SetItemLocked(bool locked)
    {
        isLocked = locked;
        RenderItemLockState();
    }

    /// <summary>Makes the tile look open while an item hovers over it that would open it.</summary>
    public void SetLockOverride(bool open)
    {
        isOpenedByHover = open;
        RenderItemLockState();
    }

    public void ShowMaxLevelIcon(bool show) => display.MaxLevel.Active = show;

    public void ShowEnergyIcon(bool show) => display.StatusSign.Show(show ? CornerSign.Energy : null);

    /// <param name="duration">The time for the whole ring, in seconds.</param>
    /// <param name="elapsed">The seconds that have passed already.</param>
    public void StartCooldownTimer(float duration, float elapsed)
    {
        display.Timer.StartTimer(duration, elapsed, countdown: false);
        ShowLock();
        FitPicture();
    }

    public void StopCooldownTimer()
    {
        display.Timer.StopTimer();
        FitPicture();
    }

    public void ShowBubbleEffect()
    {
        display.Bubble.Active = true;
        FitPicture();
    }

    public void HideBubbleEffect()
    {
        if (!display.Bubble.Active)
            return;
        display.Bubble.Active = false;
        FitPicture();
        display.Sparkle.Activate();
        Sounds.Play("bubble-pop");
    }

    /// <summary>Shows that the dragged item could be merged with this one.</summary>
    public void ShowMatchEffect()
    {
        if (display.MatchGlow.Active)
            return;
        display.MatchGlow.Active = true;
        display.Body.ScaleTo(1.12f, 0.12f).Owner(display.MatchGlow);
    }

    public void HideMatchEffect()
    {
        if (!display.MatchGlow.Active)
            return;
        display.MatchGlow.Active = false;
        Tweens.Kill(display.MatchGlow);
        display.Body.LocalScale = Vector3.One;
    }

    public void PlayHexParticleEffect()
    {
        display.Motes.Owner.Active = true;
        display.Motes.Enabled = true;
    }

    public void StopHexParticleEffect() => display.Motes.Enabled = false;

    public void PlayStatusEffectPulse() => display.StatusPulse.StartPulseEffect();

    public void PauseStatusEffectPulse() => display.StatusPulse.StopPulseEffect();

    public void ShowChestUnlockedEffect()
    {
        if (item is { IsChest: true })
            AssetLoader.LoadItemSprite(display.Image, item, isOpen: true);
        display.StatusSign.Show(null);
        PlayHexParticleEffect();
    }

    public void RenderItemBackground(Sprite? picture, bool active)
    {
        if (picture is not null)
            Background.Sprite = picture;
        Background.Enabled = active;
    }

    /// <summary>Marks what tasks ask for.</summary>
    public void SetTaskState(bool found, bool complete, bool hasSpecialBackgroundAlready)
    {
        if (hasSpecialBackgroundAlready)
            return;
        var isWanted = found && !display.Bubble.Active;
        RenderItemBackground(isWanted ? BackgroundOf(complete ? "board/tile_complete" : "board/tile_wanted") : null, isWanted);
        display.TaskSign.Show(!isWanted ? null : complete ? CornerSign.Complete : CornerSign.Wanted);
    }

    private static Sprite? BackgroundOf(string key) => Assets.TryLoad<Sprite>(key, out var picture) ? picture : null;

    private void RenderItemLockState()
    {
        display.Image.Effect = isLocked && !isOpenedByHover && MergeGameConfig.Current.EnableGlitchEffect ? new Effect(GlitchSource) : null;
        // The group fades the items below clouds.
        display.Group.Enabled = !isOpenedByHover;
    }

    private void ShowLock()
    {
        if (item is { IsChest: true })
            display.StatusSign.Show(display.Timer.IsActive ? CornerSign.Unlocking : CornerSign.Locked);
    }

    private void FitPicture()
    {
        if (item is null)
            return;
        display.Image.Element.Size = new Vector2(
            display.Bubble.Active ? SizeInBubble : display.Timer.IsActive ? SizeInRing
            : item.IsGenerator ? GeneratorSize : item.TypeOfItem == ItemType.Resource ? ResourceSize : ItemSize);
    }

    /// <summary>Shifts strips of the picture sideways, like bad reception.</summary>
    private const string GlitchSource = """
        uniform shader picture;
        half4 main(float2 at) {
            float strip = floor(at.y / 9.0);
            return picture.eval(at + float2(sin(strip * 12.9898) * 7.0, 0.0));
        }
        """;
}
