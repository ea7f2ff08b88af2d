/*
 * Writes the charts of each song for each difficulty and checks them against the music and against
 * each other. A chart must have no faults, its notes must fall on sounds of the score, and each
 * difficulty must ask for more than the one before. The loop carries the figures of the previous
 * difficulty along, so it depends on ChartLimits.All running from easy to hard. For the easiest
 * chart the damage of missed notes is added up as well.
 */
using Velmo.Content.Charts;
using Velmo.Content.Music;
using Velmo.SUS;

namespace Velmo.Content.Tests;

public sealed class ChartWriterTests
{
    /// <summary>
    /// Seconds by which a note may miss the sound it belongs to.
    /// </summary>
    private const double Belonging = 0.005;

    /// <summary>Five notes of one lane within so many seconds are work, not music.</summary>
    private const double Hammering = 1;

    /// <summary>
    /// The damage of a miss comes from the master tables themselves, so a change there is tested
    /// here too. They are written once for all songs.
    /// </summary>
    private static readonly Lazy<Dictionary<string, int>> Damages = new(() =>
        MasterTables.Write(new Shelf(), new Faults()).ingameNotes!.ToDictionary(row => row.ingameNoteType!, row => row.damageMiss));

    /// <summary>
    /// Each song comes with the usual quiet time, and the first one again with that of the
    /// tutorial.
    /// </summary>
    public static TheoryData<string, double> Songs =>
        [.. SongReader.ReadAll().Select(page => (page.Name, ChartWriter.Quiet)), (SongReader.ReadAll()[0].Name, ChartWriter.TutorialQuiet)];

    [Theory]
    [MemberData(nameof(Songs))]
    public void Charts_play_their_song_and_obey_their_rules(string song, double quiet)
    {
        Score score = Composer.Compose(SongReader.ReadAll().Single(page => page.Name == song));
        double[] heard =
        [
            .. score.Voice.Select(sung => sung.Note.Time), .. score.Lead.Concat(score.Bass)
                .Concat(score.Band.SelectMany(part => part.Notes)).Select(note => note.Time),
            .. score.Drums.Select(hit => hit.Time),
        ];
        int fewer = 0, calmer = 0;
        // Starts at the full width of the field, so the first difficulty passes with notes that
        // are narrower on average.
        double wider = LanePlanner.Lanes;
        foreach (ChartLimits limits in ChartLimits.All)
        {
            string text = ChartWriter.Write(score, limits, quiet);
            Assert.Empty(ChartCheck.Faults(text, limits));
            // The tutorial leaves out more of the song, so the report and the ratios between
            // difficulties are not asked of it.
            if (quiet == ChartWriter.Quiet)
            {
                ChartReport report = ChartReport.Of(score, text);
                Assert.Empty(report.Faults());
                Assert.True(report.Kept >= 0.85 * report.Returning, $"{limits.Name} keeps {report.Kept} of {report.Returning} bars that are sung again");
            }

            Chart chart = ChartReader.Read(text);
            List<ChartNote> notes = chart.Join(ChartCheck.TicksPerBar);
            // The chart counts from its own beginning. The lead-in moves its times onto the clock
            // of the score, on which sounds and sections are given.
            double[] times = [.. notes.Select(note => chart.TimeOf(note.Start) + score.Page.LeadIn)];
            Assert.All(times, time => Assert.Contains(heard, sound => Math.Abs(sound - time) <= Belonging));
            Assert.InRange(times[0], quiet - 0.001, quiet + 8);
            // The end of a hold counts, not its start. Between 3 and 7 s must remain after the
            // last note.
            Assert.InRange(score.Length - notes.Max(note => chart.TimeOf(note.End ?? note.Start) + score.Page.LeadIn), 3, 7);
            Assert.True(notes.Count > fewer, $"{limits.Name} has no more notes than the one before");
            // After 200 notes the next difficulty needs 250 to 330. The easiest has nothing to be
            // compared with.
            if (fewer > 0 && quiet == ChartWriter.Quiet) Assert.InRange((double)notes.Count / fewer, 1.25, 1.65);
            fewer = notes.Count;
            if (limits.Difficulty == MusicDifficulty.easy) AssertNobodyLoses(notes, times);
            // Notes at the same time count as one moment, so master cannot pass by pressing more
            // at once. It needs a fifth more moments than expert: 600 after 500.
            int moments = times.Distinct().Count();
            if (limits.Difficulty == MusicDifficulty.master && quiet == ChartWriter.Quiet)
                Assert.True(5 * moments >= 6 * calmer, $"{moments} moments are hardly more than the {calmer} of expert");
            calmer = moments;
            double width = notes.Average(note => note.Start.Width);
            Assert.True(width < wider, $"{limits.Name} has wider notes than the one before");
            wider = width;
            // Each note is paired with the fourth one after it in the same lane, so a pair spans
            // five notes. Times of 0, 0.2, 0.4, 0.6 and 0.9 s would fail.
            Assert.All(notes.Zip(times).GroupBy(it => it.First.Start.Lane, it => it.Second), lane => Assert.DoesNotContain(
                lane.Zip(lane.Skip(4)), it => it.Second - it.First < Hammering));
            // Every Signature.Bars bars of a chorus, the last note before the bar line must be a
            // flick. The bar is compared along with it so that a failure tells where.
            foreach (int end in score.Sections.Where(section => section.IsChorus && section.Time > quiet)
                .SelectMany(section => Enumerable.Range(1, section.Bars / Signature.Bars).Select(i => section.FirstBar + (i * Signature.Bars))))
                Assert.Equal((end, NoteCategory.Flick), (end, notes.Last(note => note.Start.Bar < end).Start.Category));
            double verse = PaceOf(section => section.Kind == SectionKind.Verse), chorus = PaceOf(section => section.IsChorus);
            if (limits.IsRich) Assert.True(verse < chorus, $"{limits.Name} asks for as much in its verse as in its chorus");

            // Of a section that begins in the quiet time, just the part after it counts as its
            // length. If no section is left, the pace is 0.
            double PaceOf(Func<Section, bool> isMeant) => score.Sections.Where(section => isMeant(section) && section.EndTime > quiet)
                .Select(section => times.Count(time => time >= section.Time && time < section.EndTime) / (section.EndTime - Math.Max(section.Time, quiet))).DefaultIfEmpty().Average();
        }
    }

    /// <summary>Somebody new catches two notes of three, or watches for half a minute what the others do.</summary>
    private static void AssertNobodyLoses(List<ChartNote> notes, double[] times)
    {
        const int Life = 1000;
        // A third of the damage of all notes stands for missing one of three. A sum of 2,999 gives
        // 999 and passes.
        Assert.True(notes.Sum(CostOf) / 3 < Life, "who misses one note of three loses");
        Assert.True(notes.Zip(times).Where(it => it.Second < times[0] + 30).Sum(it => CostOf(it.First)) < Life, "who touches nothing is out within half a minute");

        // A hold costs its two ends as "long" and the judgements between them as
        // "long_combo_auto": with a JudgedCount of 5, two and three. A flick is asked for first,
        // so a note that starts as one costs just that.
        static int CostOf(ChartNote note) => note.Start.Category == NoteCategory.Flick ? Damages.Value["flick"]
            : note.End is null ? Damages.Value["normal"]
            : (2 * Damages.Value["long"]) + ((note.JudgedCount - 2) * Damages.Value["long_combo_auto"]);
    }
}
