namespace Velmo.Engine;

public enum LoopKind
{
    /// <summary>Each loop begins at the start value again.</summary>
    Restart,

    /// <summary>Each loop runs the way of the last one back.</summary>
    ToAndFro,
}
