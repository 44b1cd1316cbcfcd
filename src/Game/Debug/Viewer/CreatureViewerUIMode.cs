namespace Nimbara.Util.CreatureViewer;

/// <summary>Which panel is open.</summary>
public enum CreatureViewerUIMode
{
    None = 0,
    EntityMaterial = 1,
    SkyboxSelection = 2,
    PostProcessing = 3,
}
