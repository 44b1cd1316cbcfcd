namespace Nimbara.Util.CreatureViewer;

/// <summary>Lies over the panel whose colour it changes.</summary>
public sealed class ColourPanel : ToolPanel
{
    public ColourPanel()
    {
        var (widget, cancel, keep) = (new ColourPicker(), new ToolAction("Cancel", ButtonTone.Ink), new ToolAction("OK"));
        var control = new ColourPickingUIControl(widget);
        cancel.Clicked.Add(control.OnCancel);
        keep.Clicked.Add(control.OnOk);
        Active = false;
        Components.Add(control);
        Body.Children.Add([widget, cancel, keep]);
    }
}
