using Raylib_cs;

namespace Nimbara.Engine;

/// <summary>A texture on the graphics card.</summary>
internal sealed unsafe class TextureBuffer : CardResource
{
    public TextureBuffer(Texture texture)
    {
        var (width, height) = ((int)texture.Size.X, (int)texture.Size.Y);
        fixed (byte* pixels = texture.Draw())
            Id = Rlgl.LoadTexture(pixels, width, height, PixelFormat.UncompressedR8G8B8A8, Levels.CountOf(width, height));
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MIN_FILTER, Rlgl.TEXTURE_FILTER_MIP_LINEAR);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_MAG_FILTER, Rlgl.TEXTURE_FILTER_LINEAR);
        var edge = texture.Repeats ? Rlgl.TEXTURE_WRAP_REPEAT : Rlgl.TEXTURE_WRAP_CLAMP;
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_S, edge);
        Rlgl.TextureParameters(Id, Rlgl.TEXTURE_WRAP_T, edge);
    }

    public uint Id { get; }

    protected override Action Release()
    {
        var id = Id;
        return () => Rlgl.UnloadTexture(id);
    }
}
