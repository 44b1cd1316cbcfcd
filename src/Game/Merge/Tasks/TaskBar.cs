namespace Nimbara.Tasks;

/// <summary>The mission, and the tasks that pay for it.</summary>
public sealed class TaskBar : Element
{
    /// <summary>Shadows reach beyond the cards, and must not be cut off with them.</summary>
    private const float Shade = 48;

    /// <summary>Cards that are scrolled away go below the mission, rather than end in the air.</summary>
    private const float BelowMission = 130;

    /// <summary>A wide window goes on where the canvas ends, and so do the cards.</summary>
    private const float Beyond = 4000;

    public TaskBar() : base("Task bar")
    {
        var mission = new MissionCard { At = Side.TopLeft, Offset = new(32, 0) };
        var cards = new Element("Cards") { Along = Side.Left, Components = { new Row { Padding = new(10 + BelowMission, Shade, 32, Shade), Spacing = 16, FitWidth = true } } };
        List = new MergeTaskList { TaskContainer = cards, MissionBar = mission };
        Children.Add(
        [
            new Element("Window")
            {
                Margin = new(290 - BelowMission, -Shade, -Beyond, -Shade), Components = { new Mask() },
                Children =
                {
                    new Element("Tasks") { Margin = new(0, 0, Beyond, 0), Components = { new ScrollView { Content = cards, Horizontal = true, Vertical = false }, List }, Children = { cards } },
                },
            },
            mission,
        ]);
    }

    public MergeTaskList List { get; }
}
