namespace Trelvane.Maps;

/// <summary>Offers a list of places, and fields for any latitude and longitude.</summary>
public sealed class LocationSpooferView : View
{
    private readonly LocationSpooferController controller = new();
    private GeoCoordinate? cachedMapPos;

    public required Label CurrentPosText { get; init; }

    public required DropDown SelectionDropdown { get; init; }

    public required TextField LatInputField { get; init; }

    public required TextField LongInputField { get; init; }

    public required Button JumpButton { get; init; }

    /// <summary>Jumps at once.</summary>
    public void Initialise(TrelvaneMapManager mapManager, LocationSpooferModel model)
    {
        Offer(mapManager, model);
        SelectionDropdown.Changed += controller.SelectLocation;
        JumpButton.Clicked.Add(controller.JumpToLocation);
    }

    /// <summary>Keeps the choice for when the map opens.</summary>
    public void InitializeWithoutMapManager(LocationSpooferModel model)
    {
        Offer(null, model);
        SelectionDropdown.Changed += index =>
        {
            controller.SelectLocation(index);
            controller.StoreSelectedLocation(manualInput: false);
        };
        LatInputField.Changed += _ => controller.StoreSelectedLocation(manualInput: true);
        LongInputField.Changed += _ => controller.StoreSelectedLocation(manualInput: true);
        JumpButton.Owner.Active = false;
    }

    public void CancelStoredSelection() => controller.CancelStoredSelection();

    protected override void OnUpdate()
    {
        if (controller.Map is not { } map || map.Center == cachedMapPos)
            return;
        cachedMapPos = map.Center;
        CurrentPosText.Text = $"Cur Pos: {map.Center.ToMapText()}";
    }

    private void Offer(TrelvaneMapManager? mapManager, LocationSpooferModel model)
    {
        controller.Initialize(mapManager, model);
        controller.BindView(this);
        SelectionDropdown.Options.Clear();
        SelectionDropdown.Options.AddRange(["Custom", .. model.Locations.Select(static place => place.Name)]);
        SelectionDropdown.SetQuietly(0);
    }
}
