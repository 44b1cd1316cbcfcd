namespace Nimbara.Creatures;

/// <summary>Where a creature is met for the first time: <see cref="CreatureUnlockManager"/> tells how that goes.</summary>
public static class CreatureUnlockScene
{
    private const int Layer = 30;

    /// <summary>The size of the creature. The same as on the map, so that a swarm keeps together.</summary>
    private const float Scale = 0.08f;

    public static IEnumerable<SceneObject> Build()
    {
        var screen = new UnlockScreen();
        var effect = new VideoStaticEffectController();
        var eye = new Camera { Layers = 1 << Layer, Near = 0.5f, Far = 400, Background = Palette.Ink, Passes = { effect.Pass } };
        var rig = new SceneObject("Rig");
        var camera = new CreatureUnlockCamera { CameraRigRoot = rig, OrbitFactor = 3.7f, PosOffset = new(0, -0.22f, 0) };
        rig.Children.Add(new SceneObject("Camera") { Active = false, Tags = { Camera.MainTag }, Components = { eye, camera }, Children = { Sky() } });

        var manager = new CreatureUnlockManager
        {
            VideoStaticEffectController = effect, UnlockCamera = camera, CreatureUnlockLayer = Layer,
            ScanCanvas = screen.Scan, HoldButton = screen.HoldButton, ScanLine = screen.ScanLine,
            UnlockCanvas = screen.Meeting, CreatureTitle = screen.CreatureTitle, CreatureDescription = screen.Description,
            UnlockExplosionParticlesObject = screen.Explosion, HexParticlesObject = screen.Hexagons, LinesParticlesObject = screen.Motes,
            UnlockAudioEffect = new("unlock"), GlitchAudioEffect = new("glitch"), SfxDroneAmbience = new("drone-ambience"), SfxCameraStatic = new("camera-static"),
        };
        screen.Exit.Add(manager.ExitUnlockScene);
        yield return rig;
        yield return new SceneObject("Creature unlock")
        {
            LocalScale = new(Scale),
            Components = { effect, manager.UnlockAudioEffect, manager.GlitchAudioEffect, manager.SfxDroneAmbience, manager.SfxCameraStatic, new ScanSound(screen.HoldButton), manager },
        };
        yield return screen;
    }

    /// <summary>Fills the picture behind everything, wherever the camera looks.</summary>
    private static SceneObject Sky() => new("Sky")
    {
        Layer = Layer, LocalPosition = new(0, 0, 300), LocalAngles = new(-90, 0, 0),
        Components = { new Renderer(Mesh.Plane(900, 900), new Material(new Shader(Assets.TryLoad<string>("effects/night-sky", out var text) ? text : "")) { IsTwoSided = true }) },
    };
}
