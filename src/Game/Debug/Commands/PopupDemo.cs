namespace Nimbara.Debug;

/// <summary>Shows what a kind of pop-up looks like.</summary>
public sealed class PopupDemo : Component
{
    public required PopUpController PopControl { get; init; }

    /// <summary>The first one is shown.</summary>
    public List<Sprite> DemoSprites { get; init; } = [];

    public PopupTemplateType TemplateType { get; set; }

    public void ShowMyPopup()
    {
        if (DemoSprites is [var picture, ..])
            PopControl.ShowPopup(new PopupShowEvent(
                TemplateType, "Popup Test", description: "This is some default text to show what we can do with the popup.", buttonText: "Yup",
                mainImage: picture, successCallback: LogSuccess, closeCallback: LogClose));
    }

    public void LogSuccess() => Log.Info("Success");

    public void LogClose() => Log.Info("Closed");
}
