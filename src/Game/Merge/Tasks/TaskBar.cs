namespace Nimbara.Tasks;

/// <summary>The mission, and the tasks that pay for it.</summary>
public sealed class TaskBar : Element
{
    /// <summary>Shadows reach beyond the cards, and must not be cut off with them.</summary>
    private const float Shade = 48;

    /// <summary>Cards that are scrolled away go below the mission, rather than end in the air.</summary>
    private const float BelowMission = 130;

    public TaskBar() : base("Task bar")
    {
        var mission = new MissionCard { At = Side.TopLeft, Offset = new(32, 0) };
        var cards = new Element("Cards") { Along = Side.Left, Components = { new Row { Padding = new(10 + BelowMission, Shade, 32, Shade), Spacing = 16, FitWidth = true } } };
        List = new MergeTaskList { TaskContainer = cards, MissionBar = mission };
        Children.Add(
        [
            new Element("Tasks")
            {
                Margin = new(290 - BelowMission, -Shade, 0, -Shade), Components = { new Mask(), new ScrollView { Content = cards, Horizontal = true, Vertical = false }, List }, Children = { cards },
            },
            mission,
        ]);
    }

    public MergeTaskList List { get; }
}
