namespace Velmo.Content.Concerts;

/// <summary>What a song's movie is about.</summary>
internal enum SongMovie
{
    /// <summary>Those who sing it, and their places.</summary>
    Singers,

    /// <summary>Its tune and its words, written into the air.</summary>
    Tune,
}
