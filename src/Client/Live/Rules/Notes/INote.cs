namespace Velmo;

/// <summary>A note as those see it who draw and count it.</summary>
public interface INote
{
    MusicScoreInfo MusicScoreInfo { get; }

    /// <summary>Seconds after its time: negative while it is still coming. Once judged, how late the hand was.</summary>
    float OffsetJudgeTime { get; }

    /// <summary>The lanes of the chart, which a hold leaves on its way.</summary>
    int DefaultLeftLane { get; }

    int DefaultRightLane { get; }

    int LaneStart { get; }

    int LaneEnd { get; }

    /// <summary>The same between lanes.</summary>
    float LaneStartF { get; }

    float LaneEndF { get; }

    /// <summary>0 where it comes into view, 1 at its time.</summary>
    float Progress { get; }

    NoteState State { get; }

    NoteResult Result { get; }

    NoteCategory Category { get; }

    NoteType Type { get; }

    NoteDirection Direction { get; }

    /// <summary>The curve from here to the next point of the hold.</summary>
    NoteLineType LineType { get; }

    /// <summary>The hold that this note ends.</summary>
    INote? ParentNote { get; }

    /// <summary>The end of this hold.</summary>
    INote? ChildNote { get; }

    /// <summary>Another one to be played at the same time.</summary>
    INote? PairNote { get; }

    bool HasJudgment { get; }

    bool IsFever { get; }

    /// <summary>A point of a hold that lies wherever the curve passes.</summary>
    bool IsSkip { get; }

    /// <summary>Counts through the chart.</summary>
    int Id { get; }

    /// <summary>What is drawn with it: itself, and for a hold its visible and hidden points and its end.</summary>
    IReadOnlyList<INote> ViewNoteList { get; }
}
