/*
 * Checks the data a live is built from: the clock that turns a music position into seconds, the
 * background for a chosen mode, and the skills, cut-ins and deck drawn from the player's cards.
 * The last test fills the user and master tables first, because the constructors it calls look the
 * cards up there. Modes and tables are shared state, so a test sets what it needs before it reads.
 */
namespace Velmo.Client.Tests;

/// <summary>
/// In the clock cases 10 ms less 40 ms of latency would be -0.03 s and gives 0, yet three frames of
/// 1/60 s make it 0.02 s: the floor at zero applies to the sum.
/// </summary>
public sealed class BootDataTests : LiveTest
{
    /// <summary>At 1000 ms, heard 40 ms later.</summary>
    [Theory]
    [InlineData(1000, 3, 1.01f)]
    [InlineData(1000.5, 0, 0.9605f)]
    [InlineData(10, 0, 0f)]
    [InlineData(10, 3, 0.02f)]
    public void The_clock_goes_by_the_ear_and_by_the_hand(double position, int adjustment, float time) => Assert.Equal(
        time, new SongClock { Position = position, AudioLatency = 40, TimingAdjust = adjustment * LiveConfig.FrameTime }.Time, 1e-6f);

    [Theory]
    [InlineData(LiveSettingData.LiveModeType.High3D, MusicCategory.mv, MVQualityType.High)]
    [InlineData(LiveSettingData.LiveModeType.Mode2D, MusicCategory.image, MVQualityType.Default)]
    [InlineData(LiveSettingData.LiveModeType.Low, MusicCategory.none, MVQualityType.Default)]
    [InlineData((LiveSettingData.LiveModeType)9, MusicCategory.mv, MVQualityType.Default)]
    public void The_players_choice_becomes_a_background(LiveSettingData.LiveModeType mode, MusicCategory category, MVQualityType quality)
    {
        BootData.SetLiveMode(mode);
        Assert.Equal((category, quality), (BootData.MusicCategory, BootData.MVQualityType));
    }

    [Fact]
    public void Cards_that_the_player_lacks_are_left_out()
    {
        UserCard card = new() { cardId = 7, skillLevel = 2, defaultImage = "special_training" };
        UserDataManager.Instance.UpdateAll(new UserDataAll { userCards = [card], userDecks = [new() { deckId = 3, leader = 7, member2 = 7 }] });
        Master.Data.cards = new() { [7] = new() { id = 7, skillId = 1, assetbundleName = "res007" } };
        Master.Data.skills = new() { [1] = new() { id = 1 } };
        Master.Data.ingameCutinCharacters = new() { [1] = new() { id = 1, priority = 1 }, [2] = new() { id = 2, priority = 5, assetbundleName1 = "unheard" } };

        // Card 8 and character 3 have no entry, so whatever names them is dropped. The cut-ins
        // that remain come by falling priority, 5 before 1, hence ids 2 and 1.
        var drawn = new LiveEventData(
            [new() { cardId = 8 }, new() { cardId = 7 }],
            [new() { cardId1 = 7, cardId2 = 8, ingameCutinCharacterId = 1 }, Cutin(1), Cutin(2), Cutin(3)]);
        Assert.Equal([(7, 2)], drawn.Skills.Select(skill => (skill.CardId, skill.Level)));
        Assert.Equal([2, 1], drawn.Cutins.Select(cutin => cutin.Master.id));
        Assert.Equal(new CutinCardData("character/member_cutout_trm/res007", "dummy_cutin", "after_training", 2), drawn.Cutins[0].MainCard);

        var deck = new LiveDeckData(3);
        // The card is member2, index 1 of the deck, and this list holds 3 at index 1. Members
        // keeps its five places, while FormationMembers leaves the empty ones out.
        deck.AttachFormationInfo([4, 3, 2, 1, 0]);
        LiveDeckMember member = Assert.Single(deck.FormationMembers);
        Assert.Equal((7, true, 3, 5), (member.CardId, member.IsLeader, member.FormationIndex, deck.Members.Length));
        Assert.Contains("characeterId", TakeErrors()[0]); // These tables know neither the singer nor the power of the card.

        static IngameComboCutin Cutin(int character) => new() { cardId1 = 7, cardId2 = 7, ingameCutinCharacterId = character };
    }
}
