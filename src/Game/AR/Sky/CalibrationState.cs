namespace Trelvane.SkyOcclusion;

public enum CalibrationState
{
    NotCalibrated = 0,

    /// <summary>Waiting for the player to tap on the sky.</summary>
    WaitingForInput = 1,

    /// <summary>The sky was seen, but not often enough yet; or the player is asked to confirm it.</summary>
    ConfirmCalibration = 2,
    Calibrated = 3,
}
