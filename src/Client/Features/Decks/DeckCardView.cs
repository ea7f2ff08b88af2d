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

    /// <summary>Levels below 10 take the room of two digits.</summary>
    public void UpdateLvDisplay() => lvText.Content = $"Lv.{(ViewData?.Lv <= 9 ? "  " : "")}{ViewData?.Lv}";
}
