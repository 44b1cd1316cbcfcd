namespace Trelvane.Maps;

/// <summary>The materials of the things on the map.</summary>
internal static class Paint
{
    public static readonly Color Yellow = Color.Hex("FFC933");
    public static readonly Color Steel = Color.Hex("5B7E8D");
    public static readonly Color Cream = Color.Hex("FFF3DC");
    public static readonly Color Red = Color.Hex("E8583F");
    public static readonly Color Green = Color.Hex("62B670");

    /// <summary>For everything with an outline. Haze does not hide it quite: whoever leaves something far away wants to see it.</summary>
    public static readonly Material Lit = Create(TownShaders.Figures, "fades", 0.5f);

    /// <summary>A translucent colour.</summary>
    public static Material Film(Color color, int order = 0)
    {
        var film = new Material(TownShaders.Flat) { IsTransparent = true, IsTwoSided = true, Order = order };
        film.Set("color", color);
        return film;
    }

    /// <summary>Stands upright and looks at the camera.</summary>
    public static Material Badge(string trait, float value) => Create(TownShaders.Badges, trait, value);

    private static Material Create(Shader shader, string trait, float value)
    {
        var material = new Material(shader);
        material.Set(trait, value);
        return material;
    }
}
