using Velmo.Multiplay;

namespace Velmo.Client.Tests;

/// <summary>
/// An evening with people whom nobody has called. Server and people live by the game's own time, which passes as fast as this machine can. Whoever
/// chooses nothing gets any song, and is ready in the end.
/// </summary>
[Trait(SharedTests.Lasts, "long")]
public sealed class PartyEveningTests : ServedTest
{
    /// <summary>Each time somebody else walks behind the result.</summary>
    private const int OfTown = 10;

    /// <summary>More people in town consist of parts, with handlers of their own, and bring bundles along. All other parts are the same by name.</summary>
    private const int HandlersOfPart = 2, PartsOfSomebody = 50, BundlesOfSomebody = 4;

    /// <summary>VELMO_ROUNDS=10 asks for a long evening.</summary>
    private static readonly int Rounds = int.Parse(Environment.GetEnvironmentVariable("VELMO_ROUNDS") ?? "3");

    /// <summary>With fingers alone, notes too; or with keys alone.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Somebody_alone_finds_a_party_and_sees_with_it_what_all_have_done(bool byTouch)
    {
        StartServerWithContent(null);
        using PlayedGame game = Play();
        game.Hand = PointerDevice.Finger;
        game.EnterAsNewPlayer();
        game.ReadHelp();
        Choose("Multi-Live");
        game.UntilSeen("Open Deck");
        game.ReadHelp();
        Choose("Open Deck");
        if (byTouch) SongInStep.Begin(isAutomatic: true);
        HashSet<string> met = [];
        game.Until(() =>
        {
            foreach ((string place, string choice) in ((string, string)[])[("Sail with", ""), ("Everybody brings a song", "Choose"), ("Whose song is it?", ""), ("Ready?", "Ready"), ("Everybody tunes their string", "")])
                if (game.Sees(place) && met.Add(place) && choice.Length > 0) Choose(choice);
            return game.Scene == "Core";
        });
        Assert.Equal(5, met.Count);
        game.Until(() => game.Scene == "OutGame" && game.Sees("Tap to go on"));
        Assert.Contains(TakeLog(), static call => call.StartsWith("PUT user/{me}/multi-live/", StringComparison.Ordinal));
        Assert.Equal(byTouch, UserDataManager.Instance.MultiLiveResultData!.myResult.PerfectCount > 0);

        void Choose(string word)
        {
            if (byTouch) game.Tap(word);
            else game.TapByKeys(word);
        }
    }

    [Fact]
    public void Whoever_chooses_a_song_at_the_last_moment_still_has_time_to_choose_how_hard_it_is()
    {
        using PlayedGame game = Open("MultiRoomSelect");
        game.ForgivesErrors = true; // The small content has the names of the songs alone.
        game.UntilSeen("Open Deck");
        game.Wait(1);
        game.Tap("Open Deck");
        game.UntilSeen("Everybody brings a song");
        game.Wait(MultiLiveMultiplayConst.MUSIC_SELECT_COUNT_DOWN_SEC - 4);
        game.Tap("Choose");
        game.UntilSeen("Ready?");
        game.Wait(MultiLiveMultiplayConst.FINAL_CONFIRAMATION_COUNT_DOWN_SEC / 2);
        Assert.False(MultiLiveMatchingController.Instance.HasFlag(MultiLiveRoomProperty.FLAG_FIXED_DIFFICULTY_ALL));
    }

    /// <summary>From the start button, or the last "Ready", to the first notes. The others load as well, and all are told of it.</summary>
    [Fact]
    public void A_party_is_on_its_way_hardly_later_than_somebody_alone()
    {
        double alone = Measure("FreeLiveFinalConfirmation", static game =>
        {
            game.UntilSeen("Start");
            game.Wait(1);
            game.Tap("Start");
            game.UntilSeen("How fast do notes fall?");
            game.Wait(0.3);
            game.Tap("OK");
        });
        double together = Measure("MultiRoomSelect", static game =>
        {
            game.UntilSeen("Open Deck");
            game.Wait(1);
            game.Tap("Open Deck");
            game.UntilSeen("Ready?");
            game.Until(static () => MultiplayManager.Instance.CurrentRoom!.Players.All(static player => MultiLiveMatchingController.Instance.GetPlayerReadyFinalStatus(player.UserId)));
        });
        Assert.InRange(together, 0, alone + 3);

        double Measure(string page, Action<PlayedGame> begin)
        {
            using PlayedGame game = Open(page);
            game.ForgivesErrors = true; // The small content has the names of the songs alone.
            begin(game);
            double start = game.Time;
            game.Until(static () => GameLoop.Current.Scenes.Find(nameof(EntryPoint))?.GetComponent<PlayedLiveController>() is { ChartTime: > 0 });
            return game.Time - start;
        }
    }

    /// <summary>In a room for friends that has opened its doors.</summary>
    [Fact]
    public void The_same_party_plays_again_and_again_and_leaves_nothing_behind()
    {
        using PlayedGame game = Open("MultiRoomSelect");
        game.ForgivesErrors = true; // The small content has the names of the songs alone.
        game.WalkTo("Sail with", [("Open Deck", "Room for friends"), ("Which ferry?", "Open it")]);
        game.WalkTo("Everybody brings a song", [("Sail with", "Open the doors")]);
        var alive = new (AliveThings Game, string[] Names, int ServerTimers)[Rounds];
        for (int i = 0; i < alive.Length; i++)
        {
            game.WalkTo("Once more?", [("", "Tap to go on"), ("", "Next"), ("", "Close"), ("", "OK")]);
            game.Wait(1);
            alive[i] = (AliveThings.In(game), [.. AliveThings.ByName(game).Where(static it => !IsFleeting(it))], Clock.Waiting);
            game.Tap("Play again");
            game.UntilSeen("Sail with");
            game.Wait(4);
            MultiLiveMatchingController.Instance.FixedParty(); // Whoever has read for too long has lost somebody.
            game.UntilSeen("Everybody brings a song");
        }

        (AliveThings Game, string[] Names, int ServerTimers) second = alive[1];
        Assert.All(alive[2..], it =>
        {
            Assert.Equal([], second.Names.Except(it.Names).Concat(it.Names.Except(second.Names)));
            int parts = Math.Max(it.Game.Components - second.Game.Components, 0), files = OfTown + parts * BundlesOfSomebody / PartsOfSomebody;
            Assert.True(
                it.Game.Textures <= second.Game.Textures + files && it.Game.Sounds <= second.Game.Sounds + OfTown && it.Game.Bundles <= second.Game.Bundles + files
                    && it.Game.Handlers <= second.Game.Handlers + 10 * OfTown + HandlersOfPart * parts && it.ServerTimers <= second.ServerTimers + OfTown,
                $"{second} became {it}");
        });
    }

    /// <summary>Another singer stands beside each result, and something may just be moving.</summary>
    private static bool IsFleeting(string thing) =>
        thing.Contains($" {nameof(CapsuleCollider)} ") || thing.Contains($" {nameof(SkinnedMeshRenderer)} ") || thing.EndsWith(" motions");
}
