/*
 * Tests registering, signing in, reading and renaming through real calls, and what the server
 * refuses. Players come from Connect, or from Join when the test needs one who is already signed
 * in. Several tests then swap the token, credential or version that the player sends, and check
 * both the error and that stored data stayed as it was. Restart and Return show what outlives the
 * server.
 */
using System.Text;

namespace Velmo.Server.Tests;

public sealed class AccountsTests : ServerTest
{
    [Fact]
    public async Task A_first_start_finds_everything_and_a_second_one_finds_it_again()
    {
        TestPlayer player = Connect();
        await player.Register();
        UserAuthResponse versions = (await player.SignIn())!;
        // A plain sign-in brings versions only; the one at the end of this test asks for the data
        // too and finds it in updatedResources.
        Assert.Null(versions.updatedResources);
        Assert.Equal(("tables-1", "assets-1", "hash-1"), (versions.dataVersion, versions.assetVersion, versions.assetHash));
        Assert.Equal("available", versions.appVersionStatus);
        Assert.All([versions.appVersion, versions.multiPlayVersion], text => Assert.False(string.IsNullOrEmpty(text)));

        MaserDataAll tables = (await player.Call(Endpoints.GetSuiteMasterAPI, null))!;
        Assert.Equal("Antenna", tables.musics![0].title);
        SystemResponse system = (await player.Call(Endpoints.GetSystemAPI, null))!;
        Assert.Equal(Clock.Now.ToUnixTimeMilliseconds(), system.serverDate);

        UserDataAll data = await player.Data();
        Assert.Equal(("", 1, "end"), (data.user!.userGamedata!.name, data.user.userGamedata.deck, data.userTutorial!.tutorialStatus));
        Assert.Equal((20, 2), (data.userCards!.Length, data.userCards[0].episodes!.Length));
        // The two decks share out the first ten of the twenty cards: 1 to 5 and 6 to 10.
        Assert.Equal([(1, 5), (6, 10)], data.userDecks!.Select(deck => (deck.member1, deck.member5)));
        Assert.Equal((11, 12), (data.userCharacterCostume3ds![0].headCostume3dId, data.userCharacterCostume3ds[0].bodyCostume3dId));
        Assert.Empty(data.userGachas!);

        await player.Call(Endpoints.PatchUserNameAPI, new UserNameAPIRequest("Mio"), player.Id);
        string id = $"user/{player.Id}";
        string[] calls =
        [
            "POST user 200",
            $"PUT {id}/auth?refreshUpdatedResources=False 200",
            "GET suite/master 200",
            "GET system 200",
            $"GET suite/{id} 200",
            $"PATCH {id} 200",
        ];
        // The whole log is compared, in order, so each call added above needs its line here as
        // well.
        Assert.Equal(calls, Log);

        await Restart();
        player = Return(player);
        Assert.Equal("Mio", (await player.SignIn(withData: true))!.updatedResources!.user!.userGamedata!.name);
    }

    [Fact]
    public async Task A_player_reaches_nobody_elses_data()
    {
        TestPlayer mine = await Join();
        TestPlayer other = await Join();
        UserDeckRequest deck = new() { name = "Taken", leader = 3, member1 = 3 };

        // The token is the player's own and only the id in the path is another's, so the server
        // has to compare the two.
        Assert.Null(await mine.Call(Endpoints.PutUserDeckAPI, deck, other.Id, 1));
        Assert.Equal((403, "other_player"), (mine.LastStatus, mine.LastError));
        Assert.Null(await mine.Call(Endpoints.GetSuiteUserAPI, null, other.Id));
        Assert.Equal("Deck 01", (await other.Data()).userDecks![0].name);

        // Kept because the loop overwrites it, and needed again at the end of the test.
        string token = mine.Token!;
        foreach (string? wrong in (string?[])["unknown", null])
        {
            mine.Token = wrong;
            Assert.Null(await mine.Call(Endpoints.PutUserDeckAPI, deck, mine.Id, 1));
            Assert.Equal((403, "session_error"), (mine.LastStatus, mine.LastError));
        }

        mine.Credential = other.Credential;
        Assert.Null(await mine.SignIn());
        Assert.Equal((403, "credential_error"), (mine.LastStatus, mine.LastError));
        // The failed sign-in must not have ended the earlier session, so the old token still
        // works.
        mine.Token = token;
        Assert.Equal("Deck 01", (await mine.Data()).userDecks![0].name);
    }

