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
        Assert.DoesNotContain(TakeLog(), static call => call.Contains("/topic/"));
        game.Tap("Close");
        game.Until(static () => UserDataManager.Instance.GetUnreadRuleSlideTopics()!.All(static topic => topic.topicTypeId != 3));
        Assert.Single(TakeLog(), static call => call.Contains("/topic/"));

        TutorialUtility.ShowTutorialSlideByType(MasterRuleSlide.MULTI_LIVE);
        game.Wait(1);
        Assert.False(game.Sees("How it works"));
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
        game.Tap("Things for\nthe squares");
        Assert.True(game.Sees("What it does"));
        Assert.Equal(unread, UserDataManager.Instance.GetUnreadRuleSlideTopics()!.Length);
    }
}
