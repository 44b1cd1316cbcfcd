namespace Nimbara.Util;

public sealed class AROrientationPanel : ToolPanel
{
    public AROrientationPanel()
    {
        var (turn, reset) = (new ToolSlider("Turn", 0, -180, 180, "f0"), new ToolButton("Reset"));
        var view = new AROrientationDebugUI(turn.Slider);
        turn.Slider.Changed += _ => view.OnSliderRotate();
        reset.Clicked.Add(view.ResetContent);
        Active = false;
        Components.Add(view);
        Body.Children.Add([turn, reset]);
    }
}
