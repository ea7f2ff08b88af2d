/*
 * Walks through the same menu pages four times and compares what is alive after each round. Go
 * opens one page, waits until it has loaded and closes its help, so that no dialog covers the
 * next. Every round ends on the last of Pages, which keeps the counts comparable.
 */
namespace Velmo.Client.Tests;

/// <summary>What pays off after a song, looked at again and again.</summary>
public class EveningTests : ServedTest
{
    private static readonly MenuScreenType[] Pages =
    [
        MenuScreenType.Mission, MenuScreenType.CharacterRankCharacterSelect, MenuScreenType.Present, MenuScreenType.PlayerProfile,
        MenuScreenType.HonorSetting, MenuScreenType.StampSetting, MenuScreenType.Inventory, MenuScreenType.CharacterProfileCharacterSelect,
        MenuScreenType.ChallengeLiveCharacterSelect, MenuScreenType.LiveTop,
    ];

    private static ScreenManager Screens => ScreenManager.Instance;

    [Fact]
    public void Rounds_through_all_that_pays_off_leave_nothing_behind()
    {
        using PlayedGame game = Open("LiveTop");
        var alive = new AliveThings[4];
        for (int i = 0; i < alive.Length; i++)
        {
            foreach (MenuScreenType page in Pages) Go(game, page);
            game.Until(() => game.FindAll<Model2D>().Any());
            game.Wait(2);
            alive[i] = AliveThings.In(game);
        }

        // The first round is left out, since things loaded once may rightly stay; the other three
        // must not grow.
        AliveThings.CheckNoGrowth(alive[1..]);
    }

    private static void Go(PlayedGame game, MenuScreenType page)
    {
        Screens.ChangeUIScreen(page);
        game.Until(() => Screens.IsActiveScreen(page) && !AssetManager.Instance.IsActive);
        game.Wait(0.7);
        game.ReadHelp();
    }
}
