using static Nimbara.Maps.POI.TetherController;

namespace Nimbara.Maps.POI;

/// <summary>The saved record of one tether.</summary>
public sealed class TetherData
{
    /// <summary>Added to the state of the tutorial's tether when it is saved.</summary>
    private const int Tutorial = 3;

    public TetherData() { }

    public TetherData(TetherController controller) => Config(controller);

    public TetherType TetherType { get; set; }
    public TetherProgressionState TetherState { get; set; }
    public PlayableLocation? Location { get; set; }

    /// <summary>Null when it never ran.</summary>
    public OperationState? TetherTaskOpState { get; set; }

    public List<ItemID> Rewards { get; set; } = [];
    public TetherItemData? AttachedItem { get; set; }

    public void Config(TetherController controller)
    {
        (TetherType, TetherState, Location) = (controller.TetherType, controller.State, controller.PlayableLocation);
        TetherTaskOpState = controller.TetherTaskOp is { } operation ? new OperationState(operation) : null;
        (Rewards, AttachedItem) = (controller.Rewards, controller.AttachedItem);
        if (controller.IsTutorialTether && TetherState < TetherProgressionState.TUTORIAL_READY)
            TetherState += Tutorial;
    }

    /// <summary>Turns the mark of the tutorial's tether back into its state.</summary>
    public bool CheckIfTutorialTether()
    {
        if (TetherState < TetherProgressionState.TUTORIAL_READY)
            return false;
        TetherState -= Tutorial;
        return true;
    }
}
