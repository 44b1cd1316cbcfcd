namespace Trelvane.SkyOcclusion;

public enum CalibrationState
{
    NotCalibrated = 0,

    /// <summary>The player is to tap on the sky.</summary>
    WaitingForInput = 1,

    /// <summary>Sky was seen, but not often enough yet; or the player says whether it is the sky.</summary>
    ConfirmCalibration = 2,
    Calibrated = 3,
}
