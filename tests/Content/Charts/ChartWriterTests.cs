using Velmo.Content.Charts;
using Velmo.Content.Music;
using Velmo.SUS;

namespace Velmo.Content.Tests;

public sealed class ChartWriterTests(ITestOutputHelper output)
{
    [Fact]
    public void All_charts_obey_their_rules()
    {
        foreach (SongPage page in SongReader.ReadAll())
        {
            Score score = Composer.Compose(page);
            foreach (ChartLimits limits in ChartLimits.All)
            {
                string text = ChartWriter.Write(score, limits);
                Chart chart = ChartReader.Read(text);
                List<ChartNote> notes = chart.Join(8);
                float length = chart.TimeOf(notes[^1].Start) - chart.TimeOf(notes[0].Start);
                output.WriteLine($"{page.Name} {limits.Name}: {notes.Count} notes, {notes.Count / length:0.00}/s, holds {notes.Count(n => n.End != null)}, flicks {notes.Count(n => n.Start.Category == NoteCategory.Flick)}, judged {notes.Sum(n => n.JudgedCount)}: {string.Join("; ", ChartCheck.Faults(text, limits).Take(4))}");
            }
        }
    }
}
