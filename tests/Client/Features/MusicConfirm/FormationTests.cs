/*
 * Checks two kinds of exchange: cards between the slots of a deck, and members between the dancing
 * places of a formation.
 */
namespace Velmo.Client.Tests;

public sealed class FormationTests : ScreenTest
{
    private readonly DeckView.DeckData deck;

    /// <summary>Card 6 is another one of singer 3, card 7 brings a sixth singer.</summary>
    public FormationTests()
    {
        CardTables.Load();
        CardTables.Add(6, singer: 3, power: 1);
        CardTables.Add(7, singer: 6, power: 1);
        deck = new DeckListView.DeckListData().DeckDatas[0];
    }

    /// <summary>Who is chosen for a slot, and who plays then. Nobody plays twice.</summary>
    [Theory]
    [InlineData(2, 1, "1 2 3 4 5")]
    [InlineData(4, 1, "1 4 3 2 5")]
    [InlineData(6, 1, "1 6 2 4 5")]
    [InlineData(6, 2, "1 2 6 4 5")]
    [InlineData(7, 0, "7 2 3 4 5")]
    public void A_character_plays_in_one_slot_alone(int card, int slot, string members)
    {
        // Card 4 already plays in slot 3, so it trades places with card 2. Card 6 in slot 1 sends
        // card 2 to slot 2, where singer 3 stood with card 3, and card 3 leaves the deck. Card 7
        // has a new singer and simply replaces card 1.
        deck.Place(new CardDeckCutOutViewDataBase(UserDataManager.Instance.GetCard(card), 0, slot));
        Assert.Equal(members, string.Join(' ', deck.MemberDatas.Select(static member => member.CardId)));
        // A member that moves must take the index of its new slot along.
        Assert.Equal([0, 1, 2, 3, 4], deck.MemberDatas.Select(static member => member.MemberIndex));
    }

    [Fact]
    public void Whoever_is_taken_for_a_place_sends_its_dancer_away()
    {
        int[] before = [0, 1, 2, 3, 4];
        var dialog = Manager.Show2ButtonDialog<DanceFormationDialog>()!;
        dialog.Setup(3, deck, before);
        DanceFormationCharacterIcon[] faces = [.. dialog.SceneObject.GetComponentsInChildren<DanceFormationCharacterIcon>(includeInactive: true)];
        // The icons outside a balloon are the three places; the others are the faces to choose
        // from.
        DanceFormationCharacterIcon[] places = [.. faces.Where(static face => face.GetComponentInParent<DanceFormationSelectBalloon>(includeInactive: true) is null)];
        places[1].OnClickIcon();
        faces.Except(places).ElementAt(4).OnClickIcon();
        // Member 4 takes place 1, and member 1 goes to position 4, behind the three that dance.
        Assert.Equal([0, 4, 2, 3, 1], dialog.EditFormations);
        Assert.Equal([1, 5, 3], places.Select(static place => place.CharacterId));
        // The dialog must edit its own list and leave the caller's array alone.
        Assert.Equal([0, 1, 2, 3, 4], before);
        TakeErrors(); // No pictures.
    }
}
