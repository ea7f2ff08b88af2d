namespace Velmo;

/// <summary>What light and water tell of the best card: not always all they know.</summary>
/// <param name="Omen">The light that wakes under the water.</param>
/// <param name="Reflection">What the mirror shows, and whether it breaks.</param>
public readonly record struct RaritySuggestion(string Omen, string Reflection)
{
    private const int Sides = 10000, Half = Sides / 2;

    /// <param name="dice">Gives a number from 0 up to, but without, the one it is given.</param>
    public static RaritySuggestion Throw(CardRarityType best, Func<int, int> dice)
    {
        int first = dice(Sides), second = dice(Sides);
        return best switch
        {
            CardRarityType.Rare4 when first < Half => new RaritySuggestion("eff_9200_omoi_r04", "eff_9200_hansya_r03_r04"),
            CardRarityType.Rare4 when second < Half => new RaritySuggestion("eff_9200_omoi_r03", "eff_9200_hansya_r03_r04"),
            // Nothing but the card itself tells.
            CardRarityType.Rare4 => new RaritySuggestion("eff_9200_omoi_r03", "eff_9200_omoi_r03"),
            CardRarityType.Rare3 => new RaritySuggestion("eff_9200_omoi_r03", "eff_9200_hansya_r03"),
            _ => new RaritySuggestion("eff_9200_omoi_r02", "eff_9200_hansya_r02"),
        };
    }
}
