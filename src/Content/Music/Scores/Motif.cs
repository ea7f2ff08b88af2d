namespace Velmo.Content.Music;

/// <summary>The moves of a first phrase in steps of the scale, as later phrases remember them.</summary>
internal sealed class Motif(IReadOnlyList<int> moves)
{
    /// <summary>The move that leads to a note of a later phrase, or none where it is free.</summary>
    public int? MoveTo(int note, PhraseTurn turn)
    {
        int place = note - 1;
        if (place < 0 || place >= moves.Count) return null;
        return turn switch
        {
            PhraseTurn.UpsideDown => -moves[place],
            PhraseTurn.Backwards => -moves[^note],
            PhraseTurn.CutShort => place < moves.Count / 2 ? moves[place] : null,
            PhraseTurn.Widened => moves[place] + Math.Sign(moves[place]),
            _ => moves[place],
        };
    }
}
