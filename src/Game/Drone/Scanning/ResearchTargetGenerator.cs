namespace Nimbara.CreatureResearch;

/// <summary>Places the targets of one game on a creature's body, and lets scores rise from them.</summary>
public sealed class ResearchTargetGenerator : Component
{
    private static readonly TextStyle scoreStyle = TextStyles.Moment with { Size = 108, Line = 120 };

    private readonly Subscriptions subscriptions = new();
    private readonly List<ResearchTargetView> targets = [];
    private UIFloatingTextEffect? floatingText;
    private Vector3 lastScanned;

    /// <summary>How much larger than the target its collider is: everything moves, so near misses count.</summary>
    public float ColliderSizeFactor { get; init; } = 2;

    /// <summary>Holds the marks that lie over the picture.</summary>
    public required Element Overlay { get; init; }

    public CreatureScanningState CreatureScanningState { get; set; }

    /// <summary>The colour of the targets' light.</summary>
    public Color TargetColor { get; set; } = Color.White;

    /// <param name="creatureView">The creature.</param>
    /// <param name="node">The place on it.</param>
    /// <param name="record">The target.</param>
    public ResearchTargetView SpawnResearchTarget(CreatureView creatureView, SceneObject node, CreatureResearchTargetModel record)
    {
        floatingText ??= MakeFloatingText(record.TargetSizeFactor);
        var mark = new TargetMark { Glow = TargetColor };
        var view = new ResearchTargetView
        {
            Creature = creatureView.Owner, Mark = mark, TargetCollider = new SphereCollider { Radius = ColliderSizeFactor * record.TargetRadius }, CreatureScanningState = CreatureScanningState,
        };
        var target = new SceneObject("Target")
        {
            Layer = ResearchTargetView.Layer, LocalPosition = record.OffsetVector, LocalRotation = record.TargetRotation, Components = { view, view.TargetCollider },
        };
        node.Children.Add(target);
        Overlay.Children.Add(new Element("Target")
        {
            Size = new(280), LocalScale = new(record.TargetSizeFactor), Components = { mark, new InWorld { Place = () => target.Position } },
        });
        targets.Add(view);
        return view;
    }

    /// <summary>Removes the target that waits to be scanned. Wellies may still be on their way to the others.</summary>
    public void DestroyTarget()
    {
        foreach (var waiting in targets.Where(static target => target.TargetCollider.Enabled))
            waiting.Owner.Destroy();
        floatingText?.Owner.Destroy();
        floatingText = null;
    }

    protected override void OnEnabled()
    {
        subscriptions.Add<CreatureTargetScannedEvent>(e => lastScanned = e.ScannedTarget.Owner.Position);
        subscriptions.Add<ShowScoreAnimationForTargetScannedEvent>(e =>
        {
            floatingText?.SetScoreText(e.ScorePerScan);
            floatingText?.StartScoreEffect(lastScanned);
        });
    }

    protected override void OnDisabled() => subscriptions.End();

    protected override void OnDestroyed()
    {
        DestroyTarget();
        targets.ForEach(static target => target.Owner.Destroy());
    }

    private UIFloatingTextEffect MakeFloatingText(float size)
    {
        var text = new Label { Style = scoreStyle, Color = Color.White, Align = Side.Center, Contour = new(9, Palette.Text) };
        var effect = new UIFloatingTextEffect(text);
        Overlay.Children.Add(new Element("Score")
        {
            Size = new(300, 130), LocalScale = new(size), Active = false, Components = { text, effect, new InWorld { Place = () => effect.Place } },
        });
        return effect;
    }
}
