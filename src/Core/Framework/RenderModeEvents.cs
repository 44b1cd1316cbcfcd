namespace Trelvane.Core.Events;

/// <summary>Why a change of the <see cref="RenderMode"/> is requested.</summary>
public enum RenderModeChangeSource
{
    UNDEFINED = 0,
    BUTTON = 1,

    /// <summary>The player raised the phone to the sky or lowered it.</summary>
    GYRO = 2,
}

public sealed class ChangeRenderModeEvent(RenderMode renderMode, RenderModeChangeSource changeSource) : CatalogueEvent
{
    public RenderMode RenderMode { get; } = renderMode;
    public RenderModeChangeSource ChangeSource { get; } = changeSource;
}

/// <summary>Requests a change of the render mode.</summary>
public sealed class RequestRenderModeChangeEvent(RenderMode requestedMode, RenderModeChangeSource changeSource) : CatalogueEvent
{
    public RenderMode RequestedMode { get; } = requestedMode;
    public RenderModeChangeSource ChangeSource { get; } = changeSource;
}
