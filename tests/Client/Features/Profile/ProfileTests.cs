/*
 * Drives the pages for the player's profile, titles and favourite stamps, and the card of another
 * player, against a test server. Edits on the profile and stamp pages go out when the page is
 * left, so many tests open another page to provoke the call and then read the log. Faults make
 * chosen calls fail, after which Cancel must lead on and the old values must still stand.
 * UserDataManager holds the client's copy of the profile, which Shown condenses for comparison,
 * while TakeCalls leaves the bundle downloads out of the log.
 */
namespace Velmo.Client.Tests;

public sealed class ProfileTests : ServedTest
{
    [Fact]
    public void A_title_is_worn_when_the_server_has_it_and_the_profile_goes_out_as_it_is()
    {
        using PlayedGame game = Open("PlayerProfile");
        game.UntilSeen("How others see you");
        game.Wait(1);
        // Read again after the title has changed, so the comparisons need an answer to bring a new
        // profile object rather than alter this one.
        UserProfile before = UserDataManager.Instance.Profile!;
        TakeLog();
        game.FindAll<HonorPlace>().First().Button.OnClick.Invoke();
        game.UntilSeen("Choose one to wear");
        game.Wait(1);
        // Going on to the titles leaves the profile page, which sends the profile although nothing
        // was edited.
        Assert.Equal(["PUT user/{me}/profile"], TakeCalls());
        Assert.Equal((before.word, before.honorId1, before.honorId2, before.honorId3), Shown());

        game.Tap("Milestones");
        game.Tap("Knows every song from both sides.");
        game.Tap("Wear it");
        game.UntilSeen("How others see you");
        game.Wait(1);
        Assert.Equal(["PUT user/{me}/honor"], TakeCalls());
        // The chosen title was already worn in the second place, so the first two change places
        // and the third stays.
        Assert.Equal((before.word, before.honorId2, before.honorId1, before.honorId3), Shown());
    }

    [Theory]
    [InlineData("new")]
    [InlineData("far")]
    public void A_profile_left_untouched_goes_out_as_it_is(string player)
    {
        using PlayedGame game = Open("PlayerProfile", player);
        game.UntilSeen("How others see you");
        game.Wait(1);
        UserProfile now = UserDataManager.Instance.Profile!;
        // Built from the client's profile and compared as JSON text. A missing word or twitterId
        // goes out as an empty string, while the title ids are passed on as they are.
        string expected = JsonSerializer.ToJson(new PutUserProfileRequest
        {
            userId = UserDataManager.Instance.GamedataId, word = now.word ?? "", twitterId = now.twitterId ?? "",
            honorId1 = now.honorId1, honorId2 = now.honorId2, honorId3 = now.honorId3, profileImageType = "leader",
        });
        // The push is handed over as an action, because leaving the page is what sends the PUT.
        Assert.Equal(expected, ReadNextCall(game, "PUT", static () => ScreenManager.Instance.PushUIScreen(MenuScreenType.Inventory)));
    }

    [Theory]
    [InlineData("new", new[] { 0, 5 })]
    [InlineData("far", new[] { 0, 2, 3, 5 })] // The first stamp moves here from the second place.
    public void Favourite_stamps_go_out_once_on_the_way_out_and_come_back(string player, int[] places)
    {
        using PlayedGame game = Open("StampSetting", player);
        game.UntilSeen("Tap a place, then a stamp");
        game.Wait(1);
        TakeLog();
        // The same index picks the place and the stamp: the first stamp goes to place 0, the sixth
        // to place 5. The place has to be chosen before its stamp.
        foreach (int place in (int[])[0, 5])
        {
            game.FindAll<FavoriteStampCell>().ElementAt(place).GetComponent<CustomButton>()!.OnClick.Invoke();
            game.FindAll<StampSettingCell>().ElementAt(place).GetComponent<CustomButton>()!.OnClick.Invoke();
        }

        ScreenManager.Instance.ChangeUIScreen(MenuScreenType.Inventory);
        game.UntilSeen("All that you have gathered");
        // Two places were changed, but a single PATCH carries both.
        Assert.Equal(["PATCH user/{me}/stamp-favorite"], TakeCalls());
        // num counts from 0. For "far", 1 is missing because its stamp has moved to 0, while 2 and
        // 3 are untouched.
        Assert.Equal(places, UserDataManager.Instance.GetFavoriteStamps()!.Select(static it => it.num).Order());
    }

