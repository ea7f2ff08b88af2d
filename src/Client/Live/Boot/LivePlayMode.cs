namespace Velmo;

/// <summary>What kind of live is played.</summary>
public enum LivePlayMode
{
    Free = 0,
    Multi = 1,
    Tutorial = 2,
    Challenge = 3,
    MusicVideo = 4,
}
