/*
 * Checks decks without a screen: their power, what may be saved, how cards change places, and what
 * happens without a main deck. CardTest supplies the tables and a first deck of cards 1 to 5, and
 * the tests add cards or bonuses before building a DeckListData, which makes the deck views from
 * the user's data. Members writes a deck as its card ids in slot order, with 0 for an empty slot.
 */
using static Velmo.Client.Tests.CardTables;

namespace Velmo.Client.Tests;

public sealed class DeckDataTests : CardTest
{
    [Fact]
    public void The_power_of_a_deck_has_four_parts()
    {
        Master.Data.cards![1].cardParameters = Power(1, 600, 320, 80);
        Master.Data.characterRanks = new() { [1] = new() { characterId = 1, characterRank = 1, power2BonusRate = 12.5f } };
        Master.Data.honors = new() { [1] = new() { id = 1, levels = [new() { level = 1, bonus = 10 }, new() { level = 2, bonus = 25 }] } };
        SetEffects(new MasterAreaItemLevel { targetUnit = "any", targetCardAttr = "any", power1BonusRate = 25 });
        User.UpdateAll(new UserDataAll { userHonors = [new() { honorId = 1, level = 2 }], userDecks = [new() { deckId = 1, leader = 1, member1 = 1 }] });

        DeckView.DeckData deck = new DeckListView.DeckListData().DeckDatas[0];
        // The cards give 600 + 320 + 80 = 1000. The area item adds 25% of the first value, 150,
        // and the character rank 12.5% of the second, 40. The title is held at level 2 and adds
        // 25, which makes 1215. Without items and titles 1040 remain.
        Assert.Equal((1000, 150, 40, 1215), (deck.GetTotalPower(), deck.GetAreaItemPower(), deck.GetCharacterRankBonusPower(), deck.GetTotalPowerIncludeBuff()));
        Assert.Equal(1215, new LiveDeckData(1).TotalPowerIncludeBuff);
        Assert.Equal(1215, new LiveDeckData([1]).TotalPowerIncludeBuff);
        // There is no deck 2, and its power is 0.
        Assert.Equal((1215, 0), (DeckUtility.GetMainDeckTotalPower(includeBuff: true), DeckUtility.GetTotalPowerByDeckId(2, includeBuff: true)));
        // Somebody else's town and titles count in that player's deck.
        Assert.Equal(1040, deck.GetTotalPowerIncluedBuff([], []));

        // The deck was built before the title went, yet it gives 1215 - 25 = 1190: titles are
        // looked up when the sum is asked for.
        User.UpdateAll(new UserDataAll { userHonors = [] });
        Assert.Equal(1190, deck.GetTotalPowerIncludeBuff());
    }

    /// <summary>Freshly built decks are measured against the main deck.</summary>
    [Fact]
    public void A_deck_that_matches_is_stronger_once_it_knows_itself()
    {
        SetEffects(Effect(25, attribute: "cute", whenAllMatch: 50));
        // A cool card leading the main deck keeps it from matching throughout, while deck 2
        // consists of cute cards.
        Master.Data.cards![6] = new() { id = 6, characterId = 1, rarity = 3, attr = "cool", skillId = 1, cardParameters = Power(1, 0, 0, 0) };
        User.UpdateAll(new UserDataAll
        {
            userCards = [.. User.CardMap!.Values, new() { cardId = 6, level = 1 }],
            userDecks =
            [
                new() { deckId = 1, leader = 6, member1 = 6, member2 = 2, member3 = 3, member4 = 4, member5 = 5 },
                new() { deckId = 2, leader = 1, member1 = 1, member2 = 2, member3 = 3, member4 = 4, member5 = 5 },
            ],
        });
        DeckView.DeckData second = new DeckListView.DeckListData().DeckDatas[1];
        // At first each card gets 25%, or 150, because the main deck does not match. UpdateData
        // measures the deck against itself, and the rate of 50% gives 300.
        Assert.Equal(5 * 150, second.GetAreaItemPower());
        second.UpdateData();
        Assert.Equal(5 * 300, second.GetAreaItemPower());
    }

