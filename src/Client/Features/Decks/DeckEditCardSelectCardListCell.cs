namespace Velmo;

/// <summary>A card that may come into a deck, or is there already.</summary>
public sealed class DeckEditCardSelectCardListCell : CardListCell
{
    [Part] private readonly SceneObject leaderMark = null!;
    [Part] private readonly SceneObject memberMark = null!;
    [Part] private readonly SceneObject selectObj = null!;

    /// <summary>What the card is in the deck.</summary>
    public enum EditType
    {
        Nothing = 0,
        NoLeaderMember = 1,
        Leader = 2,
    }

    public override void Setup(
        CardThumbnailViewDataBase data, Action<CardThumbnailViewDataBase>? onClick, Action<CardThumbnailViewDataBase>? onLongPress)
    {
        base.Setup(data, onClick, onLongPress);
        var card = (ViewData)data;
        leaderMark.SetActive(card.Type == EditType.Leader);
        memberMark.SetActive(card.Type == EditType.NoLeaderMember);
        selectObj.SetActive(card.IsSelect);
    }

    /// <param name="isPicked">Asked with the id of the card, whenever it is shown.</param>
    public sealed class ViewData(UserCard userCard, EditType type, Predicate<int> isPicked) : CardThumbnailViewDataBase(userCard)
    {
        public EditType Type { get; } = type;

        public bool IsSelect => isPicked(CardId);
    }
}
