namespace Velmo.Client.Tests;

public sealed class AutoPlayerTests : PlayTest
{
    /// <summary>Taps, flicks to all sides, pairs, and holds that wander, with both kinds of ends.</summary>
    private const string Chart = """
        #00112:13111111
        #00118:0011
        #00158:0041
        #0011c:11001100
        #0015c:31001100
        #002320:12000022
        #002350:00003200
        #00252:21000000
        #002381:12000022
        #00258:00000011
        #0031a:21212121
        """;

    /// <summary>A rate of 0 is as uneven as can be.</summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(30, true)]
    [InlineData(60, true)]
    [InlineData(144, true)]
    [InlineData(30, false)]
    [InlineData(60, false)]
    [InlineData(144, false)]
    public void Plays_everything_perfectly(int rate, bool hasStamps)
    {
        Start(Chart);
        using var player = new AutoPlayer(Convert(Chart), () => ChartTime, hasStamps);
        Play(9, frame => rate > 0 ? 1.0 / rate : frame % 7 == 0 ? 0.1 : 0.004);
        Assert.Equal(LiveResult.AllParfect, Logic.Result);
        if (hasStamps) Assert.Equal(View.Score.totalComboCount, View.Score.justPerfectCount);
    }
}
