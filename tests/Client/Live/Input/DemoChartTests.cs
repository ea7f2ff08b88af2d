using Velmo.Content.Charts;
using Velmo.Content.Music;

namespace Velmo.Tests.Live.Input;

/// <summary>The charts that come with the game.</summary>
public sealed class DemoChartTests : PlayTest
{
    public static TheoryData<string> Songs => [.. SongReader.ReadAll().Select(page => page.Name)];

    [Theory]
    [MemberData(nameof(Songs))]
    public void Each_note_of_the_hardest_chart_can_be_played_to_the_point(string song)
    {
        Score music = Composer.Compose(SongReader.ReadAll().First(page => page.Name == song));
        string chart = ChartWriter.Write(music, ChartLimits.All[^1], ChartWriter.Quiet);
        StartWhole(chart);
        using var player = new AutoPlayer(new SUS.Converter(Data).Convert(chart), () => ChartTime);
        Play(Notes.Max(note => note.NoteList[^1].Time) + 1, _ => 1 / 30.0);
        Assert.Equal((LiveResult.AllParfect, View.Score.totalComboCount), (Logic.Result, View.Score.justPerfectCount));
    }
}
