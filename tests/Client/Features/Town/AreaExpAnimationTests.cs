/*
 * Plays the screen for a talk of two units from its cards through the rank dialog to its end, in a
 * game run against a test server.
 */
namespace Velmo.Client.Tests;

public sealed class AreaExpAnimationTests : ServedTest
{
    [Fact]
    public void A_talk_of_two_units_brings_two_cards_and_a_dialog_for_the_new_rank()
    {
        using PlayedGame game = Open("AreaExpAnimation", player: "far");
        AreaExpUnitCell[] cards = [];
        // The cards are fetched again at each poll, and counted as ready only when they have
        // nearly grown to full size.
        game.Until(() => (cards = [.. game.FindAll<AreaExpUnitCell>()]).Length == 2 && cards.All(static it => it.Transform.LocalScale.X > 0.9f));

        // What a unit gains hangs below the last of its faces.
        Assert.Equal([[0, 10], [10]], cards.Select(static it => it.GetComponentsInChildren<AreaExpUnitExpElement>(includeInactive: true).Select(static face => face.Exp).ToArray()));
        game.UntilSeen("Unit rank up!");
        game.Until(static () => !ScreenManager.Instance.IsActiveScreen(MenuScreenType.AreaExpAnimation));
        // The header must follow the rank by itself again once the screen is gone.
        Assert.True(ScreenManager.Instance.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header)!.AutoUpdateRankEnabled);
    }
}
