/*
 * Checks the evening pages: those in EveningBook must have no faults and fill the half hour, and
 * small pages with one fault must report it. Evening collects its faults in a list rather than
 * throwing, so the tests read Faults and compare line and text.
 */
using Velmo.Content.Evenings;

namespace Velmo.Content.Tests;

public sealed class EveningPagesTests
{
    private const string Head = "A Night\nevery 30 min from 0:00; jewel x1\n\n";

    [Fact]
    public void Nothing_is_wrong_on_any_page_and_one_concert_is_always_near()
    {
        string[] faults = [.. EveningBook.All.SelectMany(static evening => evening.Faults.Select(fault => $"{evening.File}:{fault.Line}: {fault.Text}"))];
        Assert.True(faults.Length == 0, string.Join('\n', faults));

        (double Start, double End)[] times = [.. EveningBook.All.Select(static it => (it.Page.First * 60.0, it.Page.First * 60 + it.Length)).OrderBy(static it => it.Item1)];
        for (int i = 0; i < times.Length; i++)
        {
            // After the last evening comes the first again, 30 minutes later. If the last ends at
            // 1700 seconds and the first starts at 0, the gap is 100.
            double next = i + 1 < times.Length ? times[i + 1].Start : times[0].Start + 30 * 60;
            // A gap below 0 would mean two evenings at once; 240 allows a wait of four minutes.
            Assert.InRange(next - times[i].End, 0, 240);
        }
    }

    [Theory]
    [InlineData("talk  Sanna left\nTuli   Hello.", 5, "Tuli speaks, but is not there")]
    [InlineData("talk  Sanna left\nNobody  Hello.", 5, "nobody is called \"Nobody\"")]
    [InlineData("talk  Sanna left\nSanna  ...", 5, "nobody would hear this line: it has no syllables")]
    [InlineData("talk  Sanna left\n    crowd flies\nSanna  Hi.", 5, "a crowd cannot do \"crowd flies\"")]
    [InlineData("talk  Sanna, Tuli, Bram, Wren, Ivo, Maren, Noor\nSanna  Hi.", 4, "7 people stand there; 6 can")]
    [InlineData("talk  moon; Sanna left\nSanna  Hi.", 4, "\"moon\" is no stage")]
    [InlineData("song  nothing", 4, "there is no song \"nothing\"")]
    [InlineData("song  antenna_bouquet\n    verse: rain", 5, "\"rain\" is nothing that a hall can do")]
    public void Each_fault_is_named_with_its_line(string part, int line, string text) =>
        Assert.Contains(new Evening("test", Head + part).Faults, fault => fault.Line == line && fault.Text.StartsWith(text, StringComparison.Ordinal));
}