    [Fact]
    public void A_finger_turns_the_card_over()
    {
        using PlayedGame game = Open("PlayerProfile");
        game.UntilSeen("Greetings from");
        game.Wait(0.5);
        Swipe(-200);
        Assert.False(game.Sees("Greetings from"));
        Swipe(200);
        Assert.True(game.Sees("Greetings from"));

        // Presses at x = 960, moves by the signed distance and lets go, so -200 ends at 760. The
        // waits let the game notice each step by itself instead of all three at once.
        void Swipe(float way)
        {
            GameLoop.Current.Devices.Press(new Vector2(960, 200), device: PointerDevice.Finger);
            game.Wait(0.1);
            GameLoop.Current.Devices.Move(new Vector2(960 + way, 200), device: PointerDevice.Finger);
            game.Wait(0.1);
            GameLoop.Current.Devices.Release(device: PointerDevice.Finger);
            game.Wait(0.1);
        }
    }

    [Fact]
    public void Nothing_that_somebody_else_has_written_works_as_markup()
    {
        // The tag is left open on purpose: were it obeyed, it would swallow itself and enlarge the
        // rest.
        const string typed = "<size=300>Ahoy";
        using PlayedGame game = Open("OtherProfile");
        game.Until(() => game.FindAll<OtherProfile>().Any());
        game.Wait(1);
        OtherProfile card = game.FindAll<OtherProfile>().Single();
        card.Setup(new GetUserProfileResponse
        {
            user = new UserData { userGamedata = new UserGamedata { userId = 7, name = typed, deck = 1, rank = 1 } },
            userProfile = new UserProfile { word = typed, twitterId = typed },
            userDecks = [new UserDeck { deckId = 1, name = typed }],
        });
        // Four fields of the answer carry the string, so four texts are expected. Hidden ones are
        // searched too, and "Ahoy" is found whether the tag was escaped or not.
        Text[] written = [.. card.SceneObject.GetComponentsInChildren<Text>(includeInactive: true).Where(static it => it.Content.Contains("Ahoy"))];
        Assert.Equal(4, written.Length);
        // A text passes if it does not read markup at all, or if it does and holds the escaped
        // form.
        Assert.All(written, static it => Assert.True(!it.HasMarkup || it.Content == TextMarkup.Escape(typed), it.Name));
    }

    /// <summary>Whoever gives up is free to go, and what could be kept is kept.</summary>
    [Theory]
    [InlineData("PlayerProfile", "PUT user/*/profile")]
    [InlineData("StampSetting", "PATCH user/*/stamp-favorite")]
    [InlineData("OtherProfile", "GET user/*/profile")]
    public void A_refused_call_locks_nobody_in(string page, string call)
    {
        using PlayedGame game = Open(page == "OtherProfile" ? "Inventory" : page);
        game.Wait(1);
        // Enough refusals that repeated attempts fail as well, and Cancel has to be the way out.
        Faults.Set(call, new Server.Fault { Status = 500, Times = 100 });
        ScreenManager.Instance.BootArgObject = UserDataManager.Instance.GamedataId;
        ScreenManager.Instance.PushUIScreen(page == "OtherProfile" ? MenuScreenType.OtherProfile : MenuScreenType.Inventory);
        game.UntilSeen("Cancel");
        game.Wait(1);
        game.Tap("Cancel");
        game.UntilSeen("All that you have gathered");
        game.Wait(1);
        // Seeing the page is not enough: the tap shows that it takes input again.
        game.Tap("Things for\nthe town");
        Assert.True(game.Sees("What it does"));
        game.TakeErrors();
    }

