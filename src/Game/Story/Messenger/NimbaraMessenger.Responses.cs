using System.Collections;

namespace Nimbara.Story;

// The answers that the player can choose from.
public sealed partial class NimbaraMessenger
{
    internal const int MAX_NUMBER_OF_RESPONSE_BUTTONS = 2;
    private const float DismissDelay = 1.5f;

    private readonly List<PushButton> responseButtons = [];
    private bool animatingShowingResponseButtons;
    private Routine? timedDismiss;

    public required Func<PushButton> ButtonTemplate { get; init; }

    /// <summary>Fades with its group.</summary>
    public required Element ResponseButtonsContainer { get; init; }

    public required Group ResponseButtonsGroup { get; init; }

    public required CharacterModel PlayerModel { get; init; }

    public Effect? GlitchedButtonMaterial { get; init; }

    private void MakeResponseButtons()
    {
        while (responseButtons.Count < MAX_NUMBER_OF_RESPONSE_BUTTONS)
            responseButtons.Add(ResponseButtonsContainer.AddChild(ButtonTemplate()));
        responseButtons[^1].Tone = ButtonTone.White;
    }

    private void SetupResponseButtons(MessageResponseData responseData)
    {
        ResponseButtonsGroup.Opacity = 0;
        ResponseButtonsContainer.Active = true;
        foreach (var (response, button) in responseData.Responses.Zip(responseButtons))
        {
            button.Active = true;
            button.Label.Text = stringSubstitutor.SubstituteString(response);
            button.Get<Graphic>()?.Effect = responseData.IsGlitched ? GlitchedButtonMaterial : null;
            button.Clicked.Clear();
            button.Clicked.Add(ActionFor(response, responseData.PopupOnResponse));
        }
    }

    private Action ActionFor(string response, string popup)
    {
        if (popup.Length == 0)
            return () => DisplayPlayerResponseMessage(response);
        if (!Enum.GetNames<PopupTemplateType>().Contains(popup))
        {
            Log.Warning($"{StoryController.LOG_TAG} Unable to parse PopupOnResponse [{popup}]");
            return () => DisplayPlayerResponseMessage(response);
        }

        var template = Enum.Parse<PopupTemplateType>(popup);
        return () => EventManager.TriggerEvent(new PopupShowEvent(template, successCallback: Answer, closeCallback: Answer, showCloseButton: false, forceBlurPanelVisible: true));

        void Answer() => DisplayPlayerResponseMessage(template == PopupTemplateType.PlayerNamePopup && GameStateManager.Instance is { } game
            ? StringSubstitutor.AsTyped(game.PlayerOptions.SpokenName)
            : response);
    }

    private void AnimateResponseButtons()
    {
        animatingShowingResponseButtons = true;
        ResponseButtonsContainer.Offset = ResponseButtonsContainer.Offset with { Y = -500 };
        ResponseButtonsContainer.OffsetYTo(0, 0.5f).Delay(1).Id(Animations).OnStarted(HideNextButtons).OnCompleted(() => animatingShowingResponseButtons = false);
        ResponseButtonsGroup.FadeTo(1, 0.25f).Delay(1).Id(Animations);
    }

    private void DisplayPlayerResponseMessage(string message)
    {
        ClearResponseButtons();
        HideNextButtons();
        Run(AddMessage(new MessageData { Character = PlayerModel, Message = message }, messageCapsuleToPool.Take(), isFromPlayer: true, wait: 0));
        timedDismiss = Run(DismissLater());
    }

    private IEnumerator DismissLater()
    {
        yield return Wait.Seconds(DismissDelay);
        timedDismiss = null;
        DismissMessage();
    }

    private void ClearResponseButtons()
    {
        ContinueButton.Owner.Active = false;
        responseButtons.ForEach(static button => button.Active = false);
        ResponseButtonsContainer.Active = false;
    }
}
