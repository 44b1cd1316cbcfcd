namespace Nimbara.Engine;

/// <summary>What the player allows the game to use.</summary>
public sealed class Permissions
{
    public const string FineLocation = "android.permission.ACCESS_FINE_LOCATION";
    public const string Camera = "android.permission.CAMERA";
    public const string PostNotifications = "android.permission.POST_NOTIFICATIONS";

    private readonly PhoneMemory memory;
    private readonly List<(string Permission, Action<PermissionAnswer> Answered)> questions = [];

    internal Permissions(PhoneMemory memory) => this.memory = memory;

    /// <summary>The ones that the player has decided on.</summary>
    public IReadOnlyCollection<string> Decided => memory.Permissions.Keys;

    /// <summary>The permission that the player is being asked for, or null.</summary>
    public string? Asked => questions is [var first, ..] ? first.Permission : null;

    public bool Has(string permission) => AnswerTo(permission) == PermissionAnswer.Granted;

    /// <summary>The player's decision, or null if there is none yet.</summary>
    public PermissionAnswer? AnswerTo(string permission) =>
        memory.Permissions.TryGetValue(permission, out var answer) ? answer : null;

    /// <summary>Asks the player, unless it has already been granted or denied for good. The answer may come before the call returns.</summary>
    public void Request(string permission, Action<PermissionAnswer> answered)
    {
        if (AnswerTo(permission) is { } answer and not PermissionAnswer.Denied)
            answered(answer);
        else
            questions.Add((permission, answered));
    }

    /// <summary>The decision of the player, the panel or a test.</summary>
    public void Decide(string permission, PermissionAnswer answer)
    {
        memory.Permissions[permission] = answer;
        memory.Change();
        var waiting = questions.FindAll(question => question.Permission == permission);
        questions.RemoveAll(question => question.Permission == permission);
        foreach (var question in waiting)
            Guard.Tell(question.Answered, answer);
    }
}
