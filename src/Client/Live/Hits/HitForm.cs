namespace Velmo;

/// <summary>What a light of a hit looks like. The shader "Velmo/Hit" knows each by its number.</summary>
public enum HitForm
{
    /// <summary>Light on the judgement line, in which the string swings.</summary>
    Glow = 0,

    /// <summary>Strings with note heads that fly up.</summary>
    Strings = 1,

    /// <summary>The same among sparks.</summary>
    Sparkling = 2,

    /// <summary>A blade that cuts the air where a flick goes.</summary>
    Slash = 3,

    /// <summary>A rim that leaves a held note on all sides.</summary>
    Wave = 4,
}
