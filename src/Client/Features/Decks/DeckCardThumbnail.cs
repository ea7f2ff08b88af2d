namespace Velmo;

/// <summary>A member as a small square card.</summary>
public sealed class DeckCardThumbnail : DeckCardViewBase
{
    [Part] private readonly UIPartsCardThumbnail cardThumbnail = null!;

    public override void Setup(
        CardDeckCutOutViewDataBase data, Action<CardDeckCutOutViewDataBase>? onClick, Action<CardDeckCutOutViewDataBase>? onLongPress)
    {
        base.Setup(data, onClick, onLongPress);
        if (data.ExistsCard()) cardThumbnail.Setup(new CardThumbnailViewDataBase(data.UserCard));
    }

    /// <summary>The view around it takes the taps.</summary>
    protected override void OnFirstFrame() => cardThumbnail.Interactable = false;
}
