namespace Velmo;

/// <summary>A tall card that shows its person from the head to the waist, where the card plays.</summary>
public sealed class UIPartsCardThumbnailXL : UIPartsCardThumbnail
{
    private static readonly Color Gold = Color.Parse("#FFC84D"), Violet = Color.Parse("#FF7CC8");

    [Part] private readonly CardCutOut cardImage = null!;
    [Part] private readonly Box glow = null!;

    public void Unload() => cardImage.Unload();

    protected override void ShowPicture(CardThumbnailViewDataBase data, string pictureName)
    {
        cardImage.Show(data, "deck");
        glow.SceneObject.SetActive(false);
    }

    /// <summary>Light behind what is rare.</summary>
    public void Glow(int rarity)
    {
        glow.SceneObject.SetActive(rarity >= (int)CardRarityType.Rare3);
        Color light = rarity >= (int)CardRarityType.Rare4 ? Violet : Gold;
        glow.Shadows = [new Shadow(light, default, Blur: 24), new Shadow(light, default, Blur: 56)];
    }
}
