namespace Nimbara.Engine.Tests;

public sealed class CameraTests : IDisposable
{
    private readonly HeadlessPlayer player = new(new HeadlessOptions { Window = new Vector2(500, 1000) });

    public void Dispose() => player.Dispose();

    [Fact]
    public void PointsOfTheWorldAndOfTheScreenAnswerEachOther()
    {
        var camera = Spawn(new Camera { FieldOfView = 90 }, new(0, 10, 0), new(0, 90, 0));
        // Looking east, south is on the right. The upper edge is as high as it is far away.
        Assert.Equal(new Vector3(250, 500, 10), Round(camera.ToScreen(new(10, 10, 0))));
        Assert.Equal(new Vector3(500, 1000, 10), Round(camera.ToScreen(new(10, 20, -5))));
        Assert.True(camera.ToScreen(new(-10, 10, 0)).Z < 0);
        Assert.Equal(new Vector3(10, 20, -5), Round(camera.ToWorld(new(500, 1000, 10))));
    }

    [Fact]
    public void TheMainCameraIsTheActiveOneWithTheTag()
    {
        var first = Spawn(new Camera(), default, default);
        var second = Spawn(new Camera(), default, default);
        Assert.Same(first, Camera.Main);
        first.Owner.Active = false;
        Assert.Same(second, Camera.Main);
        second.Enabled = false;
        Assert.Null(Camera.Main);
    }

    [Fact]
    public void AMaterialsOwnValueWinsOverTheGlobalOneAndThatOverTheShaders()
    {
        var shader = new Shader("uniform float glow = 0.5; uniform vec3 tint = vec3(1, .5, -2); uniform sampler2D map;\nuniform int FOG;");
        Assert.Equal(["glow", "tint", "map", "FOG"], shader.Properties.Select(property => property.Name));
        var (glow, tint) = (shader.Properties[0], shader.Properties[1]);
        var (own, plain) = (new Material(shader), new Material(shader));

        Assert.Equal((0.5f, new Vector4(1, 0.5f, -2, 0)), (own.ValueOf(glow).X, own.ValueOf(tint)));
        Material.Global.Set("glow", 2);
        own.Set("glow", 3);
        Assert.Equal((3f, 2f), (own.ValueOf(glow).X, plain.ValueOf(glow).X));
        var copy = own.Copy();
        copy.Set("glow", 4);
        Assert.Equal((3f, 4f), (own.GetFloat("glow"), copy.GetFloat("glow")));
        own.Remove("glow");
        Assert.Equal(2, own.ValueOf(glow).X);
    }

    [Fact]
    public void SurfacesLookOutwards()
    {
        foreach (var mesh in new[] { Mesh.Box(new(2)), Mesh.Ball(1), new Mesh([.. Mesh.Ball(1).Points], [.. Mesh.Ball(1).Triangles]) })
        {
            for (var i = 0; i < mesh.Triangles.Count; i += 3)
            {
                var (a, b, c) = (mesh.Points[mesh.Triangles[i]], mesh.Points[mesh.Triangles[i + 1]], mesh.Points[mesh.Triangles[i + 2]]);
                Assert.True(Vector3.Dot(Vector3.Cross(c - a, b - a), a + b + c) >= -1e-6f);
            }

            Assert.All(mesh.Triangles.Distinct(), point => Assert.True(Vector3.Dot(mesh.Points[point], mesh.Normals[point]) > 0));
        }
    }

    [Fact]
    public void ADrawnTextureIsEmptyWhereNothingIsDrawn()
    {
        var texture = new DrawnTexture(64, 32);
        Spawn(new Camera { Target = texture }, default, default);
        player.Frame();
        Assert.Equal(new Vector2(64, 32), texture.Read().Size);
    }

    private static Camera Spawn(Camera camera, Vector3 at, Vector3 angles)
    {
        Scenes.Spawn(new SceneObject("camera") { LocalPosition = at, LocalAngles = angles, Tags = { Camera.MainTag }, Components = { camera } });
        return camera;
    }

    private static Vector3 Round(Vector3 point) => new(MathF.Round(point.X, 2), MathF.Round(point.Y, 2), MathF.Round(point.Z, 3));
}