    [Fact]
    public void Only_what_has_changed_is_saved()
    {
        var decks = new DeckListView.DeckListData();
        DeckView.DeckData dawn = decks.DeckDatas[0], empty = decks.DeckDatas[2];
        // An empty deck may be saved and so may a full one; one with a gap may not, as the copy
        // shows below.
        Assert.Equal(("Deck 03", null, true, 0), (empty.Name, empty.UserDeck, empty.EnabledSaveDeck(), empty.GetConvertedUserDeck()!.leader));
        Assert.True(dawn.IsSameUserDeck(User.DeckList!.userDecks![0]));

        var copy = new DeckView.DeckData(dawn);
        // Adding a member who is already there and removing an empty one both change nothing, so
        // the copy still has its five.
        copy.Add(dawn.MemberDatas[0]);
        copy.RemoveCharacter(empty.MemberDatas[0]);
        Assert.True(copy.IsEnoughMemberDeck());
        copy.RemoveCharacter(dawn.MemberDatas[1]);
        Assert.False(copy.EnabledSaveDeck());
        // The original keeps card 2, so the copy has member slots of its own. The emptied slot
        // keeps its index, 1.
        Assert.Equal((true, false, 1), (dawn.ContainsCard(2), copy.ContainsCard(2), copy.MemberDatas[1].MemberIndex));
        copy.Add(dawn.MemberDatas[1]);
        Assert.True(copy.IsSameUserDeck(dawn.UserDeck));
        // The name counts as a change even when the members are the same.
        copy.Name = "Dusk";
        Assert.False(copy.IsSameUserDeck(dawn.UserDeck));
        Assert.False(decks.ExistsDesabledSaveDeck());
    }

    [Theory]
    [InlineData(1, 4, "1 4 3 2 5")]
    [InlineData(3, 6, "1 2 6 4 5")] // Another card of singer 3, who stood in slot 2.
    public void A_card_that_plays_already_changes_places(int slot, int card, string members)
    {
        Add(6, singer: 3, power: 1000);
        DeckView.DeckData deck = new DeckListView.DeckListData().DeckDatas[0];
        // Slots count from 0. Card 4 goes to slot 1 and card 2 from there to slot 3, where 4
        // stood. Card 6 is placed in slot 2, takes over from card 3 of the same singer, and moves
        // nobody else.
        deck.Place(new CardDeckCutOutViewDataBase(card, 0, card == 6 ? 2 : slot));
        Assert.Equal(members, Members(deck));
    }

    /// <summary>Singers 4 and 3 come to the front, the latter with another card.</summary>
    [Fact]
    public void Nobody_plays_twice_when_fewer_than_five_are_found()
    {
        Add(6, singer: 3, power: 1000);
        DeckView.DeckData deck = new DeckListView.DeckListData().DeckDatas[0];
        // Cards 4 and 6 take slots 0 and 1 from cards 1 and 2. The old slots of singers 4 and 3
        // are emptied, not refilled, so the deck has gaps and cannot be saved.
        deck.PlaceFirst([4, 6]);
        Assert.Equal("4 6 0 0 5", Members(deck));
        Assert.False(deck.EnabledSaveDeck());
    }

    [Fact]
    public void A_player_without_a_main_deck_can_still_choose_one()
    {
        // Deck ids count from 1 and the index from 0, so id 4 leads to index 3. The list has ten
        // places whether or not a deck is stored there.
        User.information!.userGamedata!.deck = 4;
        var decks = new DeckListView.DeckListData();
        Assert.Equal((3, 10, true), (decks.MainDeckIndex, decks.DeckDatas.Length, decks.DeckDatas[3].IsEmptyDeck()));
        Assert.Equal((0, 0), (DeckUtility.GetMainDeckTotalPower(includeBuff: true), DeckUtility.GetMainDeckCharacterIds().Count));
        Assert.NotEmpty(TakeErrors());
        // Singer 9 is not in deck 1, and the answer falls back on card 1, which stands first.
        Assert.Equal((3, 1), (DeckUtility.GetCardIdByGameCharacter(1, 3), DeckUtility.GetCardIdByGameCharacter(1, 9)));
    }

    private static string Members(DeckView.DeckData deck) => string.Join(' ', deck.MemberDatas.Select(static it => it.CardId));
}
