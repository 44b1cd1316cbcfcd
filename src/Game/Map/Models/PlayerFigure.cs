namespace Trelvane.Maps;

/// <summary>The agent on the map, with the rings that show how far it reaches.</summary>
public sealed class PlayerFigure : SceneObject
{
    public PlayerFigure(Map map) : base("Player")
    {
        var pulse = Ring("Pulse", 0.985f, 1, Color.Clear);
        var reach = Ring("Reach", 0.992f, 1, Color.White.At(0.35f));
        Avatar = new PlayerMapAvatar { PulseSpriteObj = pulse.Get<Renderer>()!, PlayerRadiusRootIndicator = reach };
        Components.Add(Avatar);
        Children.Add([new Agent(map), Ring("Shadow", 0, 2.1f, TownColors.Ink.At(0.3f), 1), Ring("Glow", 0, 9.6f, Color.Hex("FFE27A").At(0.32f)), Ring("Stand", 4.1f, 4.7f, Paint.Yellow), reach, pulse]);
    }

    public PlayerMapAvatar Avatar { get; }

    private static SceneObject Ring(string name, float inner, float outer, Color color, int order = 0) =>
        new(name) { LocalPosition = new(0, 0.2f, 0), Components = { new Renderer(Modeller.Ring(inner, outer), Paint.Film(color, order)) } };
}
