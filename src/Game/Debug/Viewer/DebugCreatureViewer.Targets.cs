using System.Collections;

namespace Nimbara.Util.CreatureViewer;

// Marks the scanning targets.
public sealed partial class DebugCreatureViewer
{
    private static readonly Material targetMaterial = new(Color.Hex("F23CCB"));

    private readonly List<SceneObject> spawnedDebugTargets = [];

    public void SpawnAllTargets() => Run(MarkTargets());

    private IEnumerator MarkTargets()
    {
        foreach (var marker in spawnedDebugTargets.Where(static marker => marker.Exists()))
            marker.Destroy();
        spawnedDebugTargets.Clear();
        yield return null;
        if (spawnedCreature?.Get<CreatureView>() is null)
        {
            Log.Error("Missing Creature View");
            yield break;
        }

        if (ResearchModel.creatureResearchTargets.Find(places => places.CreatureType == cachedSpawnTargetsForType) is not { } targets)
        {
            Log.Error($"Missing Target Collection for Creature Type {cachedSpawnTargetsForType}");
            yield break;
        }

        foreach (var target in targets.Targets)
        {
            if (spawnedCreature.Find(target.TargetObjectName) is not { } place)
            {
                Log.Error($"Missing '{target.TargetObjectName}'");
                continue;
            }

            spawnedDebugTargets.Add(place.AddChild(new SceneObject("Target marker")
            {
                LocalPosition = target.OffsetVector, LocalScale = new(target.TargetSizeFactor),
                Components = { new SphereCollider { Radius = target.TargetRadius }, new Renderer(Mesh.Ball(target.TargetRadius / 2), targetMaterial) },
            }));
        }
    }
}
