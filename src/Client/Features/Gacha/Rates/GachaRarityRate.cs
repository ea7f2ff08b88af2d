using System.Globalization;

namespace Velmo;

/// <summary>The chances of four, three and two stars. What cannot come is not shown.</summary>
public sealed class GachaRarityRate : Component
{
    [Part] private readonly SceneObject[] raritySetting = null!;
    [Part] private readonly CustomText[] rate = null!;

    public void Setup(MasterGacha gacha)
    {
        float[] rates = [gacha.rarity4Rate, gacha.rarity3Rate, gacha.rarity2Rate];
        for (int i = 0; i < rates.Length; i++)
        {
            rate[i].Content = string.Create(CultureInfo.InvariantCulture, $"{rates[i]}%");
            raritySetting[i].SetActive(rates[i] > 0);
        }
    }
}
