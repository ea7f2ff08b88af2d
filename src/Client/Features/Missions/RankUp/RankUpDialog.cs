/*
 * Hands the ranks to its overlay when the dialog opens; the base class keeps the call until then.
 */
namespace Velmo;

/// <summary>The player has reached a higher rank.</summary>
public sealed class RankUpDialog : RankUpDialogBase
{
    [Part] private readonly RankUpPlayer rankupPrefab = null!;

    protected override RankUpOverlay Overlay => rankupPrefab;

    /// <summary>
    /// Not awaited, so opening does not wait the half second before taps count.
    /// </summary>
    public void Setup(int beforeRank, int afterRank, int beforeBoost, int afterBoost) =>
        Celebrate(() => rankupPrefab.Setup(beforeRank, afterRank, beforeBoost, afterBoost).Forget());
}
