/*
 * Plays the card detail screen in a whole game and looks at what reaches the server and what stays
 * loaded. Most tests wait until no screen is changing, open the detail layer over the waiting
 * room, wait for its state "Playing", and then flip the picture or leave. The flipped picture is
 * sent on leaving, so the tests read the player's data and the request log after the way out.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

/// <summary>In front of the real server.</summary>
public sealed class ScreenLayerCardDetailTests : ServedTest
{
    private static UserCard[] Cards => [.. UserDataManager.Instance.CardMap!.Values];

    /// <summary>
    /// Empty while the layer does not exist, so that waits can ask for a state at any time.
    /// </summary>
    private static string Status => ScreenManager.Instance.GetLayerComponent<ScreenLayerCardDetail>(MenuScreenType.CardDetail)?.ScreenLayerState.ToString() ?? "";

    [Fact]
    public void A_picture_is_sent_once_on_the_way_out_if_it_is_another_one()
    {
        using PlayedGame game = Open("CardList");
        game.UntilSeen("Waiting room");
        int id = Cards.First(static card => card.specialTrainingStatus == UserCard.SPECIAL_TRAINING_DONE).cardId;
        string before = Picture();

        // Two flips lead back to the first picture, so there is nothing to send.
        Look(flips: 2);
        Assert.Equal((before, 0), (Picture(), Sent()));
        // The fault hits one request only. The flip after it is sent normally and changes the
        // picture.
        Faults.Set("PUT user/*/card/*", new Fault { Status = 500, Times = 1 });
        Look(flips: 1);
        Assert.Equal((before, 1), (Picture(), Sent()));
        Assert.Single(game.TakeErrors());

        Look(flips: 1);
        Assert.NotEqual(before, Picture());
        Assert.Equal(1, Sent());

        string Picture() => UserDataManager.Instance.GetCard(id)!.defaultImage!;

        // TakeLog empties the log, so each call counts only the requests since the one before.
        int Sent() => TakeLog().Count(static call => call.StartsWith("PUT", StringComparison.Ordinal) && call.Contains("set_default_image", StringComparison.Ordinal));

        void Look(int flips)
        {
            // A screen opened while another change is running would be in its way.
            game.Until(static () => !ScreenManager.Instance.IsUILayerWorking);
            ScreenLayerCardDetail.Open(new CardViewDataBase(UserDataManager.Instance.GetCard(id)));
            game.Until(static () => Status == "Playing");
            for (int i = 0; i < flips; i++) ScreenManager.Instance.GetLayerComponent<ScreenLayerCardDetail>(MenuScreenType.CardDetail)!.OnClickIllustChange();
            ScreenManager.Instance.BackUIScreen();
            // The tap is part of the wait, because the dialog comes only when the sending fails,
            // and the layer does not reach "Exit" before it is closed.
            game.Until(() =>
            {
                if (game.Texts.Contains("OK")) game.Tap("OK"); // The sending has failed, and the way is free.
                return Status == "Exit";
            });
        }
    }

    [Theory]
    [InlineData("unlocks a story")]
    [InlineData("closes the window")]
    [InlineData("goes to the title")]
    public void The_chosen_picture_is_kept_when_the_player(string goesOn)
    {
        using PlayedGame game = Open("CardList");
        game.UntilSeen("Waiting room");
        game.Until(static () => !ScreenManager.Instance.IsUILayerWorking);
        // The card needs training, to have a second picture, and a first story that is still
        // locked, for the case that unlocks one.
        UserCard card = Cards.First(static it => it is { specialTrainingStatus: UserCard.SPECIAL_TRAINING_DONE, episodes: [{ ScenarioStatus: EpisodeStatus.unreleased }, _] });
        ScreenLayerCardDetail.Open(new CardViewDataBase(card));
        game.Until(static () => Status == "Playing");
        var screen = ScreenManager.Instance.GetLayerComponent<ScreenLayerCardDetail>(MenuScreenType.CardDetail)!;
        screen.OnClickIllustChange();
        // None of these ways goes through BackUIScreen, and the picture must be sent on each of
        // them.
        switch (goesOn)
        {
            case "unlocks a story":
                screen.OnClickEpisodeFirst();
                game.UntilSeen("Unlock");
                game.Tap("Unlock");
                break;
            case "closes the window": GameLoop.Current.Display.Close(); break;
            default: MenuTransition.Start(MenuTransitionType.Title); break;
        }

        // The row taken at the start is compared with the one the manager holds now, so the wait
        // ends when the answer has brought another picture.
        game.Until(() => UserDataManager.Instance.GetCard(card.cardId)!.defaultImage != card.defaultImage);
    }

    [Fact]
    public void Its_picture_stays_when_a_show_of_the_same_card_ends()
    {
        using PlayedGame game = Open("CardList");
        game.UntilSeen("Waiting room");
        game.Until(static () => !ScreenManager.Instance.IsUILayerWorking);
        UserCard card = Cards.First(static it => it.specialTrainingStatus == UserCard.SPECIAL_TRAINING_DONE);
        ScreenLayerCardDetail.Open(new CardViewDataBase(card));
        // Loading has to be over, or the texture looked at below might not be the card's final
        // one.
        game.Until(static () => Status == "Playing" && !AssetManager.Instance.IsActive);
        RawImage picture = game.FindAll<CardPicture>().Single().GetComponentsInChildren<RawImage>().First();

        // The show loads pictures of the same card a second time. Its release must give back only
        // its own hold, as the screen is still using them.
        CardPictures show = SpecialTrainingShow.LoadPictures(MasterDataManager.Instance.GetMasterCard(card.cardId)!);
        game.Until(() => show.IsReady);
        show.Release();
        Assert.True(picture.Texture.IsAlive());

        ScreenManager.Instance.BackUIScreen();
        game.Until(static () => Status == "Exit");
        // With the screen gone nobody holds the picture, and the bundle must be unloaded. This
        // shows that the texture above did not live on through a leak.
        Assert.Null(AssetManager.Instance[AssetBundleNames.GetMemberStillName(MasterDataManager.Instance.GetMasterCard(card.cardId)!.assetbundleName)]);
    }

    [Fact]
    public void A_card_that_the_player_does_not_have_is_shown_as_it_would_come()
    {
        using PlayedGame game = Open("CardList", player: "new");
        game.UntilSeen("Waiting room");
        game.Until(static () => !ScreenManager.Instance.IsUILayerWorking);
        // Found by search, since it depends on the content which cards a new player lacks.
        MasterCard card = MasterDataManager.Instance.Data.cards!.Values.First(static it => UserDataManager.Instance.GetCard(it.id) is null);
        ScreenLayerCardDetail.Open(new CardViewDataBase(new UserResource { resourceId = card.id }));
        game.UntilSeen(card.prefix!);
        game.UntilSeen("Lv.1/");
        // The power is that of level 1, written with separators between the thousands.
        game.UntilSeen($"{CardUtility.GetDefaultParameter(card, 1):N0}");
    }
}
