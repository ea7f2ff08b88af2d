namespace Velmo;

/// <summary>A chart ready to be played.</summary>
public sealed class MusicScore(TempoMap tempo, NoteBase[] notes, EventBase[] events)
{
    /// <summary>Where the live or show that plays now has come to.</summary>
    public static MusicScoreInfo CurrentFrameInfo { get; private set; }

    public TempoMap Tempo => tempo;

    /// <summary>In the order of their times. What belongs to a hold is found in it.</summary>
    public NoteBase[] NoteArray => notes;

    public EventBase[] EventArray => events;

    public void Update(float time) => CurrentFrameInfo = tempo.GetMusicScoreInfoFromTime(time);
}
