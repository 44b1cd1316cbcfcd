namespace Nimbara.UI.PopUps;

/// <summary>Thumbs up or down after a mission. Unhappy players are led to support, if there is any.</summary>
public sealed class FeedbackPopup : Component
{
    private const string CloseText = "Close";

    public required string InitialText { get; init; }

    public required string HappyText { get; init; }

    public required string UnhappyText { get; init; }

    public required Button PositiveButton { get; init; }

    public required Button NegativeButton { get; init; }

    public required Button GetHelpButton { get; init; }

    /// <summary>On the button that closes the pop-up.</summary>
    public required Label ActionButtonText { get; init; }

    public required Label DescriptionText { get; init; }

    protected override void OnEnabled()
    {
        PositiveButton.Clicked.Add(OnPositive);
        NegativeButton.Clicked.Add(OnNegative);
        GetHelpButton.Clicked.Add(OnGetHelp);
        DescriptionText.Text = InitialText;
    }

    protected override void OnDisabled()
    {
        PositiveButton.Clicked.Remove(OnPositive);
        NegativeButton.Clicked.Remove(OnNegative);
        GetHelpButton.Clicked.Remove(OnGetHelp);
    }

    private void OnPositive() => Thank(isPositive: true, HappyText);

    private void OnNegative()
    {
        Thank(isPositive: false, UnhappyText);
        GetHelpButton.Owner.Active = HelpDeskManager.ENABLED;
    }

    private void Thank(bool isPositive, string text)
    {
        AnalyticsService.Current.TrackPostMissionRating(isPositive);
        DescriptionText.Text = text;
        PositiveButton.Owner.Active = NegativeButton.Owner.Active = false;
        ActionButtonText.Text = CloseText;
    }

    private static void OnGetHelp() => EventManager.TriggerEvent(new OpenHelpDeskChatEvent());
}
