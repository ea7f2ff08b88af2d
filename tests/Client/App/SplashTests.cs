/*
 * Plays the splash scene on the game's clock, checks the opacity of both logos and the notice at
 * given moments, and taps through to the title.
 */
namespace Velmo.Client.Tests;

public class SplashTests : ServedTest
{
    [Fact]
    public void Logos_and_notice_come_at_their_times_and_the_second_tap_leaves()
    {
        using PlayedGame game = Play();
        float AlphaOf(string name) => game.FindAll<CanvasGroup>().First(it => it.Name == name).Alpha;
        foreach ((double at, string group, float alpha) in ((double, string, float)[])
        [
            (0.5, "publisherLogo", 0.875f), (3, "publisherLogo", 1), (4, "publisherLogo", 0), (4, "makerLogo", 0), (4.5, "makerLogo", 0.875f),
            (8, "makerLogo", 0),
        ])
        {
            // The listed times are readings of the game's clock, so each wait covers only the
            // remainder: 2.5 seconds from 0.5 to 3.
            game.Wait(at - game.Time);
            Assert.Equal(alpha, AlphaOf(group), 0.01f);
        }

        game.Wait(0.5);
        Assert.Equal(0.875f, AlphaOf("warning"), 0.01f);
        // Tapped while the notice still fades in, so this only completes the fade.
        game.Tap();
        Assert.Equal(1, AlphaOf("warning"));
        game.Wait(2);
        Assert.Equal("Splash", game.Scene);

        game.Tap();
        game.Wait(1);
        Assert.Equal("Title", game.Scene);
    }
}
