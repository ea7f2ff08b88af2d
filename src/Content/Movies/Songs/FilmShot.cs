using Velmo.Content.Concerts;

namespace Velmo.Content.Movies;

/// <summary>What is seen from one cut to the next. Times are numbers of pictures.</summary>
/// <param name="Leader">Whose place it is.</param>
/// <param name="Singers">Who stands before the place, at most one on each side: the first one leads.</param>
internal sealed record FilmShot(Passage Passage, int Start, int End, int Number, int Leader, int[] Singers)
{
    /// <summary>Pixels by which the place moves from one picture to the next. Whole ones cost a movie nothing.</summary>
    public int Speed => (Number % 2 == 0 ? 1 : -1) * (Passage.IsChorus ? 2 : 1);

    /// <summary>How many pixels of the place pass by.</summary>
    public int Way => (End - Start) * Math.Abs(Speed);

    /// <summary>In choruses everybody is seen as after their training: one chorus, one picture.</summary>
    public bool IsTrained => Passage.Kind is PassageKind.Chorus or PassageKind.Last or PassageKind.Hush or PassageKind.End;
}
