namespace Velmo.Client.Tests;

/// <summary>Somebody stands before the posters.</summary>
public sealed class VirtualLiveSelectTests : ServedTest
{
    [Fact]
    public void Each_evening_tells_who_sings_there()
    {
        using PlayedGame game = Open("VirtualLiveSelect");
        game.UntilSeen("First Light Live");
        game.Wait(1);
        Assert.True(game.Sees("Thirteen O'Clock Live"));
        game.TapButton("infoButton");
        game.UntilSeen("For everybody who stays");
    }
}
