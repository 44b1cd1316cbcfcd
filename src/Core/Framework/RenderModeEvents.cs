namespace Trelvane.Core.Events;

/// <summary>Why another <see cref="RenderMode"/> is asked for.</summary>
public enum RenderModeChangeSource
{
    UNDEFINED = 0,
    BUTTON = 1,

    /// <summary>The phone was raised to the sky, or lowered again.</summary>
    GYRO = 2,
}

public sealed class ChangeRenderModeEvent(RenderMode renderMode, RenderModeChangeSource changeSource) : CatalogueEvent
{
    public RenderMode RenderMode { get; } = renderMode;
    public RenderModeChangeSource ChangeSource { get; } = changeSource;
}

/// <summary>Asks whoever follows the view to change to this one.</summary>
public sealed class RequestRenderModeChangeEvent(RenderMode requestedMode, RenderModeChangeSource changeSource) : CatalogueEvent
{
    public RenderMode RequestedMode { get; } = requestedMode;
    public RenderModeChangeSource ChangeSource { get; } = changeSource;
}
