using Velmo.Multiplay;

namespace Velmo.Client.Tests;

/// <summary>An evening, again and again.</summary>
public sealed class SquareRoundsTests : ServedTest
{
    /// <summary>The faces of others on the square and on its board.</summary>
    private const int OfOthers = 8;

    /// <summary>VELMO_ROUNDS=10 asks for a long evening.</summary>
    private static readonly int Rounds = int.Parse(Environment.GetEnvironmentVariable("VELMO_ROUNDS") ?? "5");

    /// <summary>When a concert begins, others leave the square, and their clothes go with them: here none does.</summary>
    public SquareRoundsTests() => ComeBeforeConcert(14 * 60);

    private static ScreenManager Screens => ScreenManager.Instance;

    [Fact]
    public void Rounds_between_menus_square_shop_and_board_leave_nothing_behind()
    {
        using PlayedGame game = Open("LiveTop");
        game.ForgivesErrors = true; // The small content has the names of the songs alone.
        // Somebody of the deck stands on the live top, in clothes and with voices of their own: always the same one.
        foreach (UserDeck deck in UserDataManager.Instance.DeckList!.userDecks!) deck.member2 = deck.member3 = deck.member4 = deck.member5 = deck.member1;
        var alive = new AliveThings[Rounds];
        for (int i = 0; i < alive.Length; i++)
        {
            Screens.ChangeUIScreen(MenuScreenType.VirtualLiveSelect);
            game.WalkTo("Plenty of room", PlayedGame.Help);
            game.Wait(2);
            alive[i] = AliveThings.In(game);
            game.WalkTo("Say something", [("Plenty of room", "To the square"), ("", "OK"), ("", "Close")]);
            game.Until(static () => VirtualLivePlayerManager.Instance.OrNone()?.MyPlayer is not null);
            game.Wait(5);
            game.ReadHelp();
            foreach (VirtualLiveLobbyIcon stall in VirtualLiveLobbyController.Instance!.Field.Icons)
            {
                stall.OnClick!(stall);
                game.Until(static () => Screens.GetCurrentUIScreenType() != MenuScreenType.VirtualLiveLobby && !AssetManager.Instance.IsActive);
                game.Wait(1);
                game.Press(Key.Escape);
                game.Until(static () => Screens.GetCurrentUIScreenType() == MenuScreenType.VirtualLiveLobby);
                game.Wait(0.5);
            }

            game.Press(Key.Escape);
            game.UntilSeen("Leave the square?");
            game.Wait(0.5);
            game.Tap("Leave");
            game.WalkTo("Any song, at your own pace", [("Welcome aboard", "OK"), ("Who shall sing?", "OK")]);
            game.Wait(8); // Until the white has gone.
            Assert.False(MultiplayManager.Instance.IsConnected);
        }

        AliveThings second = alive[2];
        Assert.All(alive[3..], it => Assert.True(
            it.Components <= second.Components && it.Textures <= second.Textures + OfOthers && it.Bundles <= second.Bundles + OfOthers, $"{second} became {it}"));
    }
}
