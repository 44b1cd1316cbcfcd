namespace Nimbara.Engine;

public enum LocationStatus
{
    Stopped,
    Starting,
    Running,
    Failed,
}
