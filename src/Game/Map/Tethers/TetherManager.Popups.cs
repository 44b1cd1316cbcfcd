using System.Globalization;
using static Nimbara.Maps.POI.TetherController;

namespace Nimbara.Maps.POI;

// The pop-ups of tethers, and the analytics about them.
public sealed partial class TetherManager
{
    private void OnPlayableLocationSelected(PlayableLocationEntitySelectedEvent e)
    {
        if (!Upgrades.IsOpen(UpgradeId.UNLOCK_LOCATIONS))
        {
            Log.Warning($"{LogTag}Playable locations are currently locked.");
            return;
        }

        EventManager.TriggerEvent(new TutorialStepCompleteEvent(TutorialSequenceID.TETHER_SEQUENCE, TutorialStepType.SELECT_POI, "tether", ""));
        var tether = FindTether(e.Location) ?? CreateTether(e.Location);
        // The player may tap a place while the pop-up of another one is open.
        CloseViews();
        tether.AvailableTethers = GetAvailableTetherItems(tether.TetherType);
        if (tether.IsTetherInProgress || tether.IsTetherComplete)
            tether.SetReticleVisibility(true);
        EventManager.TriggerEvent(new PopupShowEvent<TetherController>(
            PopupTemplateType.LocationPopup, id: TetherLocationView.PopupId, closeCallback: () => tether.SetReticleVisibility(false),
            closeOnModalTap: false, showModal: false, popupData: new PopupData<TetherController>(tether), playAnimationOnClose: tether.IsTetherComplete));

        var hasTether = tether.Item is not null;
        AnalyticsService.Current.TrackOpenPoi(
            hasTether, tether.IsInRange, tether.PlayableLocation?.name ?? "", (tether.PlayableLocation?.s2id ?? 0).ToString(CultureInfo.InvariantCulture),
            tether.State.ToString(), "map", hasTether ? tether.TetherType.ToString() : "", tether.TetherID ?? "",
            tether.Item?.GetRewardsCandidatesString() ?? " ", hasTether ? (int)tether.RemainingTime.TotalSeconds : 0);
    }

    private void CloseViews()
    {
        foreach (var tether in allTethers.Keys)
            tether.CloseView();
    }

    private List<TetherItemData> GetAvailableTetherItems(TetherType type) =>
        [.. (tetherState?.TetherItemInventory ?? []).Where(item => item.IsAvailable && item.TetherItemModel?.TetherItemType == type)];

    private void ShowTetherListPopup()
    {
        List<TetherController> active = [.. allTethers.Where(static tether => tether.Value).Select(static tether => tether.Key)];
        EventManager.TriggerEvent(new PopupShowEvent<TetherListData>(
            PopupTemplateType.TetherListPopup, "Tether list", TetherListPopup.PopupId, "All the active lighthouses",
            successCallback: static () => EventManager.TriggerEvent(new PopupCloseEvent("")), closeOnModalTap: false,
            popupData: new PopupData<TetherListData>(new TetherListData(active, tetherState?.TetherItemInventory ?? []))));
    }

    private void OnPoiMapShown(PoiMapShownEvent e)
    {
        foreach (var tether in allTethers.Keys)
            tether.ShowOnMap();
        if (e.IsStartingGameMode)
            return;
        var (near, far) = (NamesOf(isInRange: true), NamesOf(isInRange: false));
        AnalyticsService.Current.TrackOpenPoiMap(
            Count(TetherProgressionState.IN_PROGRESS), Count(TetherProgressionState.COMPLETED), Count(TetherProgressionState.READY),
            near.Count, far.Count, Join(near), Join(far));

        int Count(TetherProgressionState state) => allTethers.Keys.Count(tether => tether.State == state);

        List<string> NamesOf(bool isInRange) =>
            [.. allTethers.Keys.Where(tether => tether.IsInRange == isInRange).Select(static tether => tether.PlayableLocation?.name ?? "")];

        static string Join(List<string> names) => names.Count > 0 ? string.Join(",", names) : " ";
    }
}
