namespace Velmo;

/// <summary>What is drawn around the picture of a card: its rarity is the frame and the stars; then attribute and master rank.</summary>
public sealed class CardMarks : Component
{
    private static readonly Gradient[] Frames =
    [
        new(Color.Parse("#C9D2E4"), Color.Parse("#A9B5CC"), 135), new(Color.Parse("#8FD3F7"), Color.Parse("#4BA8E8"), 135),
        new(Color.Parse("#FFD978"), Color.Parse("#FFAE1A"), 135), new(Color.Parse("#FF9CC4"), Color.Parse("#8F7BE0"), 135),
    ];

    [Part] private readonly Box? frameImage = null;
    [Part] private readonly CustomImage[] rarityImages = null!;
    [Part] private readonly CustomImage attributeImage = null!;
    [Part] private readonly SceneObject? masterLv = null;
    [Part] private readonly CustomText? masterLvText = null;

    /// <summary>A card without master data leaves everything as it is.</summary>
    public void Show(CardViewDataBase card)
    {
        if (card.MasterCard is not { } master) return;
        if (master.rarity >= 1 && master.rarity <= Frames.Length) frameImage?.Rim = Frames[master.rarity - 1];
        else LogUtility.LogError("範囲外のレアリティ.cardId{0},rarity{1}", master.id, master.rarity);
        if (card.Attribute is >= (byte)CardAttributeType.cute and <= (byte)CardAttributeType.mysterious)
            attributeImage.SpriteName = $"icon_attribute_{(CardAttributeType)card.Attribute}";
        else LogUtility.LogError("範囲外の属性.cardId{0},attr{1}", master.id, card.Attribute);

        SetRarityStar(master.rarity, card.IsTraining);
        masterLv?.SetActive(CardUtility.ActiveDisplayMasterLv(card.MasterLv));
        if (masterLvText is not null) masterLvText.Content = $"{card.MasterLv}";
    }

    public void SetRarityStar(int rarity, bool isTraining)
    {
        for (int i = 0; i < rarityImages.Length; i++)
        {
            rarityImages[i].SceneObject.SetActive(i < rarity);
            TurnStar(i, isTraining ? 1 : 0);
        }
    }

    /// <summary>Turns a star around: 0 is its first side, 1 the one that it has after special training.</summary>
    public void TurnStar(int star, float share)
    {
        rarityImages[star].SpriteName = share >= 0.5f ? "icon_rarity_4" : "icon_rarity";
        rarityImages[star].RectTransform.LocalScale = new Vector3(MathF.Abs(MathF.Cos(share * MathF.PI)), 1 + 0.35f * MathF.Sin(share * MathF.PI), 1);
    }
}
