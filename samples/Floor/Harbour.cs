namespace Nimbara.Samples;

/// <summary>A 3D scene: a harbour seen through a spyglass, and from above on a buoy's screen.</summary>
public static class Harbour
{
    private static readonly Color ink = Color.Hex("0F2C3B");
    private static readonly Color haze = Color.Hex("FFD2A6");
    private static readonly Color lit = Color.Hex("FFC933");

    /// <summary>Shows a plain colour without light.</summary>
    private static readonly Shader glow = new("""
        uniform vec4 color;
        out vec4 result;

        void main() { result = color; }
        """);

    private static readonly Shader spyglass = new("""
        in vec2 coordinate;
        uniform sampler2D picture;
        uniform vec2 pictureSize;
        uniform vec4 rim;
        out vec4 result;

        void main()
        {
            float far = length((coordinate - 0.5) * pictureSize) / pictureSize.x;
            result = far < 0.46 ? texture(picture, coordinate) : rim;
        }
        """);

    public static void Open()
    {
        var fromAbove = new DrawnTexture(256, 256);
        var rim = new Material(spyglass);
        rim.Set("rim", ink);
        var screen = new Material();
        screen.Set("surface", fromAbove);
        var lamp = new Material(glow);
        lamp.Set("color", lit);

        var lantern = Thing("Lantern", new(0, 5.3f, 0), Mesh.Box(new(1.1f, 0.9f, 1.1f)), lamp);
        Scenes.Spawn(Thing("Sea", default, Mesh.Plane(200, 200), new Material(Color.Hex("2C8A9E"))));
        Scenes.Spawn(new SceneObject("Lighthouse")
        {
            LocalPosition = new(2.5f, 0, 4),
            Children =
            {
                Thing("Rock", default, Mesh.Ball(1.8f), new Material(Color.Hex("78B496"))),
                Thing("Tower", new(0, 3, 0), Mesh.Box(new(1.2f, 4, 1.2f)), new Material(Color.Hex("FFF3DC"))),
                Thing("Roof", new(0, 6, 0), Mesh.Box(new(1.4f, 0.4f, 1.4f)), new Material(Color.Hex("CF3B27"))),
                lantern,
            },
        });
        var buoy = Scenes.Spawn(Thing("Buoy", new(-2.2f, 1.2f, 1), Mesh.Box(new(2.2f)), screen));
        buoy.Layer = 1;

        Scenes.Spawn(new SceneObject("Watch")
        {
            LocalPosition = new(0, 4.5f, -14), LocalAngles = new(7, 0, 0), Tags = { Camera.MainTag },
            Components = { new Camera { FieldOfView = 70, Background = haze, Passes = { new ScreenPass(rim) } } },
        });
        Scenes.Spawn(new SceneObject("Gull")
        {
            LocalPosition = new(0, 22, 3), LocalAngles = new(90, 0, 0),
            Components = { new Camera { FieldOfView = 30, Background = haze, Target = fromAbove, Layers = 1 } },
        });

        Tweens.To(() => 0, turn => lantern.LocalAngles = new(0, turn, 0), 360, 6).Ease(Ease.Linear).Loop(Tween.Forever);
        buoy.MoveTo(new(-2.2f, 1.5f, 1), 2).Ease(Ease.InOutSine).Loop(Tween.Forever, LoopKind.Yoyo);
    }

    private static SceneObject Thing(string name, Vector3 at, Mesh mesh, Material material) =>
        new(name) { LocalPosition = at, Components = { new Renderer(mesh, material) } };
}
