namespace Trelvane.SkyOcclusion;

/// <summary>The search for the sky has ended.</summary>
public sealed class OnCalibrationResultsEvent(bool isSuccessful) : CatalogueEvent
{
    public bool IsSuccessful { get; } = isSuccessful;
}

/// <summary>The search for the sky starts again.</summary>
public sealed class OnCalibrationRetryEvent : CatalogueEvent;
