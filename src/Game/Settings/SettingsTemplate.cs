namespace Nimbara.UI.PopUps;

public sealed class SettingsTemplate : PopupFrame
{
    public SettingsTemplate()
    {
        var (effects, music) = (new SliderRow("Effects"), new SliderRow("Music"));
        var sample = new SFXTrigger("coin") { AllowOverlaps = true };
        var reset = new MenuRow("Start from scratch");
        var rules = new HouseRulesTemplate();
        var opening = new PlayIntroVideoTrigger();
        var support = new SupportEventTrigger();
        var help = new MenuRow("Help") { Components = { support }, Clicked = { support.TriggerEvent } };
        var version = new Label { Style = TextStyles.Version, Color = Palette.Text2, Align = Side.Center, Fit = LabelFit.Shrink };
        var sheet = new Sheet("icons/settings", "Settings")
        {
            Body =
            {
                Children =
                {
                    Player(),
                    new AccountBlock(),
                    new Section("Sound", effects, music),
                    new Section("The game",
                        Leads("Preferences", PopupTemplateType.PreferencesPopup),
                        Leads("How do you like it?", PopupTemplateType.Feedback),
                        reset),
                    new Section("The office",
                        help,
                        Leads("What is new", PopupTemplateType.ReleaseNotesPopup),
                        Leads("How it began", PopupTemplateType.DemoIntro),
                        new MenuRow("Watch the opening") { Components = { opening }, Clicked = { opening.TriggerIntroVideo } },
                        Leads("Who made this", PopupTemplateType.CreditsPopup),
                        new MenuRow("Terms of service") { Clicked = { () => rules.Reader.ShowContent(1) } },
                        new MenuRow("Privacy policy") { Clicked = { () => rules.Reader.ShowContent(0) } }),
                    new Element("Version")
                    {
                        Size = new(0, 40),
                        Components = { new AgencyDeviceVersionUI { VersionText = version }, version },
                    },
                },
            },
        };
        Show(sheet);
        Components.Add(new ResetSettingsHandler { ResetButton = reset.Button });
        Components.Add(sample);
        Components.Add(new AudioSettingsView { EffectsSlider = effects.Slider, MusicSlider = music.Slider, EffectSampleSFX = sample });
        Children.Add(rules);
    }

    /// <summary>The name is shown as it was typed, tags and all.</summary>
    private static Card Player()
    {
        var name = new Label { Style = TextStyles.Panel, Color = Palette.Text, Literal = true, Fit = LabelFit.Shrink };
        ShowName();
        return new Card("Player")
        {
            Size = new(0, 180),
            Children =
            {
                new Element("Portrait")
                {
                    At = Side.Left, Size = new(132, 132), Offset = new(28, 0),
                    Components = { new Shape { Form = ShapeForm.Ellipse, Fill = Palette.Mist }, new Mask() },
                    Children = { new Element { Margin = new(10, 14, 10, -6), Components = { new Picture("characters/player_default") } } },
                },
                new Element("Name") { Margin = new(188, 0, 260, 0), Components = { name } },
                new PushButton("Change", ButtonTone.White) { At = Side.Right, Size = new(204, 92), Offset = new(-32, 0), Clicked = { AskForName } },
            },
        };

        void AskForName() => EventManager.TriggerEvent(
            new PopupShowEvent(PopupTemplateType.PlayerNamePopup, successCallback: ShowName, forceBlurPanelVisible: true));

        void ShowName() => name.Text = GameStateManager.Instance?.PlayerOptions.PlayerName ?? "";
    }

    private static MenuRow Leads(string text, PopupTemplateType popup) =>
        new(text) { Clicked = { new PopupEventTrigger(popup) { ForceBlur = true }.TriggerPopup } };
}
