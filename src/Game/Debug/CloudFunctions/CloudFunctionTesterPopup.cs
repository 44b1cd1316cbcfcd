using System.Globalization;

namespace Nimbara.CloudFunctions;

/// <summary>Calls a cloud function by hand, and prints its reply.</summary>
public sealed class CloudFunctionTesterPopup : Component
{
    /// <summary>The list offers them by these names.</summary>
    public enum availableFunctions
    {
        AddPlayerToAnyGroup = 1,
        AddPlayerToGroup = 2,
        AddScore = 3,
        GetScoreBoard = 4,
        IsProfanity = 5,
    }

    public required TesterInput PlayerID { get; init; }

    public required TesterInput PlayerName { get; init; }

    public required TesterInput GroupID { get; init; }

    public required TesterInput Score { get; init; }

    public required TesterInput Profanity { get; init; }

    public required DropDown FunctionSelectDropDown { get; init; }

    public required Label ResultOutput { get; init; }

    public void ConfigDropdown()
    {
        FunctionSelectDropDown.Options.Clear();
        FunctionSelectDropDown.Options.AddRange(Enum.GetNames<availableFunctions>());
        FunctionSelectDropDown.SetQuietly(0);
        FunctionSelectDropDown.Changed += OnDropdownValueChange;
        OnDropdownValueChange(0);
    }

    /// <summary>Marks the inputs that the function needs.</summary>
    public void OnDropdownValueChange(int selectedIndex)
    {
        ResetAllhighlight();
        if (Enum.TryParse<availableFunctions>(FunctionSelectDropDown.Options[selectedIndex], out var function))
            Array.ForEach(InputsOf(function), static input => input.IsNeeded = true);
    }

    public void ResetAllhighlight() => Array.ForEach([PlayerID, PlayerName, GroupID, Score, Profanity], static input => input.IsNeeded = false);

    public async void TriggerFunction()
    {
        ResultOutput.Text = "Waiting ...";
        var selected = FunctionSelectDropDown.Options[FunctionSelectDropDown.Value];
        if (!Enum.TryParse<availableFunctions>(selected, out var function))
        {
            Log.Warning($"Cannot parse {selected} to enum");
            return;
        }

        try
        {
            ResultOutput.Text = await (function switch
            {
                availableFunctions.AddPlayerToAnyGroup => TestAddPlayerToAnyGroupAsync(PlayerID.Text, PlayerName.Text),
                availableFunctions.AddPlayerToGroup => TestAddPlayerToGroupAsync(PlayerID.Text, PlayerName.Text, GroupID.Text),
                availableFunctions.AddScore => TestAddScoreAsync(PlayerID.Text, GroupID.Text, int.Parse(Score.Text, CultureInfo.InvariantCulture)),
                availableFunctions.GetScoreBoard => TestGetScoreboardAsync(GroupID.Text),
                _ => TestProfanityFilter(Profanity.Text),
            });
        }
        catch (Exception exception)
        {
            Log.Exception(exception, this);
            ResultOutput.Text = exception.ToString();
        }
    }

    public static async Task<string> TestAddPlayerToAnyGroupAsync(string playerID, string playerName) =>
        $"{await Function<AddPlayerToAnyGroup>().RunAsync(playerID, playerName)}";

    public static async Task<string> TestAddPlayerToGroupAsync(string playerID, string playerName, string groupID) =>
        $"{await Function<AddPlayerToGroup>().RunAsync(playerID, playerName, groupID)}";

    public static async Task<string> TestAddScoreAsync(string playerID, string groupID, int score) =>
        $"{await Function<AddScore>().RunAsync(playerID, groupID, score)}";

    public static async Task<string> TestGetScoreboardAsync(string groupID) => $"{await Function<GetLeaderboardScores>().RunAsync(groupID)}";

    public static async Task<string> TestProfanityFilter(string wordString) => $"{await Function<IsProfane>().RunAsync(wordString)}";

    protected override void OnCreated() => ConfigDropdown();

    private TesterInput[] InputsOf(availableFunctions function) => function switch
    {
        availableFunctions.AddPlayerToAnyGroup => [PlayerID, PlayerName],
        availableFunctions.AddPlayerToGroup => [PlayerID, PlayerName, GroupID],
        availableFunctions.AddScore => [PlayerID, GroupID, Score],
        availableFunctions.GetScoreBoard => [GroupID],
        _ => [Profanity],
    };

    private static T Function<T>() where T : ACloudFunction =>
        FunctionService.Instance?.Get<T>() ?? throw new InvalidOperationException($"The function {typeof(T).Name} is not there.");
}
