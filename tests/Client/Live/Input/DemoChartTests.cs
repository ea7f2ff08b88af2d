/*
 * Composes each song that SongReader yields, writes one chart for every entry of ChartLimits.All
 * and runs it as a live. One test lets AutoPlayer play the chart and expects nothing but the best
 * judgement; the other gives no input and weighs what a missed hold costs.
 */
using Velmo.Content;
using Velmo.Content.Charts;
using Velmo.Content.Music;

namespace Velmo.Client.Tests;

/// <summary>The charts that come with the game.</summary>
public sealed class DemoChartTests : PlayTest
{
    public static TheoryData<string> Songs => [.. SongReader.ReadAll().Select(page => page.Name)];

    /// <summary>Each of the five on another screen.</summary>
    [Theory]
    [MemberData(nameof(Songs))]
    public void Every_note_of_every_chart_can_be_played_to_the_point(string song)
    {
        Score music = Composer.Compose(SongReader.ReadAll().First(page => page.Name == song));
        // Read by the position of the limits in ChartLimits.All, so the third chart runs at 30
        // frames a second, and a sixth entry there would run past the end.
        int[] rates = [60, 144, 30, 60, 144];
        foreach ((int i, ChartLimits limits) in ChartLimits.All.Index())
        {
            string chart = ChartWriter.Write(music, limits, ChartWriter.Quiet);
            StartWhole(chart);
            using var player = new AutoPlayer(new SUS.Converter(Data).Convert(chart), () => ChartTime);
            Play(Notes.Max(note => note.NoteList[^1].Time) + 1, _ => 1.0 / rates[i]);
            // The name stands on both sides only so that a failed comparison tells which
            // difficulty it was.
            Assert.Equal((limits.Name, LiveResult.AllParfect, View.Score.totalComboCount), (limits.Name, Logic.Result, View.Score.justPerfectCount));
        }
    }

    [Theory]
    [MemberData(nameof(Songs))]
    public void A_lost_hold_takes_a_tenth_of_the_life_at_most(string song)
    {
        MasterIngameNotes[] rows = TableReader.ReadHelper<MasterIngameNotes>("ingameNotes", EmbeddedText.Read("tables/ingameNotes.txt"));
        var prices = new ScoreFactors(new CachedMaserDataAll { ingameNotes = rows.ToDictionary(row => row.id) });
        Score music = Composer.Compose(SongReader.ReadAll().First(page => page.Name == song));
        foreach (ChartLimits limits in ChartLimits.All)
        {
            StartWhole(ChartWriter.Write(music, limits, ChartWriter.Quiet));
            for (float time = 0; Notes[^1].State != NoteState.Done; time += 0.05f) Logic.OnUpdate(time);
            // The lower bound of 1 proves that misses cost something at all; a chart without holds
            // fails too, as Max throws on an empty sequence.
            Assert.InRange(Notes.OfType<LongNote>().Max(hold => hold.NoteList.Sum(prices.DamageOf)), 1, Data.life / 10);
        }
    }
}
