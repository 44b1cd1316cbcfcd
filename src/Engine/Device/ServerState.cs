namespace Nimbara.Engine;

/// <summary>How the servers behave that the phone reaches over the network.</summary>
public enum ServerState
{
    Answering,

    /// <summary>Each answer takes seconds.</summary>
    Slow,
    Failing,
}
