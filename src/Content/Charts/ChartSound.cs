using Velmo.Content.Music;
using Velmo.SUS;

namespace Velmo.Content.Charts;

/// <summary>A song with the sounds of a player who hits every note of a chart.</summary>
internal static class ChartSound
{
    /// <summary>The song steps back, so that the hits are easy to follow.</summary>
    private const float SongLevel = 0.6f, HitLevel = 0.5f;

    public static StereoSound Mix(StereoSound song, Score score, string text)
    {
        var mix = new StereoSound(song.Length);
        mix.Add(song, SongLevel);
        Chart chart = ChartReader.Read(text);
        foreach (ChartNote note in chart.Join(ChartCheck.TicksPerBar))
        {
            Add(note.Start, NameOf(note.Start));
            foreach (NoteInfo point in note.Points.Where(point => point.Category == NoteCategory.Connection)) Add(point, "se_live_connect");
            if (note.End is not null) Add(note.End, NameOf(note.End));
        }

        return mix;

        void Add(NoteInfo point, string sound)
        {
            double time = chart.TimeOf(point) + score.Page.LeadIn;
            mix.Add(HitSounds.All[sound]().Samples, StereoSound.FrameAt(time), HitLevel, HitLevel);
        }
    }

    private static string NameOf(NoteInfo note) => (note.Category, note.Type) switch
    {
        (NoteCategory.Flick, NoteType.Critical) => "se_live_flick_critical",
        (NoteCategory.Flick, _) => "se_live_flick",
        (_, NoteType.Critical) => "se_live_critical",
        _ => "se_live_perfect",
    };
}