    [Theory]
    [InlineData(500)]
    [InlineData(400)]
    public void A_name_that_the_server_refuses_gives_way_to_the_old_one(int status)
    {
        using PlayedGame game = Open("PlayerProfile");
        game.UntilSeen("How others see you");
        game.Wait(1);
        string name = UserDataManager.Instance.information!.userGamedata!.name!;
        PlayerNameField field = game.FindAll<PlayerNameField>().Single();
        // One refusal, so that the second attempt below gets through.
        Faults.Set("PATCH user/*", new Server.Fault { Status = status, Times = 1 });
        field.OnEndEditName("Somebody");
        game.UntilSeen("Cancel");
        game.Wait(1);
        game.Tap("Cancel");
        game.Wait(1);
        Assert.Equal(name, field.Content);
        // The same name once more: the refused attempt must not make the field take it for old
        // news.
        field.OnEndEditName("Somebody");
        game.Until(static () => UserDataManager.Instance.information!.userGamedata!.name == "Somebody");
        game.TakeErrors();
    }

    [Fact]
    public void A_title_without_a_picture_is_told_once_and_the_others_are_shown()
    {
        using PlayedGame game = Open("Inventory");
        game.Wait(1);
        // Changed in the loaded tables before the page opens, so that the picture of title 5
        // cannot be found.
        MasterDataManager.Instance.GetMasterHonor(5)!.assetbundleName = "nowhere";
        ScreenManager.Instance.PushUIScreen(MenuScreenType.HonorSetting);
        game.UntilSeen("Pulled a rope");
        game.Until(static () => !AssetManager.Instance.IsActive);
        game.Wait(1);
        Assert.Single(game.TakeErrors());
        // More than one cell must have its picture, so the missing one has not stopped the rest.
        Assert.True(game.FindAll<HonorSettingCell>().Count(static cell => cell.GetComponentInChildren<UIPartsHonorImage>() is not null) > 1);
    }

    [Fact]
    public void A_title_that_the_server_refuses_is_not_worn_and_the_choice_stays()
    {
        using PlayedGame game = Open("HonorSetting");
        game.UntilSeen("Pulled a rope");
        game.Wait(1);
        int? worn = UserDataManager.Instance.Profile!.honorId1;
        Faults.Set("PUT user/*/honor", new Server.Fault { Status = 500, Times = 1 });
        game.Tap("Pulled a rope at the right moment.");
        game.Tap("Wear it");
        game.UntilSeen("Cancel");
        game.Wait(1);
        game.Tap("Cancel");
        game.Wait(1);
        Assert.Equal(worn, UserDataManager.Instance.Profile!.honorId1);
        // Tapped without choosing again, which works if the refused title, number 5, is still
        // selected.
        game.Tap("Wear it");
        game.Until(static () => UserDataManager.Instance.Profile!.honorId1 == 5);
        game.TakeErrors();
    }

    [Fact]
    public void What_others_write_stands_there_as_written()
    {
        const string Word = "<size=200>big</size>";
        using PlayedGame game = Open("Inventory");
        game.Wait(1);
        UserDataManager.Instance.Profile!.word = Word;
        ScreenManager.Instance.PushUIScreen(MenuScreenType.PlayerProfile);
        game.UntilSeen(Word);
        game.Wait(1);
        // Leaving sends the profile with the new word to the server, and the other profile page
        // then asks the server for it.
        ScreenManager.Instance.BackUIScreen();
        game.UntilSeen("What shall we play?");
        game.Wait(1);

        ScreenManager.Instance.BootArgObject = UserDataManager.Instance.GamedataId;
        ScreenManager.Instance.PushUIScreen(MenuScreenType.OtherProfile);
        game.UntilSeen(Word);
    }

    /// <summary>
    /// Word and titles in the order of their places, as a tuple that compares by value. Without a
    /// profile all four are null.
    /// </summary>
    private static (string?, int?, int?, int?) Shown() => UserDataManager.Instance.Profile is { } now ? (now.word, now.honorId1, now.honorId2, now.honorId3) : default;

    /// <summary>All but the bundles.</summary>
    private string[] TakeCalls() => [.. TakeLog().Where(static call => !call.StartsWith("GET /"))];
}
