namespace Velmo.SUS;

/// <summary>A point of a chart: everything that its lines say about one place and one left lane.</summary>
public sealed class NoteInfo
{
    /// <summary>In place of a long number: the point belongs to no hold.</summary>
    public const int NoLong = -1;

    public NoteInfo(
        int bar, int rhythm, int beat, float barProgress, int lane, int width,
        NoteCategory category, NoteType type, NoteDirection direction,
        NoteLineType lineType, int longNo)
    {
        Bar = bar;
        Rhythm = rhythm;
        Beat = beat;
        BarProgress = barProgress;
        Lane = lane;
        Width = width;
        Category = category;
        Type = type;
        Direction = direction;
        LineType = lineType;
        LongNo = longNo;
        IsSkip = category == NoteCategory.Skip;
    }

    public int Bar { get; }

    public int Rhythm { get; }

    public int Beat { get; }

    public float BarProgress { get; }

    /// <summary>The left one.</summary>
    public int Lane { get; }

    public int Width { get; }

    public NoteCategory Category { get; private set; }

    public NoteType Type { get; private set; }

    public NoteDirection Direction { get; private set; }

    public NoteLineType LineType { get; private set; }

    public int LongNo { get; private set; }

    /// <summary>The point lies wherever the hold's curve passes.</summary>
    public bool IsSkip { get; }

    /// <summary>Takes over what another mark on the same spot says: a tap and a flick mark make a flick.</summary>
    public void Update(NoteCategory category, NoteType type, NoteDirection direction, NoteLineType lineType, int longNo)
    {
        if (category != NoteCategory.Normal) Category = category;
        if (type != NoteType.Default) Type = type;
        if (direction != NoteDirection.Default) Direction = direction;
        if (lineType != NoteLineType.Linear) LineType = lineType;
        if (longNo != NoLong) LongNo = longNo;
    }
}
