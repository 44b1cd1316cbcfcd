namespace Nimbara.UI.PopUps;

public sealed class PreferencesTemplate : PopupFrame
{
    public PreferencesTemplate()
    {
        var notify = new ToggleRow("Notifications", "The office may wave when you are away.");
        var energy = new ToggleRow("Energy is full");
        var generators = new ToggleRow("Generators are ready");
        var chests = new ToggleRow("A chest can be opened");
        var battery = new ToggleRow("Battery saver", "Fewer frames a second, longer walks.");
        var horizontal = new ToggleRow("Swap left and right");
        var vertical = new ToggleRow("Swap up and down");
        var openSettings = new PushButton("Open settings", ButtonTone.Teal) { Size = new(0, 96) };
        var warning = new Element("Warning")
        {
            Components = { new Shape { Corner = 30, Fill = Color.Hex("FFF2C9") }, new Column { Padding = 32, Spacing = 24, Stretch = true, FitHeight = true } },
            Children =
            {
                new Element { Components = { new Label("Your phone keeps our notifications to itself. Only its settings can change that.") { Style = TextStyles.Label with { Line = 42 }, Color = Palette.Text, Fit = LabelFit.Height } } },
                openSettings,
            },
        };

        var sheet = new Sheet("icons/settings", "Preferences")
        {
            Body =
            {
                Children =
                {
                    warning,
                    new Section("While you are away", notify, energy, generators, chests),
                    new Section("Your phone", battery),
                    new Section("Flying the drone", horizontal, vertical),
                },
            },
        };
        Show(sheet);
        Components.Add(new PreferencesPopup
        {
            NotifyEnabled = notify.Toggle, NotifyOnEnergyReplenished = energy.Toggle, NotifyOnGeneratorReplenished = generators.Toggle,
            NotifyOnChestReady = chests.Toggle, BatterySaverToggle = battery.Toggle, ReverseHorizontalDroneControls = horizontal.Toggle,
            ReverseVerticalDroneControls = vertical.Toggle, WarningDialog = warning, WarningDialogSettingsButton = openSettings.Button,
        });
    }
}
