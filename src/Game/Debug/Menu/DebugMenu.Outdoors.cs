namespace Nimbara;

// The map, the creatures, the camera, and rendering.
public sealed partial class DebugMenu
{
    private void AddMap()
    {
        CreateButton(Group.MAP, "Toggle Location Spoofer", ToggleLocationSpoofer);
        CreateButton(Group.MAP, "Freeze map", static () => Raise(new MapFreezeEvent(isFreezing: true)));
        CreateButton(Group.MAP, "Unfreeze map", static () => Raise(new MapFreezeEvent(isFreezing: false)));
        CreateButton(Group.MAP, "Toggle Possible POIs", Leaving(static () => Find<PlayableLocationManager>()?.ToggleDebugView()));
        CreateButton(Group.MAP, "Toggle Map Compass", Leaving(static () => Flip(Find<CompassUI>()?.Owner.Parent)));
        CreateSlider(Group.MAP, "Shadow Strength", static value => Find<MapLightingManager>()?.ShadowStrength = value, 0, 0, 1);
        if (TetherItemList is { Value.TetherItems: var items })
        {
            CreateDropDown(Group.MAP, "Get Tether", items.Select(static item => item.TetherItemID),
                index => Raise(new TetherItemRewardEvent(items[index].TetherItemID, "debug_menu")));
        }

        CreateButton(Group.MAP, "Show Tether list", static () => Raise(new TetherListShowEvent()));
    }

    private void ToggleLocationSpoofer()
    {
        foreach (var view in Scenes.GetAll<LocationSpooferView>(includeInactive: true))
        {
            if (view.Owner.Parent is not { IsActiveInScene: true })
                continue;
            Flip(view.Owner);
            SetDebugMenuVisibility(false);
        }
    }

    private void AddCreatures()
    {
        var species = Enum.GetValues<CreatureType>();
        CreateButton(Group.CREATURES, "Add Creature pop up", Leaving(static () => Raise(new RewardEvent(
            new Reward(RewardType.CREATURE_ENABLE, 1, nameof(CreatureType.ORCA)), "", RewardManager.RewardPopupType.General, "Creature Debug Reward!"))));
        CreateButton(Group.CREATURES, "Open Creature Stager", Leaving(static () => Flip(Find<CreatureDebugSpawner>()?.Owner)));
        CreateButton(Group.CREATURES, "Open AR Creature Viewer", Leaving(() => SceneLoader.Instance?.LoadSceneContext(CreatureSceneContext)));
        CreateButton(Group.CREATURES, "Discover all", Leaving(() => Array.ForEach(species, Discover)));
        foreach (var kind in species)
            CreateButton(Group.CREATURES, $"Discover {kind}", Leaving(() => Discover(kind)));
        CreateButton(Group.CREATURES, "Unlock All", Leaving(() => ShowAll(CreatureVisibilityState.UNLOCKED)));
        CreateButton(Group.CREATURES, "Hide All", Leaving(() => ShowAll(CreatureVisibilityState.HIDDEN)));
        CreateButton(Group.CREATURES, "Show Creature Level Up Menu", Leaving(static () => Raise(new PopupShowEvent(PopupTemplateType.CreatureLevelUpMenuDebugPopup))));
        foreach (var kind in species)
            CreateButton(Group.CREATURES, $"Unlock {kind}", Leaving(() => Raise(new CreatureUnlockEvent(kind, showCreatureReveal: false))));
        CreateButton(Group.CREATURES, "Unlock Bubbleback Trait 1", static () => Raise(new RewardEvent(new Reward(RewardType.CREATURE_TRAIT, 0, "bubbleback_trait_01"))));
        CreateButton(Group.CREATURES, "Unlock Sick Creatures", static () => Raise(new RewardEvent(new Reward(RewardType.UPGRADE, 0, nameof(UpgradeId.UNLOCK_SICK_CREATURES)))));

        static void Discover(CreatureType kind) => Raise(new RewardEvent(new Reward(RewardType.CREATURE_ENABLE, 0, kind.ToString())));

        void ShowAll(CreatureVisibilityState state) => Array.ForEach(species, kind => Raise(new SetCreatureVisibilityStateEvent(kind, state)));
    }

