namespace Nimbara.Maps;

/// <summary>What stands at a place while a tether is out there, by the names that the items give.</summary>
public static class TetherModels
{
    public static void Register()
    {
        Assets.AddTemplate("tether_lamp", static () => new Lighthouse());
        Assets.AddTemplate("tether_treat", static () => new Picnic());
        Assets.AddTemplate("tether_net", static () => new NetMast());
    }
}
