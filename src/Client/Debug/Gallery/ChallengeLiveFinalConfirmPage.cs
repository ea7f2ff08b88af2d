/*
 * Opens the final confirmation for a challenge live at expert, with Challenger, 1 unless set, as
 * the base page's ChallengerId.
 */
namespace Velmo;

/// <summary>The last check before a challenge.</summary>
public sealed class ChallengeLiveFinalConfirmPage()
    : FinalConfirmationPage(MenuScreenType.ChallengeLiveFinalConfirm, MasterPlayLevelScore.LIVE_TYPE_CHALLENGE_LIVE, MusicDifficulty.expert)
{
    public int Challenger { get; set; } = 1;

    protected override int ChallengerId => Challenger;
}
