namespace Nimbara.Engine;

/// <summary>How the simulated servers behave.</summary>
public enum ServerState
{
    Answering,

    /// <summary>Each answer takes seconds.</summary>
    Slow,
    Failing,
}
