/*
 * Gives Celebrate a callback that starts the Setup of the overlay without waiting for it; the base
 * class reaches the same overlay through Overlay.
 */
namespace Velmo;

/// <summary>A unit has reached a higher rank.</summary>
public sealed class UnitRankUpDialog : RankUpDialogBase
{
    [Part] private readonly RankUpUnit rankupPrefab = null!;

    protected override RankUpOverlay Overlay => rankupPrefab;

    public void Setup(UnitType unitType, int beforeRank, int afterRank) =>
        Celebrate(() => rankupPrefab.Setup(unitType, beforeRank, afterRank).Forget());
}
