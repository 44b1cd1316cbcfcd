namespace Nimbara.Creatures;

/// <summary>Shows of a creature what the player knows: nothing, an anomaly, or all of it. In between it can come out.</summary>
public sealed class CreatureVisibilityController : Component
{
    private readonly Subscriptions subscriptions = new();
    private readonly List<RadarPingModel> radarPulses = [];
    private readonly List<CreatureSkin> skins = [];

    private CreatureVisibilityState visibilityState;
    private CreatureVisibilityData visibilityData = new();
    private Material? invisibilityMaterialInstance;
    private SceneObject? anomaly;
    private float revealTime;
    private float currentVisibilityAlpha = 1;
    private float scanned;

    /// <summary>The creature has come out of its anomaly.</summary>
    public event Action? OnCreatureUnlocked;

    public bool IsRevealing { get; private set; }

    /// <summary>Without it a hidden creature does not fade.</summary>
    public bool IsRadarPulseEnabled { get; set; } = true;

    /// <summary>Of the anomaly; more than usual where it fills the screen.</summary>
    public AnomalyDetail AnomalyDetail { get; set; } = AnomalyDetail.OnMap;

    public CreatureVisibilityState VisibilityState
    {
        get => visibilityState;
        set
        {
            visibilityState = value;
            if (value is CreatureVisibilityState.DISCOVERED)
                revealTime = scanned = 0;
            if (value is not CreatureVisibilityState.HIDDEN)
                radarPulses.Clear();
            SetVisibilityMaterial(value is not CreatureVisibilityState.UNLOCKED);
            foreach (var skin in skins)
                skin.Owner.Active = value is not CreatureVisibilityState.HIDDEN;
        }
    }

    /// <summary>How much of a discovered creature a scan has uncovered so far, from below.</summary>
    public float Scanned
    {
        get => scanned;
        set
        {
            scanned = value;
            if (visibilityState is CreatureVisibilityState.DISCOVERED)
                Uncover();
        }
    }

    /// <summary>Up to which height of the world it has come out of its anomaly; null when it is none.</summary>
    public float? RevealHeight => anomaly is { IsActiveInScene: true } isobars ? isobars.Get<Anomaly>()?.RevealHeight : null;

    public void Init()
    {
        visibilityData = CreatureManager.Instance?.VisibilityData ?? visibilityData;
        invisibilityMaterialInstance = visibilityData.HiddenMaterial.Copy();
        Collect();
    }

    /// <summary>Lets it come out of its anomaly, which ends by itself.</summary>
    public void StartReveal()
    {
        var before = scanned;
        VisibilityState = CreatureVisibilityState.DISCOVERED;
        Scanned = before;
        IsRevealing = true;
    }

    /// <summary>Hides it, or shows it again.</summary>
    public void ToggleInvisbilityCloack() =>
        VisibilityState = visibilityState is CreatureVisibilityState.HIDDEN ? CreatureVisibilityState.UNLOCKED : CreatureVisibilityState.HIDDEN;

    /// <param name="isAnomaly">As isobars, rather than in its own look.</param>
    public void SetVisibilityMaterial(bool isAnomaly)
    {
        Collect();
        if (isAnomaly && anomaly is null && invisibilityMaterialInstance is { } lines && skins.Count > 0)
            anomaly = Owner.AddChild(new SceneObject("Anomaly") { Layer = Owner.Layer, Components = { new Anomaly([.. skins], lines, AnomalyDetail) } });
        anomaly?.Active = isAnomaly && visibilityState is CreatureVisibilityState.DISCOVERED;
        foreach (var skin in skins)
            (skin.IsShown, skin.RevealHeight) = (!isAnomaly, float.MaxValue);
        if (isAnomaly)
            Uncover();
    }

    /// <summary>A value of everything that the creature wears now, or may wear.</summary>
    internal void Set(string name, float value)
    {
        foreach (var skin in skins)
            skin.Set(name, value);
        invisibilityMaterialInstance?.Set(name, value);
    }

    protected override void OnEnabled() =>
        subscriptions.Add<MapPassiveRadarPingEvent>(e =>
        {
            // Nobody sees it pass a creature that shows itself anyway.
            if (visibilityState is CreatureVisibilityState.HIDDEN)
                radarPulses.Add(new RadarPingModel(e.WaveFrontSpeed));
        });

    protected override void OnDisabled() => subscriptions.End();

    protected override void OnUpdate()
    {
        if (visibilityState is CreatureVisibilityState.DISCOVERED && IsRevealing)
            Reveal();
        else if (visibilityState is CreatureVisibilityState.HIDDEN)
            Fade();
    }

    /// <summary>Also finds what is switched off, and members of a swarm that came later.</summary>
    private void Collect()
    {
        skins.Clear();
        skins.AddRange(Owner.GetAllInChildren<CreatureSkin>(includeInactive: true));
    }

    private void Reveal()
    {
        revealTime += Clock.Delta;
        invisibilityMaterialInstance?.Set("_Fresnel_Pow", visibilityData.HiddenFresnelPower * visibilityData.PulseCurve.At(revealTime));
        Uncover();
        if (revealTime <= visibilityData.PulseCurve.Duration)
            return;
        SetVisibilityMaterial(false);
        visibilityState = CreatureVisibilityState.UNLOCKED;
        IsRevealing = false;
        OnCreatureUnlocked?.Invoke();
    }

    private void Uncover()
    {
        if (anomaly?.Get<Anomaly>() is not { } isobars)
            return;
        var share = Math.Clamp(Math.Max(scanned, IsRevealing ? revealTime / visibilityData.PulseCurve.Duration : 0), 0, 1);
        isobars.Revealed = share;
        foreach (var skin in skins)
            (skin.IsShown, skin.RevealHeight) = (share > 0, isobars.RevealHeight);
    }

    private void Fade()
    {
        Set("_Fresnel_Pow", visibilityData.HiddenFresnelPower);
        if (!IsRadarPulseEnabled)
        {
            invisibilityMaterialInstance?.Set("_Alpha", 1);
            return;
        }

        var away = new Vector2(Owner.Position.X, Owner.Position.Z).Length();
        for (var i = radarPulses.Count - 1; i >= 0; i--)
        {
            radarPulses[i].CurrentRadius += Clock.Delta * radarPulses[i].WaveFrontSpeed;
            if (radarPulses[i].CurrentRadius <= away)
                continue;
            radarPulses.RemoveAt(i);
            currentVisibilityAlpha = 0;
        }

        currentVisibilityAlpha += Clock.Delta;
        Set("_Alpha", visibilityData.RadarPulseCurve.At(currentVisibilityAlpha));
    }
}
