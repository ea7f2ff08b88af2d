/*
 * Divides a song into the shots that SongFilm draws. Each passage is cut into equal groups of
 * bars, the cuts are moved by Singing's phrases, and each shot then gets its leader and singers.
 * Every shot ends where the next starts, so no picture is left without one.
 */
using Velmo.Content.Concerts;
using Velmo.Content.Music;

namespace Velmo.Content.Movies;

/// <summary>Finds by rule where a song's movie cuts, and to whom: to whoever sings, when a phrase begins.</summary>
internal static class FilmCuts
{
    /// <summary>Seconds that a picture needs to be looked at.</summary>
    private const double Shortest = 4.5;

    public static IReadOnlyList<FilmShot> Of(Score score)
    {
        IReadOnlyList<Passage> passages = Passage.Of(score);
        int[] cast = Cast.Of(score.Page, 0);
        var singing = new Singing(score, cast.Length);
        var starts = new List<(Passage Passage, double Time)>();
        foreach (Passage passage in passages)
        {
            double bar = passage.Length / Math.Max(1, passage.Bars);
            // Doubled until a shot is long enough: bars of one second give 8, as 4 would last only
            // 4 seconds.
            int bars = 4;
            while (bars * bar < Shortest) bars *= 2;
            for (int first = 0; first < passage.Bars; first += bars)
            {
                double time = score.TimeOfBar(passage.FirstBar + first);
                // A short rest stays with the shot before it, but a passage's first cut is always
                // kept.
                bool isShort = first > 0 && (passage.Bars - first) * bar < Shortest;
                // The first shot starts at 0, since SongFilm needs one for its first picture.
                if (!isShort) starts.Add((passage, starts.Count == 0 ? 0 : singing.PhraseAt(time, passage.Beat)));
            }
        }

        // Cut off just as SongFilm counts its pictures.
        int end = (int)(score.Length * SongFilm.Rate);
        return [.. starts.Select((start, i) =>
        {
            int leader = singing.LeaderAt(start.Time + 0.1) % cast.Length;
            return new FilmShot(
                start.Passage, FrameAt(start.Time), i + 1 < starts.Count ? FrameAt(starts[i + 1].Time) : end, i, cast[leader], SingersOf(start.Passage, leader, i));
        })];

        int[] SingersOf(Passage passage, int leader, int number) => passage.Kind switch
        {
            PassageKind.Intro or PassageKind.End => [],
            _ when cast.Length == 1 => cast,
            PassageKind.Verse or PassageKind.Hush => [cast[leader]],
            // Everybody comes beside the lead once.
            _ => [cast[leader], cast[(leader + 1 + (number % (cast.Length - 1))) % cast.Length]],
        };
    }

    public static int FrameAt(double time) => (int)Math.Round(time * SongFilm.Rate);
}
