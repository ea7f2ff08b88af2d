/*
 * Drives a served game through its home screen and checks what it asks of the server, which
 * windows it opens and where its ways lead. Tests that have to prepare data open at Present,
 * change the user data there and only then switch to home, so that home meets the prepared state
 * when it appears. The others open home directly. The fixed waits between steps let screens and
 * windows settle before the next tap. Checks of requests read a log that TakeLog empties, so each
 * one covers only the calls since the last.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

public sealed class HomeTests : ServedTest
{
    /// <summary>
    /// The first two are texts by which the tests recognise that a screen has come. The third is a
    /// line of the request log, which writes {me} for the player, whereas the patterns given to
    /// Faults use a star in that place.
    /// </summary>
    private const string Home = "What shall we play?", LiveTop = "Any song, at your own pace", Refresh = "PUT user/{me}/home/refresh";

    private static ScreenManager Manager => ScreenManager.Instance;

    [Fact]
    public void The_gifts_of_a_day_are_asked_for_once_and_a_lost_answer_leaves_a_home_to_use()
    {
        using PlayedGame game = Open("Present", player: "new");
        game.Until(static () => Manager.IsActiveScreen(MenuScreenType.Present));
        game.Wait(1);
        // Drops what was requested while the game opened, so that the comparison below sees only
        // what home causes.
        TakeLog();
        // The fault is spent on the first refresh, so the retry on the next visit meets a server
        // that answers.
        Faults.Set("PUT user/*/home/refresh", new Fault { Status = 500, Times = 1 });
        Manager.ChangeUIScreen(MenuScreenType.Home);
        game.UntilSeen("OK");
        game.Wait(0.5);
        game.Tap("OK");
        game.Wait(1);
        game.TakeErrors();
        // The whole log is compared, so a second refresh within the same visit or any other
        // request fails here too.
        Assert.Equal([Refresh], TakeLog());

        // The next visit tries again, and the one after that has nothing to ask for.
        foreach (string[] calls in (string[][])[[Refresh], []])
        {
            game.WalkTo(LiveTop, [(Home, "Live")]);
            game.Wait(1);
            game.TapButton("backUIScreenButton");
            game.UntilSeen(Home);
            game.Wait(1);
            game.TakeGifts();
            // Calls that start with GET / are left out, as the walk may also load things. What
            // remains has to be exactly one refresh in the first round and nothing in the second.
            Assert.Equal(calls, TakeLog().Where(static call => !call.StartsWith("GET /")));
        }
    }

    [Fact]
    public void A_tap_on_the_jacket_opens_the_songs_and_the_way_back_leads_over_the_live_top()
    {
        using PlayedGame game = Open("Home");
        game.UntilSeen(Home);
        game.Wait(1);
        game.TapJacket();
        // One tap has put two screens on top of home. Escape on the song choice uncovers the live
        // top, Escape there uncovers home, and the third Escape is pressed on home itself, where
        // it must change nothing.
        foreach (string place in (string[])["Choose a song", LiveTop, Home])
        {
            game.UntilSeen(place);
            game.Wait(1);
            game.Press(Key.Escape);
        }

        game.Wait(1);
        Assert.True(Manager.IsActiveScreen(MenuScreenType.Home)); // Nothing lies below.
    }

    [Fact]
    public void A_banner_without_a_picture_leaves_a_home_to_use_and_a_new_day_leads_to_the_title()
    {
        using PlayedGame game = Open("Present");
        game.Until(static () => Manager.IsActiveScreen(MenuScreenType.Present));
        game.Wait(1);
        // The banner names a bundle that cannot be loaded, and the largest possible end time keeps
        // it from having run out. It has to be set before home appears, as home is to meet it on
        // arrival.
        UserDataManager.Instance.UpdateAll(new UserDataAll { userHomeBanners = [new() { assetbundleName = "lost", endAt = long.MaxValue }] });
        Manager.ChangeUIScreen(MenuScreenType.Home);
        game.UntilSeen(Home);
        game.Wait(1);
        // Any error logged so far has to be about the missing bundle; one of another kind fails
        // the test.
        Assert.All(game.TakeErrors(), static line => Assert.Contains("lost", line));
        UserDataManager.Instance.UpdateAll(new UserDataAll { userHomeBanners = [] });

        game.WalkTo(LiveTop, [(Home, "Live")]);
        // The login date moves back by one day in milliseconds while the rest of the clock stays,
        // so the last login now belongs to the day before. This is done while the live top is
        // open, because the return to home has to notice it.
        GameContext.ServerClock = GameContext.ServerClock with { LoginServerDate = GameContext.ServerClock.LoginServerDate - (long)TimeSpan.FromDays(1).TotalMilliseconds };
        game.Wait(1);
        game.TapButton("backUIScreenButton");
        game.UntilSeen("A new day has begun.");
        game.Wait(0.5);
        game.Tap("OK");
        game.Until(() => game.Scene == "Title");
    }

    [Fact]
    public void What_was_achieved_in_a_window_over_home_counts_as_soon_as_that_closes()
    {
        using PlayedGame game = Open("Home", player: "new");
        game.UntilSeen(Home);
        game.Wait(1);
        game.TakeGifts();
        game.Wait(2);
        // The order of this array is the order in which home offers the missions: the first is on
        // the screen now, and the second has to follow once the first is achieved.
        BeginnerMissionCell.ViewData[] steps = [.. MissionUtility.GetUserBeginnerMissions()];
        Assert.Contains(steps[0].Sentence, game.Texts);

        // The window has to be open before the data changes, as the test is about something
        // achieved while home is covered.
        Manager.Show1ButtonDialog<Common1ButtonDialog>("WORD_CONFIRM", "", "WORD_OK");
        int first = steps[0].MasterMissionData.id;
        // The same mission id goes into the list of achieved ids and into the status, so both
        // records agree that the first step is done.
        UserDataManager.Instance.UpdateAll(new UserDataAll
        {
            userBeginnerMissions = [new UserBeginnerMission { beginnerMissionType = steps[0].Type, achievedMissionIds = [first] }],
            userMissionStatuses = [new UserMissionStatus { missionType = UserMissionStatus.MISSION_TYPE_BEGINNER_MISSION, missionId = first, missionStatus = UserMissionStatus.MISSION_STATUS_ACHIEVED }],
        });
        game.Wait(0.5);
        // The data is new by now, but home may not move on to the second step until OK closes the
        // window.
        Assert.DoesNotContain(steps[1].Sentence, game.Texts);
        game.Tap("OK");
        game.Wait(2);
        Assert.Contains(steps[1].Sentence, game.Texts);
    }

    [Fact]
    public void A_first_step_tells_what_one_has_to_know_before_it_leads_there()
    {
        using PlayedGame game = Open("Home", player: "new");
        game.UntilSeen(Home);
        game.Wait(1);
        game.TakeGifts();
        game.Wait(2);
        UserMusic song = UserDataManager.Instance.MusicList!.userMusics![0];
        song.userMusicVocals = [.. song.userMusicVocals!, .. song.userMusicVocals!]; // As if others sang it, too.
        // The mission is put into the notice by hand, as home would otherwise show whichever step
        // is due. Single also makes sure that exactly one beginner mission has this type.
        game.FindAll<HomeMissionNoti>().Single().SetMission(MissionUtility.GetUserBeginnerMissions().Single(static it => it.Type == MasterNormalMission.PLAY_LIVE_ANOTHER_VOCAL));
        game.TapButton("buttonImage");
        game.Wait(1);
        Assert.Contains(game.Texts, static it => it.Contains("below the song's title", StringComparison.Ordinal));
        // The explanation stands in a window of its own, and only its positive button leads on to
        // the live top.
        game.TapButton("positiveButton");
        game.UntilSeen(LiveTop);
    }

    /// <summary>Nobody reads two windows in a row, on another visit either.</summary>
    [Fact]
    public void Of_what_has_opened_one_thing_is_told_between_two_songs()
    {
        using PlayedGame game = Open("Present");
        game.Until(static () => Manager.IsActiveScreen(MenuScreenType.Present));
        game.Wait(1);
        // Ids without a topic give null, which OfType drops. The query runs only when the list for
        // UpdateAll is built.
        IEnumerable<MasterTopic> topics = Enumerable.Range(1, 99).Select(MasterDataManager.Instance.GetMasterTopic).OfType<MasterTopic>();
        string[] told = [MasterTopic.TOPICTYPE_CHALLENGE_LIVE, MasterTopic.TOPICTYPE_FACILITY_CARD_SKILL];
        UserDataManager.Instance.UpdateAll(new UserDataAll
        {
            unreadUserTopics = [.. topics.Where(it => told.Contains(it.topicType)).Select(static it => new UserTopic { topicId = it.id })],
        });
        Manager.ChangeUIScreen(MenuScreenType.Home);
        game.UntilSeen("To the challenge");
        game.Tap("To the challenge"); // Meant for whoever stood there.
        game.Wait(0.5);
        game.Tap("Close");
        game.Wait(3);
        Assert.Empty(game.FindAll<FacilityReleaseDialog>());
        // Leaving and returning makes a new visit but plays no song, so the second topic has to
        // stay untold.
        game.WalkTo(LiveTop, [(Home, "Live")]);
        game.Wait(1);
        game.TapButton("backUIScreenButton");
        game.UntilSeen(Home);
        game.Wait(3);
        Assert.Empty(game.FindAll<FacilityReleaseDialog>());
    }

    [Fact]
    public void Whoever_has_found_a_place_is_not_told_that_it_has_opened()
    {
        using PlayedGame game = Open("Present");
        game.Until(static () => Manager.IsActiveScreen(MenuScreenType.Present));
        int market = MasterDataManager.Instance.GetMasterShopMap()!.Values.First(static it => it.areaId == FacilityReleaseDialog.MarketArea).id;
        // Each pair holds a topic and a way to its place that does not pass through the window
        // announcing it. Arriving there has to be enough to mark the topic as read on the server.
        foreach ((string told, Action find) in ((string, Action)[])
        [
            (MasterTopic.TOPICTYPE_CHALLENGE_LIVE, static () => Manager.PushUIScreen(MenuScreenType.ChallengeLiveCharacterSelect)),
            (MasterTopic.TOPICTYPE_FACILITY_CARD_SKILL, static () => new MissionWay("", MenuScreenType.PracticeCardSelect) { Argument = CardGrowthType.SkillPractice }.Go()),
            (MasterTopic.TOPICTYPE_ATTRIBUTE_AREA_ITEM_SHOP, () => ScreenLayerAreaShopBase.Open(market, Vector3.Zero)),
        ])
        {
            int topic = Enumerable.Range(1, 99).First(id => MasterDataManager.Instance.GetMasterTopic(id)?.topicType == told);
            game.Wait(1);
            // The topic becomes unread before the place is opened, because opening it has to be
            // what sends the request.
            UserDataManager.Instance.UpdateAll(new UserDataAll { unreadUserTopics = [new UserTopic { topicId = topic }] });
            find();
            // Each poll empties the log, so every request is looked at once, and it is enough that
            // one poll finds the right one.
            game.Until(() => TakeLog().Contains($"PUT user/{{me}}/topic/{topic}"));
        }
    }

    /// <summary>A mission of a thing for the town leads over a change of the area to the shop that sells it.</summary>
    [Fact]
    public void Home_leads_through_the_town_into_a_shop()
    {
        using PlayedGame game = Open("Home");
        game.UntilSeen(Home);
        MissionWay.Of(MasterBeginnerMission.BUY_AREA_ITEM)!.Go();
        game.Until(() => Manager.IsActiveScreen(MenuScreenType.AreaShop));
        // The area has to have changed beneath the shop, because closing the shop uncovers it and
        // shows its name.
        Assert.Equal(5, Manager.GetLayerComponent<ScreenLayerArea>(MenuScreenType.Area)!.AreaController.CurrentAreaId);
        game.Wait(1);
        Manager.BackUIScreen();
        game.UntilSeen("Lamp Row");
    }

    /// <summary>Whoever looks for stamps finds home among the shops.</summary>
    [Fact]
    public void A_singers_mission_leads_into_the_town()
    {
        using PlayedGame game = Open("Home");
        game.UntilSeen(Home);
        game.Wait(1);
        Manager.PushUIScreen(MenuScreenType.Mission);
        game.Until(static () => !Manager.IsUILayerWorking);
        foreach (UserArea area in UserDataManager.Instance.AreaList!.userAreas!)
        {
            // Areas without an unread talk are skipped; from the others the first unread one is
            // taken.
            if (area.actionSets?.FirstOrDefault(static own => own.status == UserActionSet.ACTION_SET_STATUS_UNREAD) is not { } news) continue;
            // The talk names a drawn figure, and only that figure's record names the character
            // which MissionWay expects.
            int singer = MasterDataManager.Instance.GetMasterCharacter2D(MasterDataManager.Instance.GetMasterActionSet(news.id)!.characterIds![0])!.characterId;
            MissionWay there = MissionWay.Of(MasterCharacterMission.READ_AREA_TALK, singer)!;
            // For a singer with an unread talk the way has to name the very area of that talk and
            // carry no hint.
            Assert.Equal((area.areaId, null), (there.AreaId, there.Hint));
        }

        Assert.NotNull(MissionWay.Of(MasterCharacterMission.READ_AREA_TALK)!.Hint); // Nobody is number 0.
        // The way starts from the mission screen, which has to give way until home is the active
        // screen again.
        MissionWay.Of(MasterCharacterMission.COLLECT_STAMP)!.Go();
        game.UntilSeen("The Floating Gardens");
        Assert.True(Manager.IsActiveScreen(MenuScreenType.Home));
    }
}
