namespace Nimbara.Creatures.Utils;

public sealed class CreatureStager : ToolPanel
{
    public CreatureStager(Map map)
    {
        var plan = FlightPlan.Load();
        var (species, path) = (new ToolChoice("Species"), new ToolChoice("Flight path"));
        var (speed, position) = (new ToolSlider("Speed", 1, 0, 10), new ToolSlider("Way ahead", 0, 0, 1));
        var (remove, spawn) = (new ToolAction("Remove all", ButtonTone.Ink), new ToolAction("Spawn"));
        var stager = new CreatureDebugSpawner
        {
            StagingModel = plan.PostRevealCreatureModel, Map = map, CreatureSelectDropdown = species.DropDown, PathSelectDropdown = path.DropDown,
            Paths = [.. plan.MovementModels.Prepend(plan.PostRevealCreatureModel).Select(static flight => flight.IdealPathPrefab).DistinctBy(static way => way.PathID)],
            PosSlider = position.Slider, SpeedSlider = speed.Slider,
        };
        remove.Clicked.Add(stager.RemoveAllStagedCreatures);
        spawn.Clicked.Add(stager.SpawnNewCreature);
        Active = false;
        Components.Add(stager);
        Body.Children.Add([species, path, speed, position, remove, spawn]);
    }
}
