/*
 * Tests the data that the detail screen shows for a card, built from a card the player holds, from
 * a mere resource id, or from damaged rows. The view data work out power, levels, experience and
 * stories from the master tables when they are set up. A later change of the player's card shows
 * after SetupUserCardData.
 */
using static Velmo.Client.Tests.CardTables;

namespace Velmo.Client.Tests;

public sealed class CardViewDataTests : CardTest
{
    [Fact]
    public void A_card_is_shown_with_what_its_player_made_of_it()
    {
        User.GetCard(1)!.defaultImage = UserCard.DEFAULT_IMAGE_SPECIAL_TRAINING;
        var card = new CardDetailViewDataBase(User.GetCard(1));
        Assert.Equal((600, false, true, (byte)1), (card.TotalPowerIncludeBuff, card.IsIllustNormal, card.AllowGrowthOnDetail, card.Attribute));
        // At level 1 the card stands at 0 points and needs 50 for the next level; the skill needs
        // 10.
        Assert.Equal((0, 50, 0, 10), (card.CardExpNeedNowLv, card.CardExpNeedNextLv, card.SkillExpNeedNowLv, card.SkillExpNeedNextLv));

        // Only the rows of the card's own level count: 200 + 300 + 400 = 900 at level 2, without
        // the three ones of level 1.
        Master.Data.cards![1].cardParameters = [.. Power(1, 1, 1, 1), .. Power(2, 200, 300, 400)];
        User.UpdateAll(new UserDataAll { userCards = [new() { cardId = 1, level = 2, skillLevel = 2 }] });
        card.SetupUserCardData(updatedUserCard: true);
        Assert.Equal((900, 2), (card.TotalPower, card.Lv));
        // Level 2 is the highest before training, and skill level 2 the highest of all, so this
        // level and the next need the same.
        Assert.Equal((card.CardExpNeedNowLv, card.SkillExpNeedNowLv), (card.CardExpNeedNextLv, card.SkillExpNeedNextLv));
    }

    [Fact]
    public void A_card_that_nobody_holds_has_no_power()
    {
        // The story with the lower id has the higher release condition, and is shown last.
        Master.Data.cardEpisodes = new()
        {
            [1] = new() { id = 1, cardId = 2, title = "Later", releaseConditionId = 5 }, [2] = new() { id = 2, cardId = 2, title = "First", releaseConditionId = 1 },
        };
        var card = new CardDetailViewDataBase(new UserResource { resourceId = 2 });
        Assert.Equal((1, 1, 0, true), (card.Lv, card.SkillLv, card.TotalPowerIncludeBuff, card.IsIllustNormal));
        Assert.Equal(("First", "Later", true, true), (card.EpisodeNameFirst, card.EpisodeNameLast, card.IsLockEpisodeFirst, card.IsUnreadEpisodeLast));
        Assert.False(card.AllowGrowthOnDetail);
    }

    [Fact]
    public void Damaged_data_cost_a_line_in_the_log()
    {
        var unknown = new CardDetailViewDataBase(new UserCard { cardId = 99, level = 3 });
        // Id and level come from the player's row and survive; power needs the master row and is
        // 0.
        Assert.Equal((99, 3, 0, 0), (unknown.CardId, unknown.Lv, unknown.TotalPower, unknown.GetTotalPowerBy(CardParameterType.param1)));
        Assert.Contains("Not found Master Card. cardId.99", Assert.Single(TakeErrors()));

        var wordy = new CardDetailViewDataBase(new UserCard { cardId = 1, level = 1, episodes = [new(), new(), new()] });
        // The set-up ends early: the next level shows 0 points, where a sound card at level 1
        // shows 50.
        Assert.Equal((true, null, 0), (wordy.ExistEpisode, wordy.EpisodeNameFirst, wordy.CardExpNeedNextLv));
        Assert.Contains("episodes.Length is different", Assert.Single(TakeErrors()));
    }
}
