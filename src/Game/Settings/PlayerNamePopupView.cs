namespace Nimbara.UI.PopUps;

/// <summary>The player chooses a name, which the server checks before others see it.</summary>
public sealed class PlayerNamePopupView : Component
{
    private const string AgentName = "Agent Name";

    private PopupDisplay? popupDisplay;
    private bool isChecking;

    public required TextField InputField { get; init; }

    public required Label PlaceholderText { get; init; }

    public required Label NameInputMessage { get; init; }

    public required Button AcceptButton { get; init; }

    public Color CheckingGreen { get; init; } = Palette.Ok;

    protected override void OnCreated() => popupDisplay = Owner.Get<PopupDisplay>();

    protected override void OnStarted()
    {
        NameInputMessage.Text = "";
        PlaceholderText.Text = AgentName;
        InputField.Limit = PlayerOptions.LongestName;
        UpdateName(InputField.Text);
    }

    protected override void OnEnabled()
    {
        AcceptButton.Clicked.Add(OnAcceptButton);
        InputField.Changed += UpdateName;
        InputField.Submitted += OnSubmitted;
    }

    protected override void OnDisabled()
    {
        AcceptButton.Clicked.Remove(OnAcceptButton);
        InputField.Changed -= UpdateName;
        InputField.Submitted -= OnSubmitted;
    }

    /// <summary>Whoever has just tapped through a chat may tap once more, beside it, and begin to type.</summary>
    protected override void OnUpdate()
    {
        if (!TextField.IsTyping)
            InputField.Focus();
    }

    private void UpdateName(string text) => AcceptButton.Interactable = !isChecking && !string.IsNullOrWhiteSpace(text);

    private void OnSubmitted(string text) => AcceptButton.Click();

    private void OnAcceptButton()
    {
        isChecking = true;
        UpdateName(InputField.Text);
        Say("Checking your name ...", CheckingGreen);
        _ = CheckNameForProfanity(InputField.Text.Trim());
    }

    /// <summary>Takes over the name that was checked, whatever the player has typed meanwhile.</summary>
    private async Task CheckNameForProfanity(string name)
    {
        try
        {
            var function = FunctionService.Instance?.Get<IsProfane>() ?? throw new InvalidOperationException("Nobody can check names.");
            var isProfane = await function.RunAsync(name);
            if (!this.Exists())
                return;
            if (isProfane)
                Say("Invalid name!", Color.Hex("FF0000"));
            else
                Accept(name);
        }
        catch (Exception exception)
        {
            Log.Warning($"The name cannot be checked: {exception.Message}");
            if (this.Exists())
            {
                Say("Nobody answers. Try again in a moment.", Palette.Red);
                // That moment may be long, and a name can be chosen in the settings, too.
                popupDisplay?.SetCloseButtonActive(true);
            }
        }

        if (!this.Exists())
            return;
        isChecking = false;
        UpdateName(InputField.Text);
    }

    private void Accept(string name)
    {
        if (GameStateManager.Instance?.PlayerOptions is { } options)
        {
            options.PlayerName = name;
            _ = options.Save();
        }

        popupDisplay?.AcceptClicked();
    }

    private void Say(string message, Color color) => (NameInputMessage.Text, NameInputMessage.Color) = (message, color);
}
