namespace Trelvane.SkyOcclusion;

/// <summary>
/// Finds the sky, step by step, once in each picture of the camera: a rough look, what stands below a roof, what neighbours
/// agree on, where clouds are, and at last each pixel. The frames between two pictures take it from there.
/// </summary>
internal sealed class SkySearch
{
    private readonly (Material Material, DrawnTexture Into)[] steps;
    private readonly DrawnTexture seen = new(CameraImage.Width, CameraImage.Height);

    public SkySearch()
    {
        DrawnTexture rough = new(80, 60), roofs = new(80, 60), agreed = new(80, 60), clear = new(1, 1), clouds = new(40, 30);
        steps =
        [
            (With(SkyShaders.Rough), rough), (With(SkyShaders.Roofs, ("rough", rough)), roofs), (With(SkyShaders.Agreed, ("roofs", roofs)), agreed),
            (With(SkyShaders.Clear, ("rough", rough)), clear), (With(SkyShaders.Clouds, ("rough", rough), ("clear", clear)), clouds),
            (With(SkyShaders.Mask, ("roofs", agreed), ("clouds", clouds)), seen),
        ];
        foreach (var (material, _) in steps)
            material.Prepare();
    }

    /// <param name="picture">Gets the camera's picture, whose opacity tells where there is sky.</param>
    public void Run(Material picture)
    {
        foreach (var (material, into) in steps)
            into.Draw(material);
        picture.Set("seen", seen);
    }

    private static Material With(Shader shader, params ReadOnlySpan<(string Name, DrawnTexture Before)> textures)
    {
        var material = new Material(shader);
        foreach (var (name, before) in textures)
            material.Set(name, before);
        return material;
    }
}
