namespace Velmo.Client.Tests;

public sealed class CharacterProfileTests : ServedTest
{
    [Fact]
    public void The_booklet_begins_anew_after_its_last_page_and_the_way_back_leads_to_the_unit_seen_last()
    {
        using PlayedGame game = Open("CharacterProfileCharacterSelect");
        game.UntilSeen("Juniper");
        game.Wait(1);
        game.Tap("Juniper");
        ScreenLayerCharacterProfile? screen = null;
        game.Until(() => (screen = game.FindAll<ScreenLayerCharacterProfile>().SingleOrDefault()) is not null && game.Sees("Birthday"));
        game.Wait(1);
        Assert.False(game.Sees("Found at")); // Nobody knows that much of a voice from the tower.

        // Everybody has something to say for themselves, of which the server hears nothing.
        TakeLog();
        game.Tap("In their own words");
        game.UntilSeen("Without voices");
        game.Tap("Without voices");
        game.UntilSeen("One.");
        game.Until(() =>
        {
            if (ScreenManager.Instance.IsActiveScreen(MenuScreenType.Scenario)) game.Tap();
            return !ScreenManager.Instance.IsActiveScreen(MenuScreenType.Scenario);
        });
        game.Wait(1);
        Assert.DoesNotContain(TakeLog(), static call => call.Contains("/story/", StringComparison.Ordinal) && !call.StartsWith("GET", StringComparison.Ordinal));

        screen!.NextProfile();
        screen.NextProfile(); // While a page turns, nobody turns another.
        game.UntilSeen("Steady and curious");
        game.Until(() => game.Texts.Count(static text => text == "Birthday") == 1); // The page before has gone.
        Assert.True(game.Sees("Found at"));

        ScreenManager.Instance.BackUIScreen();
        game.UntilSeen("Sanna");
        Assert.False(game.Sees("Juniper"));
    }
}
