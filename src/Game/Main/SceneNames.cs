namespace Nimbara;

public static class SceneNames
{
    public const string Bootstrap = "Bootstrap";
    public const string Loading = "LoadingScene";
    public const string Main = "Main";
    public const string CreatureUnlock = "CreatureUnlock";
    public const string CreatureViewer = "CreatureViewer";
    public const string Menu = "Main Menu";
    public const string SkyVideo = "SkyLineVideoOcclusion";
}
