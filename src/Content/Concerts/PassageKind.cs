namespace Velmo.Content.Concerts;

/// <summary>What pages call the parts of a show. The last chorus may begin with a hush, which has a show of its own.</summary>
public enum PassageKind
{
    Intro,
    Verse,
    Build,
    Chorus,
    Break,
    Contrast,
    Hush,
    Last,
    End,
}
