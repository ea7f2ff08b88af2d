/*
 * Opens help slides over the inventory and checks when a topic counts as read, both in the
 * client's data and in the requests to the server. The topic is reported when the last page is
 * closed, and it stays unread if the server refuses or if there was nothing to show.
 */
namespace Velmo.Client.Tests;

public sealed class HelpTests : ServedTest
{
    [Fact]
    public void Whoever_closes_the_last_page_has_read_it()
    {
        using PlayedGame game = Open("Inventory");
        game.Wait(1);
        TakeLog();
        TutorialUtility.ShowTutorialSlideByType(MasterRuleSlide.MULTI_LIVE);
        game.UntilSeen("How it works");
        game.Wait(1);
        game.Tap("Next");
        game.Wait(1);
        game.Tap("Back");
        game.Wait(1);
        game.Tap("Next");
        game.Wait(1);
        // Turning pages, even reaching the last one and going back, reports nothing yet; TakeLog
        // also empties the log for the count below.
        Assert.DoesNotContain(TakeLog(), static call => call.Contains("/topic/"));
        game.Tap("Close");
        game.Until(static () => UserDataManager.Instance.GetUnreadRuleSlideTopics()!.All(static topic => topic.topicTypeId != 3));
        Assert.Single(TakeLog(), static call => call.Contains("/topic/"));

        // Once read, the same call shows nothing.
        TutorialUtility.ShowTutorialSlideByType(MasterRuleSlide.MULTI_LIVE);
        game.Wait(1);
        Assert.False(game.Sees("How it works"));
    }

    /// <summary>Nobody is asked about it: the help comes once more.</summary>
    [Fact]
    public void Help_whose_reading_the_server_refuses_stays_unread_and_closes()
    {
        using PlayedGame game = Open("Inventory");
        game.Wait(1);
        Faults.Set("PUT user/*/topic/*", new Server.Fault { Status = 500, Times = 1 });
        int unread = UserDataManager.Instance.GetUnreadRuleSlideTopics()!.Length;
        TutorialUtility.ShowTutorialSlideByType(MasterRuleSlide.MULTI_LIVE);
        game.WalkTo("Close", [("How it works", "Next")]);
        game.Wait(0.5);
        game.Tap("Close");
        // Waits for the request as well as the dialog, so that the unread topics are compared
        // after the refusal has arrived.
        game.Until(static () => !ScreenManager.Instance.HasDialog() && APIManager.Instance.ExecuteAPICount == 0);
        Assert.Equal(unread, UserDataManager.Instance.GetUnreadRuleSlideTopics()!.Length);
        // The inventory underneath answers a tap again, so nothing invisible is left lying over
        // it.
        game.Tap("Things for\nthe town");
        Assert.True(game.Sees("What it does"));
        game.TakeErrors();
    }

    [Theory]
    [InlineData(MasterRuleSlide.VIRTUAL_IN_LIVE)] // Without a page.
    [InlineData(MasterRuleSlide.WAITING_ROOM)] // Without a bundle.
    public void A_help_that_shows_nothing_is_never_seen_and_stays_unread(string type)
    {
        using PlayedGame game = Open("Inventory");
        game.Wait(1);
        int unread = UserDataManager.Instance.GetUnreadRuleSlideTopics()!.Length;
        TutorialUtility.ShowTutorialSlideByType(type);
        game.Wait(1);
        Assert.False(game.Sees("How it works"));
        // A help that fails to appear must not block the screen either, so a tap has to get
        // through.
        game.Tap("Things for\nthe town");
        Assert.True(game.Sees("What it does"));
        Assert.Equal(unread, UserDataManager.Instance.GetUnreadRuleSlideTopics()!.Length);
    }
}
