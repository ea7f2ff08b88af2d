namespace Velmo.Content.Music;

/// <summary>How a phrase takes up the first one of its verse.</summary>
public enum PhraseTurn
{
    /// <summary>The same moves from another note.</summary>
    Again,

    /// <summary>What rose falls.</summary>
    UpsideDown,

    /// <summary>From its last note to its first.</summary>
    Backwards,

    /// <summary>It begins alike and goes elsewhere.</summary>
    CutShort,

    /// <summary>Each move goes a step further.</summary>
    Widened,
}
