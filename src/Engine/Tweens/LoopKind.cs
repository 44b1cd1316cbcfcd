namespace Nimbara.Engine;

public enum LoopKind
{
    /// <summary>Each pass starts from the same values.</summary>
    Restart,
    /// <summary>Every second pass runs backwards.</summary>
    Yoyo,
    /// <summary>Each pass continues from where the last one ended.</summary>
    Onward,
}
