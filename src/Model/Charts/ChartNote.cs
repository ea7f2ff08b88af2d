namespace Velmo.SUS;

/// <summary>A note that stands for itself: a tap, a flick, or a hold with its points, ticks and end.</summary>
public sealed class ChartNote(NoteInfo start)
{
    public NoteInfo Start => start;

    /// <summary>What a hold passes on its way.</summary>
    public List<NoteInfo> Points { get; } = [];

    /// <summary>None when the note is no hold, or when the chart forgets to end it.</summary>
    public NoteInfo? End { get; internal set; }

    public IReadOnlyList<MusicScoreInfo> Ticks { get; internal set; } = [];

    /// <summary>How many judgements the note gives. An end that begins another hold counts there.</summary>
    public int JudgedCount =>
        1 + Ticks.Count + Points.Count(point => point.Category == NoteCategory.Connection) + (EndsAlone ? 1 : 0);

    private bool EndsAlone => End is { Category: not NoteCategory.Long };
}
