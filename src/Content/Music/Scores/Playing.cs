namespace Velmo.Content.Music;

/// <summary>How an instrument plays a chord.</summary>
public enum Playing
{
    /// <summary>All notes at once.</summary>
    Together,

    /// <summary>One string after the other, down on the beat and up after it.</summary>
    Strum,

    /// <summary>One note at a time.</summary>
    Broken,

    /// <summary>Root, fifth and octave: what a distorted guitar can bear.</summary>
    Power,
}
