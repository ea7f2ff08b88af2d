/*
 * Hands a card's view data with its click and long-press callbacks straight to the thumbnail part;
 * subclasses can override Setup.
 */
namespace Velmo;

/// <summary>A card in a <see cref="CardList"/>.</summary>
public class CardListCell : ListViewItem
{
    [Part] protected readonly UIPartsCardThumbnail cardThumbnail = null!;

    public virtual void Setup(
        CardThumbnailViewDataBase data, Action<CardThumbnailViewDataBase>? onClick, Action<CardThumbnailViewDataBase>? onLongPress) =>
        cardThumbnail.Setup(data, onClick, onLongPress);
}
