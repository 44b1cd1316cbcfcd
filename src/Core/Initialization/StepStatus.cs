namespace Trelvane.Initialization;

public enum StepStatus
{
    READY = 0,
    ACTIVE = 1,
    FAILED = 2,
    COMPLETE = 3,
}
