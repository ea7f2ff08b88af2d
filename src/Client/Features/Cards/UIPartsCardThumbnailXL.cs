namespace Velmo;

/// <summary>A tall card that shows its person from the head to the waist, where the card plays. What is rare glows.</summary>
public sealed class UIPartsCardThumbnailXL : UIPartsCardThumbnail
{
    private static readonly Color Gold = Color.Parse("#FFC84D"), Violet = Color.Parse("#FF7CC8");

    [Part] private readonly CardCutOut cardImage = null!;
    [Part] private readonly Box glow = null!;

    public void Unload() => cardImage.Unload();

    protected override void ShowPicture(CardThumbnailViewDataBase data, string pictureName)
    {
        cardImage.Show(data, "deck");
        int rarity = data.MasterCard!.rarity;
        glow.SceneObject.SetActive(rarity >= (int)CardRarityType.Rare3);
        Color light = rarity >= (int)CardRarityType.Rare4 ? Violet : Gold;
        glow.Shadows = [new Shadow(light, default, Blur: 24), new Shadow(light, default, Blur: 56)];
    }
}
