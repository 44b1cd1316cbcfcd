using System.Numerics;
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Nimbara.Engine;

/// <summary>Draws the world through its cameras on the graphics card.</summary>
internal sealed class WorldPainter
{
    private readonly WorldTree world;
    private readonly ConditionalWeakTable<Mesh, MeshBuffer> meshes = [];
    private readonly ConditionalWeakTable<Texture, TextureBuffer> textures = [];
    private readonly ConditionalWeakTable<DrawnTexture, PictureBuffer> pictures = [];
    private readonly ConditionalWeakTable<Shader, ShaderProgram> programs = [];
    private readonly Func<Texture?, uint> idOf;

    /// <summary>Covers the whole picture, for passes.</summary>
    private readonly MeshBuffer sheet = new(new Mesh(
        [new(-1, -1, 0), new(1, -1, 0), new(1, 1, 0), new(-1, 1, 0)], [0, 1, 2, 0, 2, 3], coordinates: [new(0, 0), new(1, 0), new(1, 1), new(0, 1)]));

    private readonly List<Camera> cameras = [];
    private readonly List<ScreenPass> passes = [];
    private readonly List<(float Distance, Renderer Renderer)> transparent = [];

    /// <summary>What the passes of a camera read and write in turn.</summary>
    private readonly DrawnTexture?[] steps = new DrawnTexture?[2];

    public WorldPainter(WorldTree world)
    {
        this.world = world;
        idOf = FindId;
    }

    public void Draw(int width, int height)
    {
        CardResource.FreeWaste();
        if (world.Cameras.Count == 0)
            return;
        // Textures first, because what is on the screen may show them.
        Sort(world.Cameras, cameras, static camera => (camera.Target is null ? 1L << 40 : 0) + camera.Order);
        world.Values.Set("time", (float)Clock.Time);
        foreach (var camera in cameras)
            Draw(camera, width, height);
        Leave(width, height);
    }

    public byte[]? Read(DrawnTexture texture) => pictures.TryGetValue(texture, out var drawn) ? drawn.Read() : null;

    private void Draw(Camera camera, int width, int height)
    {
        if (camera.Target is { } texture)
            (width, height) = ((int)texture.Size.X, (int)texture.Size.Y);
        world.Values.Set("cameraPosition", camera.Owner.Position);
        world.Values.Set("pictureSize", new Vector2(width, height));
        Sort(camera.Passes, passes, static pass => pass.Order);
        passes.RemoveAll(static pass => !pass.IsActive || pass.Material is null);

        var into = passes.Count > 0 ? StepOf(0, width, height) : camera.Target;
        Enter(into, width, height);
        Clear(camera.Background ?? (passes.Count > 0 ? Color.Clear : null));
        DrawRenderers(camera);
        for (var i = 1; i <= passes.Count; i++)
        {
            world.Values.Set("picture", into!);
            var isLast = i == passes.Count;
            into = isLast ? camera.Target : StepOf(i % 2, width, height);
            Enter(into, width, height);
            DrawPass(passes[i - 1].Material!, blends: isLast && camera.Background is null);
        }
    }

    private void DrawRenderers(Camera camera)
    {
        Rlgl.EnableDepthTest();
        Rlgl.EnableDepthMask();
        Rlgl.DisableColorBlend();
        var view = new View(camera);
        transparent.Clear();
        foreach (var renderer in world.Renderers)
        {
            var owner = renderer.Owner;
            if (renderer.Mesh is not { } mesh || (camera.Layers & 1 << owner.Layer) == 0 || !view.Sees(mesh, owner.WorldMatrix, out var distance))
                continue;
            if (renderer.Material.IsTransparent)
                transparent.Add((distance, renderer));
            else
                Draw(renderer, view.ToPicture);
        }

        if (transparent.Count == 0)
            return;
        transparent.Sort(static (a, b) => b.Distance.CompareTo(a.Distance));
        Blend();
        Rlgl.DisableDepthMask();
        foreach (var (_, renderer) in transparent)
            Draw(renderer, view.ToPicture);
        Rlgl.EnableDepthMask();
    }

