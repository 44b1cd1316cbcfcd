namespace Trelvane.SkyOcclusion;

/// <summary>
/// Finds the sky, step by step, once in each picture of the camera: a rough look, what stands below a roof, what neighbours
/// agree on, and at last each pixel. The frames between two pictures take it from there.
/// </summary>
internal sealed class SkySearch
{
    private readonly (Material Material, DrawnTexture Into)[] steps;
    private readonly DrawnTexture seen = new(CameraImage.Width, CameraImage.Height);

    public SkySearch()
    {
        DrawnTexture rough = new(80, 60), roofs = new(80, 60), agreed = new(80, 60);
        steps = [(new(SkyShaders.Rough), rough), (new(SkyShaders.Roofs), roofs), (new(SkyShaders.Agreed), agreed), (new(SkyShaders.Mask), seen)];
        steps[1].Material.Set("rough", rough);
        steps[2].Material.Set("roofs", roofs);
        steps[3].Material.Set("roofs", agreed);
    }

    /// <param name="picture">Gets the camera's picture, whose opacity tells where there is sky.</param>
    public void Run(Material picture)
    {
        foreach (var (material, into) in steps)
            into.Draw(material);
        picture.Set("seen", seen);
    }
}