    [Fact]
    public async Task What_others_see_is_a_face_and_no_purse()
    {
        TestPlayer mine = await Join();
        TestPlayer other = await Join();
        GetUserProfileResponse profile = (await mine.Call(Endpoints.GetUserProfileAPI, null, other.Id))!;
        Assert.Equal((other.Id, 0), (profile.user!.userGamedata!.userId, profile.user.userGamedata.coin));
        Assert.Null(profile.user.userGamedata.chargedCurrency);
        // Of the twenty cards only the five in the first deck are shown to others.
        Assert.Equal([1, 2, 3, 4, 5], profile.userCards!.Select(card => card.cardId));
        Assert.Null(await mine.Call(Endpoints.GetUserProfileAPI, null, 999));
        Assert.Equal(404, mine.LastStatus);
    }

    [Fact]
    public async Task Secrets_are_nowhere_to_be_read()
    {
        TestPlayer player = await Join();
        // The name is a probe: finding it in the files proves that the search looks where player
        // data is written, without which the two DoesNotContain checks would mean little.
        await player.Call(Endpoints.PatchUserNameAPI, new UserNameAPIRequest("Quartz"), player.Id);
        await Restart();
        // Latin1 keeps each byte as one character, so plain text is found inside binary files too.
        IEnumerable<string> files = Directory.GetFiles(DataFolder).Select(file => Encoding.Latin1.GetString(File.ReadAllBytes(file)));
        string written = string.Concat([.. files, .. Log]);
        Assert.Contains("Quartz", written);
        Assert.DoesNotContain(player.Credential, written);
        Assert.DoesNotContain(player.Token!, written);
        // Equal secrets get different hashes because each call has a salt of its own.
        Assert.NotEqual(Secret.Hash("same", Secret.CreateSalt()), Secret.Hash("same", Secret.CreateSalt()));
    }

    [Fact]
    public async Task Old_games_and_old_data_are_told_to_renew()
    {
        TestPlayer player = await Join();
        player.DataVersion = "tables-0";
        Assert.Null(await player.Call(Endpoints.GetSystemAPI, null));
        Assert.Equal((426, "data"), (player.LastStatus, player.LastError));
        // Signing in works with old tables, since it is the way to new ones; an old game is
        // refused at the sign-in itself.
        Assert.NotNull(await player.SignIn());

        player.GameVersion = "0.9";
        Assert.Null(await player.SignIn());
        Assert.Equal((426, "application"), (player.LastStatus, player.LastError));
    }

    /// <summary>
    /// One to ten characters are allowed, and the space counts: "ten letters" has 11 and fails,
    /// "tenletters" has 10 and passes.
    /// </summary>
    [Theory]
    [InlineData("M", 200)]
    [InlineData("ten letters", 400)]
    [InlineData("tenletters", 200)]
    [InlineData("", 400)]
    [InlineData("amudb", 400)]
    [InlineData("Mud", 200)]
    public async Task Names_are_short_and_clean(string name, int status)
    {
        TestPlayer player = await Join();
        await player.Call(Endpoints.PatchUserNameAPI, new UserNameAPIRequest(name), player.Id);
        // A refused name must also leave the stored one empty, as it was after joining.
        Assert.Equal((status, status == 200 ? name : ""), (player.LastStatus, (await player.Data()).user!.userGamedata!.name));
    }
}
