namespace Nimbara.Tasks;

/// <summary>The cards of the merge tasks, side by side.</summary>
public sealed class MergeTaskList : Component
{
    private readonly List<MergeTaskUnitView> unitViews = [];

    /// <summary>Makes a card for the task and binds the two.</summary>
    /// <returns>The card's place among all that were made.</returns>
    public int AddTaskView(MergeTaskController controller, bool isLoadedFromState)
    {
        var card = new MergeTaskUnitView();
        Owner.AddChild(new Element("Task") { Components = { card } });
        controller.BindView(card);
        unitViews.Add(card);
        return unitViews.Count - 1;
    }
}
