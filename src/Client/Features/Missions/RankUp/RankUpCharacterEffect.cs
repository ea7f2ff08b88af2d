/*
 * Fills the picture of a character's higher rank while it is still hidden.
 */
using System.Globalization;

namespace Velmo;

public sealed class RankUpCharacterEffect : RankUpEffect
{
    [Part] private readonly CustomText totalPowerBonusText = null!;

    public void Setup(int characterId, int beforeRank, int afterRank, float totalPowerBonus)
    {
        singer.Setup(characterId);
        ShowEqual(beforeRank, afterRank);
        // Invariant, so that 2.5 reads +2.5% even where the culture writes a comma.
        totalPowerBonusText.Content = string.Create(CultureInfo.InvariantCulture, $"+{totalPowerBonus}%");
    }
}