    private void AddCamera()
    {
        CreateButton(Group.AR, "Open AR Mode", Leaving(static () => Raise(new CoreChangeGameModeEvent(GameMode.AR))));
        CreateButton(Group.AR, "Toggle AR UI", Leaving(static () => Scenes.Get<ARStateManager>()?.ToggleUIVisibility()));
        CreateButton(Group.AR, "Toggle AR Compass", Leaving(static () => Scenes.Get<AROrientationManager>()?.ToggleARDebugCompass()));
        CreateButton(Group.AR, "Reset AR Compass", Leaving(static () => Scenes.Get<AROrientationManager>()?.UpdateAROrientationFromCompass()));
        CreateButton(Group.AR, "Toggle Screen Recording", Leaving(static () => Scenes.Get<ScreenCaptureManager>()?.ToggleScreenRecordingFeature()));
        CreateButton(Group.AR, "Toggle AR Orientation UI", Leaving(static () => Flip(Find<AROrientationDebugUI>()?.Owner)));
        CreateButton(Group.AR, "Toggle Sky Occlusion Debug", Leaving(static () => Find<SkyOcclusionDebugUI>()?.ToggleDebugUI()));
        CreateButton(Group.AR, "Load AR Video Mode", Leaving(static () =>
        {
            if (Scenes.Find(SceneNames.SkyVideo) is null)
                Scenes.Load(SceneNames.SkyVideo);
        }));
        CreateButton(Group.AR, "Toggle Debug AR Shapes", Leaving(static () =>
        {
            if (Scenes.Get<ARStateManager>() is { } state)
                state.IsDebugShapesEnabled = !state.IsDebugShapesEnabled;
        }));
        CreateButton(Group.AR, "Orchestrate AR Tutorial", static () =>
            (Scenes.Get<TutorialComponentTrackARCreature>() ?? Scenes.Get<TutorialManager>()?.Owner.Add(new TutorialComponentTrackARCreature()))?.StartStep());
        CreateSlider(Group.AR, "AR Screen Distortion Noise", static value => Scenes.Get<ARTrackingStateVisualsView>()?.DistortionNoise = value, 0, 0, 0.5f);
    }

    private void AddRendering()
    {
        CreateSlider(Group.RENDERING, "Time Of Day", static value => Find<DynamicEnvironmentView>()?.TimeOffset = value, 0, -24, 24);
        CreateButton(Group.RENDERING, "Toggle Post Processing Debug UI", Leaving(static () =>
        {
            if (Find<PostProcessDebugUI>() is not { } panel)
                return;
            Flip(panel.Owner);
            panel.RefreshPostProcessVolume();
        }));
        CreateButton(Group.RENDERING, "Toggle Enabled Post Processing", Leaving(static () =>
        {
            foreach (var volume in Scenes.GetAll<Volume>(includeInactive: true))
                volume.Owner.Active = !volume.IsRunning;
        }));
        CreateButton(Group.RENDERING, "Toggle Fog", Leaving(static () =>
        {
            if (Find<SceneFogManager>() is { } fog)
                fog.IsFogEnabled = !fog.IsFogEnabled;
        }));
        CreateDropDown(Group.RENDERING, "Fog Mode", Enum.GetNames<FogMode>(), static index => Find<SceneFogManager>()?.FogMode = (FogMode)(index + 1));
        CreateSlider(Group.RENDERING, "Fog Start Distance", static value => Find<SceneFogManager>()?.FogStart = value, 100, 0, 100);
        CreateSlider(Group.RENDERING, "Fog End Distance", static value => Find<SceneFogManager>()?.FogEnd = value, 400, 0, 1000);
        CreateSlider(Group.RENDERING, "Fog Density", static value => Find<SceneFogManager>()?.FogDensity = value, 0.003f, 0, 0.02f, "f3");
    }
}
