namespace Nimbara.Engine;

public enum LogLevel
{
    Information,
    Warning,
    Error,
    Exception,
}
