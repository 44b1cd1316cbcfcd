namespace Trelvane.SkyOcclusion;

/// <summary>The camera looked for the sky long enough to tell whether there is any.</summary>
public sealed class OnCalibrationResultsEvent(bool isSuccessful) : CatalogueEvent
{
    public bool IsSuccessful { get; } = isSuccessful;
}

/// <summary>The search for the sky begins anew.</summary>
public sealed class OnCalibrationRetryEvent : CatalogueEvent;
