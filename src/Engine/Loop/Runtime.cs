namespace Nimbara.Engine;

/// <summary>All state of one run of the engine. The host creates one for each run.</summary>
internal sealed class Runtime
{
    private static Runtime? current;

    public Runtime(HostServices services)
    {
        Services = services;
        current = this;
        Log = new Logbook(services.Output, MainThread);
        Settings = new SettingsFile(services.DataFolder);
        Phone = new Phone(services.DataFolder);
        Workers = new Workers(MainThread, services.KeepsStep);
        Web = new WebClient(this);
        Sounds = new SoundSystem(this);
        services.Speaker?.Open();
        Scenes = new SceneList();
        Scenes.Lasting.Add(new SceneObject("Phone") { Components = { new PhoneOverlay(Phone), new WalkKeys(Phone.Location) } });
        Scenes.Lasting.Add(new SceneObject("Frame probe") { Components = { new FrameProbe(Frames) } });
    }

    public static Runtime Current =>
        current ?? throw new InvalidOperationException("No host runs: make a window or a headless player first.");

    public static Runtime? CurrentOrNull => current;

    public HostServices Services { get; }
    public AppState App { get; } = new();
    public Time Time { get; } = new();
    public FrameMeter Frames { get; } = new();
    public MainThreadQueue MainThread { get; } = new();
    public Logbook Log { get; }
    public SettingsFile Settings { get; }
    public Phone Phone { get; }
    public Workers Workers { get; }
    public AssetCatalogue Assets { get; } = new();
    public WebClient Web { get; }
    public UpdateLists Updates { get; } = new();
    public RoutineScheduler Routines { get; } = new();
    public SoundSystem Sounds { get; }
    public TweenEngine Tweens { get; } = new();
    public WorldTree World { get; } = new();
    public PhysicsWorld Physics { get; } = new();
    public CanvasTree Canvases { get; } = new();
    public InputState Input { get; } = new();
    public PointerDispatcher Pointers { get; } = new();
    public DoomedList Doomed { get; } = new();
    public SceneList Scenes { get; }

    public void End()
    {
        if (current == this)
        {
            Scenes.Clear();
            Doomed.Clear();
        }

        App.Finish();
        Guard.Run(Phone.End);
        Guard.Run(Settings.End);
        Web.Dispose();
        if (current != this)
            return;
        current = null;
        MainThread.End();
    }
}
