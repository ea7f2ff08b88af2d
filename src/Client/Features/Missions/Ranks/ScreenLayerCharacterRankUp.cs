/*
 * Supplies the base layer with the overlay, the screen type and the data of a character's new
 * rank. The caller adds the screen and passes the data by SetData; the base calls Celebrate when
 * it initialises, and OnFinished when it has exited.
 */
namespace Velmo;

/// <summary>Celebrates the new rank of a character.</summary>
public sealed class ScreenLayerCharacterRankUp : ScreenLayerRankUpBase
{
    [Part] private readonly RankUpCharacter rankup = null!;

    public ViewData? RankUpViewData { get; set; }

    protected override RankUpOverlay Overlay => rankup;

    protected override MenuScreenType ScreenType => MenuScreenType.CharacterRankUp;

    protected override Action? OnFinished => RankUpViewData?.OnFinished;

    public void SetData(ViewData data) => RankUpViewData = data;

    protected override void Celebrate()
    {
        // Without data nothing is set up, and OnFinished is null as well.
        if (RankUpViewData is not { } data) return;
        rankup.Setup(data.masterCharacterRank.characterId, data.prevRank, data.currentRank, CardUtility.GetCharacterRankRate(data.masterCharacterRank)).Forget();
    }

    public sealed class ViewData
    {
        public required MasterCharacterRank masterCharacterRank;
        public MasterGameCharacter? masterGameCharacter;
        public UserCharacter? userCharacter;
        public int currentRank;
        public int prevRank;

        /// <summary>
        /// Runs after the layer has exited, so it may open the next dialog.
        /// </summary>
        public Action? OnFinished { get; init; }
    }
}