    private void Draw(Renderer renderer, Matrix4x4 toPicture)
    {
        if (renderer.Material.IsTwoSided)
            Rlgl.DisableBackfaceCulling();
        else
            Rlgl.EnableBackfaceCulling();
        Program(renderer.Material).Use(renderer.Material, renderer.Owner.WorldMatrix, toPicture, idOf);
        meshes.GetValue(renderer.Mesh!, static mesh => new MeshBuffer(mesh)).Draw();
    }

    private void DrawPass(Material material, bool blends)
    {
        Rlgl.DisableDepthTest();
        Rlgl.DisableBackfaceCulling();
        if (blends)
            Blend();
        else
            Rlgl.DisableColorBlend();
        Program(material).Use(material, Matrix4x4.Identity, Matrix4x4.Identity, idOf);
        sheet.Draw();
    }

    /// <summary>Keeps the opacity right in pictures that are laid over others later.</summary>
    private static void Blend()
    {
        const int one = 1, sourceAlpha = 0x0302, restOfAlpha = 0x0303, add = 0x8006;
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendFactorsSeparate(sourceAlpha, restOfAlpha, one, restOfAlpha, add, add);
        Rlgl.SetBlendMode(BlendMode.CustomSeparate);
    }

    /// <param name="target">Null for the screen.</param>
    /// <param name="width">Of either, in pixels.</param>
    /// <param name="height">Of either.</param>
    private void Enter(DrawnTexture? target, int width, int height)
    {
        if (target is null)
            Rlgl.DisableFramebuffer();
        else
            Rlgl.EnableFramebuffer(PictureOf(target).Frame);
        Rlgl.Viewport(0, 0, width, height);
    }

    /// <param name="background">Null clears the depth alone.</param>
    private static void Clear(Color? background)
    {
        Rlgl.EnableDepthMask();
        if (background is not { } color)
        {
            Rlgl.ColorMask(false, false, false, false);
            Rlgl.ClearScreenBuffers();
            Rlgl.ColorMask(true, true, true, true);
            return;
        }

        Rlgl.ClearColor(Byte(color.R), Byte(color.G), Byte(color.B), Byte(color.A));
        Rlgl.ClearScreenBuffers();

        static byte Byte(float share) => (byte)MathF.Round(Math.Clamp(share, 0, 1) * 255);
    }

    /// <summary>Leaves the card as the drawing of the 2D tree expects it.</summary>
    private void Leave(int width, int height)
    {
        Enter(null, width, height);
        Rlgl.DisableVertexArray();
        Rlgl.DisableShader();
        Rlgl.DisableDepthTest();
        Rlgl.EnableBackfaceCulling();
        Rlgl.EnableColorBlend();
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    private ShaderProgram Program(Material material) => programs.GetValue(material.Shader, static shader => new ShaderProgram(shader));

    private PictureBuffer PictureOf(DrawnTexture texture) =>
        pictures.GetValue(texture, static texture => new PictureBuffer((int)texture.Size.X, (int)texture.Size.Y));

    private DrawnTexture StepOf(int index, int width, int height) =>
        steps[index] is { } step && step.Size == new Vector2(width, height) ? step : steps[index] = new DrawnTexture(width, height);

    private uint FindId(Texture? texture) => texture switch
    {
        DrawnTexture drawn => PictureOf(drawn).Texture,
        { } still => textures.GetValue(still, static texture => new TextureBuffer(texture)).Id,
        null => Rlgl.GetTextureIdDefault(),
    };

    /// <summary>Copies in order; what has the same number keeps its own.</summary>
    private static void Sort<T>(List<T> from, List<T> to, Func<T, long> number)
    {
        to.Clear();
        foreach (var item in from)
        {
            var index = to.Count;
            while (index > 0 && number(to[index - 1]) > number(item))
                index--;
            to.Insert(index, item);
        }
    }
}
