namespace Velmo.Content.Music;

/// <summary>The four parts in which a song can be heard alone.</summary>
public enum StemKind
{
    Voice,
    Melody,
    Bass,
    Drums,
}
