namespace Trelvane.Core.Rendering.Util;

public sealed class PostProcessPanel : ToolPanel
{
    public PostProcessPanel()
    {
        Active = false;
        Components.Add(new PostProcessDebugUI { UIElementRoot = Body });
    }
}
