namespace Velmo;

/// <summary>A deck in the row of all ten: a note, hollow while nobody is in it.</summary>
public sealed class DeckTabListCell : UIPartsTabListTextCell
{
    private const float GrowTime = 0.125f;

    [Part] private readonly SceneObject mainSettingObj = null!;
    [Part] private readonly Ellipse head = null!;
    [Part] private readonly RectTransform? note = null;

    /// <summary>How much larger the part "note" is while its deck is chosen.</summary>
    public float SelectedScale { get; set; } = 1;

    public override void Setup(ViewData data, Action<ViewData>? onSelect)
    {
        base.Setup(data, onSelect);
        UpdateMainSettingDisplay();
    }

    /// <summary>Shows whether this is the main deck, and whether there is anyone in it.</summary>
    public void UpdateMainSettingDisplay()
    {
        if (Data is not DeckViewData deck)
        {
            LogUtility.LogError("DeckViewDataではない");
            return;
        }

        mainSettingObj.SetActive(deck.IsMain);
        head.Fill = deck.IsEmpty ? ((Color)ColorUtility.FONT_COLOR_BLACK).WithAlpha(0.5f) : Color.White;
    }

    public override void ChangeSelectDisplay()
    {
        base.ChangeSelectDisplay();
        Text.Color = Color.White;
        note?.ScaleTo(SelectedScale, GrowTime);
    }

    public override void ChangeNotSelectedDisplay()
    {
        base.ChangeNotSelectedDisplay();
        note?.ScaleTo(1, GrowTime);
        Text.Color = Data is DeckViewData { IsEmpty: true } ? Color.White : ColorUtility.FONT_COLOR_BLACK;
    }

    public sealed class DeckViewData(DeckView.DeckData deck) : TextViewData(deck.DeckIndex, $"{deck.GetConvertedDeckId()}")
    {
        public bool IsMain { get; set; }

        public bool IsEmpty => deck.IsEmptyDeck();
    }
}
