namespace Velmo;

/// <summary>A member as a card that stands on the stage.</summary>
public sealed class DeckCardView : DeckCardViewBase
{
    [Part] private readonly CardCutOut cardImage = null!;
    [Part] private readonly CustomText lvText = null!;

    public override void Setup(
        CardDeckCutOutViewDataBase data, Action<CardDeckCutOutViewDataBase>? onClick, Action<CardDeckCutOutViewDataBase>? onLongPress)
    {
        base.Setup(data, onClick, onLongPress);
        if (!data.ExistsCard()) return;
        if (data.MasterCard is null)
        {
            LogUtility.LogError("Not found Master Card. cardId{0}", data.CardId);
            return;
        }

        cardImage.Show(data, "deck");
        this.GetComponent<CardMarks>()!.Show(data);
        UpdateLvDisplay();
    }

    /// <summary>Shows a card that stands in no deck and is only looked at.</summary>
    public void ShowAlone(UserCard card)
    {
        Setup(new CardDeckCutOutViewDataBase(card, 0, 1), null, null);
        UpdateLeaderDisplay();
        EnableToutch = false;
    }

    /// <summary>Shows another level than the card has, while it counts up to it.</summary>
    public void ShowLv(int lv)
    {
        if (ViewData is null) return;
        ViewData.Lv = lv;
        UpdateLvDisplay();
    }

    public void UpdateLvDisplay() => lvText.Content = $"Lv.{ViewData?.Lv}";
}
