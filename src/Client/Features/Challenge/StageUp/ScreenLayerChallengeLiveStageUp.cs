/*
 * Celebrates a new challenge stage on a screen of its own. The caller adds the screen and then
 * hands over the ranks and a callback through SetData. Celebrate passes them to the overlay, and
 * OnFinished offers the callback to the base class.
 */
namespace Velmo;

/// <summary>Celebrates the new stage of a character.</summary>
public sealed class ScreenLayerChallengeLiveStageUp : ScreenLayerRankUpBase
{
    [Part] private readonly RankUpStage rankup = null!;

    /// <summary>
    /// Until SetData is called this is an empty record without a callback.
    /// </summary>
    public ViewData RankUpViewData { get; private set; } = new();

    protected override RankUpOverlay Overlay => rankup;

    protected override MenuScreenType ScreenType => MenuScreenType.ChallengeLiveStageUp;

    protected override Action? OnFinished => RankUpViewData.OnFinished;

    public void SetData(ViewData data) => RankUpViewData = data;

    protected override void Celebrate() => rankup.Setup(RankUpViewData).Forget();

    public sealed record ViewData
    {
        public int CharacterId { get; init; }

        /// <summary>The stage after the live.</summary>
        public int CurrentRank { get; init; }

        public int PrevRank { get; init; }

        public Action? OnFinished { get; init; }
    }
}
