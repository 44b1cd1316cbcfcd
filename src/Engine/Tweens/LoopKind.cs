namespace Nimbara.Engine;

public enum LoopKind
{
    /// <summary>Each pass begins where the first one began.</summary>
    Restart,
    /// <summary>Every second pass runs back.</summary>
    Yoyo,
    /// <summary>Each pass goes on from where the last one ended.</summary>
    Onward,
}
