/*
 * Plays the mission pages as a player would, with a server answering: each test opens a page,
 * waits until a text is seen, taps by text and then looks at the screen or at the requests that
 * went out. Received reduces the logged PUT calls to the last part of their path, which is the
 * kind of mission. Waiting for a text or for the layers to finish comes before the next touch,
 * since pages and dialogs need frames to appear.
 */
using Velmo.Server;

namespace Velmo.Client.Tests;

public class MissionTests : ServedTest
{
    /// <summary>Of which kinds rewards were asked for.</summary>
    private string[] Received => [.. TakeLog().Where(static call => call.StartsWith("PUT") && call.Contains("/mission/")).Select(static call => call.Split('/')[^1])];

    [Fact]
    public void A_touch_takes_a_reward_and_the_next_mission_stands_there()
    {
        using PlayedGame game = Open("Mission");
        game.UntilSeen("Any time");
        game.Wait(0.6);
        game.Tap("Any time");
        game.UntilSeen("Clear 20 songs.");
        game.Wait(0.3);
        game.Tap("Clear 20 songs.");
        game.UntilSeen("Rewards");
        // The successor must already be in the list while the rewards are still being shown,
        // before OK is tapped.
        Assert.True(game.Sees("Clear 50 songs."));
        game.Wait(0.8);
        game.Tap("OK");
        game.Wait(0.5);
        // Comparing the whole list also proves that one touch sent one request and not two.
        Assert.Equal(["normal_mission"], Received);
    }

    [Fact]
    public void One_mission_goes_out_by_its_number_alone()
    {
        using PlayedGame game = Open("Mission");
        game.UntilSeen("Any time");
        game.Wait(0.6);
        game.Tap("Any time");
        game.UntilSeen("Clear 20 songs.");
        game.Wait(0.3);
        // The id is looked up by the sentence, so the test does not depend on numbering; Single
        // throws if two missions carry the same sentence.
        int id = MasterDataManager.Instance.GetMasterNormalMissions()!.Values.Single(static it => it.sentence == "Clear 20 songs.").id;
        // The tap is handed over as an action because it causes the call to be read. The body is
        // compared as a whole, so any further field would fail here.
        Assert.Equal($$"""{"missionIds":[{{id}}]}""", ReadNextCall(game, "PUT", () => game.Tap("Clear 20 songs.")));
    }

    [Theory]
    [InlineData("read_unit_story_mastnine", "To the stories", "The Nine O'Clock Boat")]
    [InlineData(MasterNormalMission.SET_VIRTUAL_LIVE_STAMP, "To your stamps", "Stamps")]
    [InlineData(MasterNormalMission.INHERIT_DATA, "To the password", "Moving your data")]
    [InlineData(MasterNormalMission.SET_HONOR, "To your profile", "How others see you")]
    public void A_mission_leads_where_its_button_says_and_back(string type, string button, string goal)
    {
        using PlayedGame game = Open("Mission", player: "new");
        game.UntilSeen("First steps");
        // The mission is made by hand and has no rewards, so a button can be tested by its type
        // alone, whether or not this player has such a mission.
        var mission = new MasterNormalMission { normalMissionType = type, requirement = 1, rewards = [] };
        ScreenManager.Instance.Show2ButtonDialog<NormalMissionDetailDialog>()!.Setup(new NormalMissionCell.ViewData(mission, null, null));
        game.UntilSeen(button);
        game.Tap(button);
        game.UntilSeen(goal);
        // The goal's text can be seen while the layer is still at work, so the test waits for the
        // end of that before it reads the help and goes back.
        game.Until(static () => !ScreenManager.Instance.IsUILayerWorking);
        game.ReadHelp();
        game.Wait(0.5);
        game.Press(Key.Escape);
        game.UntilSeen("First steps");
    }

    [Fact]
    public void Whoever_has_put_on_a_title_for_a_mission_comes_back_to_it()
    {
        using PlayedGame game = Open("Mission", player: "new");
        game.UntilSeen("First steps");
        game.Until(static () => !ScreenManager.Instance.IsUILayerWorking);
        game.ReadHelp();
        // The screens are stacked on the mission page in the order in which a player would reach
        // them: first the profile, then the titles.
        foreach (MenuScreenType screen in (MenuScreenType[])[MenuScreenType.PlayerProfile, MenuScreenType.HonorSetting])
        {
            ScreenManager.Instance.PushUIScreen(screen);
            game.Until(() => !ScreenManager.Instance.IsUILayerWorking && ScreenManager.Instance.IsActiveScreen(screen));
            game.ReadHelp();
            game.Wait(0.5);
        }

        // Each Escape may take away one screen only: from the titles to the profile, from there to
        // the missions. Skipping the profile or stopping at it fails here.
        foreach (MenuScreenType screen in (MenuScreenType[])[MenuScreenType.PlayerProfile, MenuScreenType.Mission])
        {
            game.Press(Key.Escape);
            game.Until(() => ScreenManager.Instance.GetCurrentUIScreenType() == screen && !ScreenManager.Instance.IsUILayerWorking);
            game.Wait(0.5);
        }
    }

    /// <summary>Refusals, and a line that is cut when the server has stored the reward.</summary>
    [Theory]
    [InlineData("Mission", "Rewards", 400, null)]
    [InlineData("Mission", "Rewards", null, 0)]
    [InlineData("CharacterRankMission", "Closer than before", 400, null)]
    [InlineData("CharacterRankMission", "Closer than before", 500, null)]
    [InlineData("CharacterRankMission", "Closer than before", null, 0)]
    public void What_goes_wrong_leaves_a_screen_on_which_the_next_touch_works(string page, string reward, int? status, int? cutsAfter)
    {
        using PlayedGame game = Open(page);
        game.UntilSeen("Collect all");
        game.Wait(0.6);
        // On the mission page the button is used under this tab; the page for singers has no such
        // step.
        if (page == "Mission") game.Tap("Any time");
        game.Wait(0.6);
        // Times = 1 spoils only the first request, so the same touch further down reaches the
        // server undisturbed and has to bring the reward.
        Faults.Set("PUT user/*/mission/*", new Fault { Status = status, CutsAfter = cutsAfter, Times = 1 });
        game.Tap("Collect all");
        game.UntilSeen("OK");
        game.Wait(0.3);
        // Closes the message about the failure. A page that stayed locked after it would never
        // show the reward below.
        game.Tap("OK");
        game.Wait(0.5);
        game.Tap("Collect all");
        game.UntilSeen(reward);
        // Takes away the errors that the spoiled request left, without checking their wording.
        game.TakeErrors();
    }

    [Fact]
    public void A_point_for_a_singer_is_counted_before_its_rank_is_celebrated()
    {
        using PlayedGame game = Open("CharacterRankMission");
        game.UntilSeen("Collect all");
        game.Wait(0.6);
        game.Tap("Collect all");
        game.UntilSeen("Closer than before");
        // The two texts are awaited in this order, so a celebration that pushed the counted point
        // aside would fail at the line before.
        game.UntilSeen("Singer rank up!");
        game.Wait(1);
        Assert.False(game.Sees("Closer than before"));
        game.TapAt(null);
        game.UntilSeen("Rewards of the new rank");
        Assert.True(game.Sees("Singer rank 6"));
        // The old rank beside the new one would mean that the page was not brought up to date.
        Assert.False(game.Sees("Singer rank 5"));
        Assert.Equal(["character_mission"], Received);
    }
}
