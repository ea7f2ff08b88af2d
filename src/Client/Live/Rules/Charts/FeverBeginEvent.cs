namespace Velmo;

/// <summary>From here on notes charge the fever.</summary>
public sealed class FeverBeginEvent(in MusicScoreInfo musicScoreInfo, int feverNoteCount) : EventBase(musicScoreInfo)
{
    /// <summary>The notes that charge it.</summary>
    public int FeverNoteCount => feverNoteCount;
}
