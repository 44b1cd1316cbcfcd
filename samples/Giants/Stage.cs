namespace Nimbara.Samples;

/// <summary>Shows one creature at a time.</summary>
internal sealed class Stage(string first) : Component
{
    private static readonly Action<CreatureView>[] looks =
    [
        static view => view.VisibilityState = CreatureVisibilityState.UNLOCKED,
        static view => view.WellnessView.SetViewSicknessTier(6),
        static view =>
        {
            view.WellnessView.SetViewSicknessTier(0);
            SetSilhouette(view, true);
        },
        static view =>
        {
            SetSilhouette(view, false);
            view.VisibilityState = CreatureVisibilityState.DISCOVERED;
        },
    ];

    private readonly CreatureModelCollection species = CreatureModelCollection.Load();
    private CreatureView? view;
    private int number;
    private int look;
    private float turn = 240;

    public static void Open(string first)
    {
        Scenes.Define(new SceneDefinition(SceneNames.CreatureUnlock, CreatureUnlockScene.Build));
        Scenes.Spawn(new Element("Sky")
        {
            Components = { new Canvas { Order = Layers.Hud } },
            Children = { new Element("Name") { At = Side.Bottom, Size = new(1000, 60), Offset = new(0, 90), Components = { new Label("N next · G look · R reveal · E cheer up · U meet") { Style = TextStyles.Small, Align = Side.Center } } } },
        });
        Scenes.Spawn(new SceneObject("Camera")
        {
            Tags = { Camera.MainTag }, LocalPosition = new(0, 0, -46), Components = { new Camera { FieldOfView = 45, Background = Color.Hex("2F7C93") } },
        });
        Scenes.Spawn(new SceneObject("Game")
        {
            Components =
            {
                new CreatureManager
                {
                    StagingCreatures = CreatureModelCollection.Load(), DevCreatures = new(), SpawnConfig = new(), UnlockScene = SceneNames.CreatureUnlock,
                    WellnessDateModel = CreatureWellnessVisualModel.Load(),
                },
            },
        });
        Scenes.Spawn(new SceneObject("Stage") { Components = { new Stage(first) } });
    }

    protected override void OnStarted()
    {
        number = Math.Max(0, species.List.FindIndex(model => model.CreatureAsset.EndsWith(first, StringComparison.Ordinal)));
        Show();
    }

    protected override void OnUpdate()
    {
        if (Keys.WentDown(Key.N))
        {
            number = (number + 1) % species.List.Count;
            Show();
        }

        if (Pointer.Touches is [var touch, ..])
            turn -= touch.Delta.X * 0.5f;
        if (view is null)
            return;
        view.Owner.LocalAngles = new(0, turn, 0);
        if (Keys.WentDown(Key.G))
            looks[look = (look + 1) % looks.Length](view);
        if (Keys.WentDown(Key.R))
            view.StartReveal();
        if (Keys.WentDown(Key.U))
            EventManager.TriggerEvent(new ShowCreatureUnlockSceneEvent(species.List[number].CreatureID));
        if (Keys.WentDown(Key.E))
            view.PlayEmoteAnimation();
    }

    private static void SetSilhouette(CreatureView view, bool isOn) =>
        view.Owner.GetAllInChildren<CreatureSkin>(includeInactive: true).ForEach(skin => skin.IsSilhouette = isOn);

    private async void Show()
    {
        var model = species.List[number];
        if (await CreatureTemplate.LoadAsync(model.CreatureAsset) is not { } template)
            return;
        view?.Owner.Destroy();
        var creature = Owner.AddChild(template.Build());
        creature.LocalScale = new(0.1f);
        view = creature.Get<CreatureView>()!;
        view.SetCreatureType(model.CreatureID);
        view.SetupVisibilityController();
        looks[look](view);
    }
}
