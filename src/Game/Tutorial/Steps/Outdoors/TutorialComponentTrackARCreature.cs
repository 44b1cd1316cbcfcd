using System.Collections;

namespace Nimbara.Tutorial;

/// <summary>Lets giants fly all round a player who looks through the phone's camera for the first time.</summary>
public sealed class TutorialComponentTrackARCreature : TutorialComponent
{
    private readonly List<CreatureController> previouslyVisibleCreatures = [];
    private readonly List<CreatureAIController> spawnedCreatures = [];

    public int creaturesToSpawn { get; init; } = 6;

    public float creatureRadiusModifier { get; init; } = 4;

    /// <summary>Developers can call it without its step.</summary>
    public void StartStep()
    {
        if (spawnedCreatures.Count > 0)
            return;
        Listening.Add<SpawnCreatureAIAfterUnlockEvent>(OnSpawned);
        Listening.Add<ARTargetLockEvent>(e =>
        {
            if (!spawnedCreatures.Exists(mover => mover.CurrentCreatureController == e.targetedCreature))
                return;
            foreach (var mover in spawnedCreatures)
                Show(mover.SpawnedCreatureView, mover.CurrentCreatureController == e.targetedCreature);
        });
        Listening.Add<CoreChangeGameModeEvent>(e => ShowTutorialCreatures(e.GameMode is GameMode.AR));
        Run(Surround());
    }

    protected override void BeginTutorialStep() => StartStep();

    protected override void ExitTutorialStep()
    {
        spawnedCreatures.ForEach(static mover => mover.Destroy());
        spawnedCreatures.Clear();
        foreach (var creature in previouslyVisibleCreatures)
            Show(creature.View, true);
    }

    private static void Show(CreatureView? view, bool isShown)
    {
        if (view.Exists())
            view.Owner.Active = isShown;
    }

    private IEnumerator Surround()
    {
        if (CreatureManager.Instance is { } sky)
            previouslyVisibleCreatures.AddRange(sky.SpawnedCreatures.Values);
        foreach (var creature in previouslyVisibleCreatures)
            Show(creature.View, false);
        for (var i = 0; i < creaturesToSpawn; i++)
        {
            EventManager.TriggerEvent(new SpawnCreatureInPlayerRadiusEvent(CreatureType.BUBBLEBACK, (float)i / creaturesToSpawn, creatureRadiusModifier, allowMultiple: true));
            yield return null;
        }
    }

    private void ShowTutorialCreatures(bool areShown)
    {
        foreach (var mover in spawnedCreatures)
            Show(mover.SpawnedCreatureView, areShown);
        foreach (var creature in previouslyVisibleCreatures)
            Show(creature.View, !areShown);
    }

    /// <summary>They only fly by: none can be selected, and they do not avoid each other.</summary>
    private void OnSpawned(SpawnCreatureAIAfterUnlockEvent e)
    {
        if (e.CreatureController.CurrentCreatureController is not { } creature)
            return;
        creature.IsSelectable = false;
        creature.View.Owner.GetInChildren<CreatureCollisionController>()?.Destroy();
        spawnedCreatures.Add(e.CreatureController);
    }
}
