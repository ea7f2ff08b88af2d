/*
 * Completes the shared song choice for a free live. Deciding packs the song and difficulty for the
 * confirmation screen and moves on to it, and each update of the selection also refreshes the high
 * score and its rank.
 */
using System.Globalization;

namespace Velmo;

/// <summary>The choice of a song for a free live, with the player's best score.</summary>
public sealed class ScreenLayerFreeLiveMusicSelect : ScreenLayerSoloLiveMusicSelectBase
{
    [Part] private readonly SceneObject scorePanelObject = null!;
    [Part] private readonly CustomText highScoreText = null!;
    [Part] private readonly CustomText highScoreRankText = null!;

    protected override string LiveType => MasterPlayLevelScore.LIVE_TYPE_SOLO;

    protected override MenuScreenType NextUIForward => MenuScreenType.FreeLiveFinalConfirmation;

    protected override void Decide(MusicViewDataBase song)
    {
        // Set ahead of the push, so that the next screen finds the choice when it starts.
        ScreenManager.Instance.BootArgObject = new MusicSelectDataShip(DifficultyType, song, CategoryTabType.ALL);
        ScreenManager.Instance.PushUIScreen(NextUIForward);
    }

    protected override void UpdateSelectedDataDisplay()
    {
        base.UpdateSelectedDataDisplay();
        scorePanelObject.SetActive(SelectMusicCellData?.IsReleased(DifficultyType) ?? false);
        // The panel is already hidden at this point if there is no song, so its old texts can
        // stay.
        if (SelectMusicCellData is not { } song) return;
        int score = song.GetHighScore(DifficultyType);
        highScoreText.Content = score > 0 ? score.ToString("N0", CultureInfo.InvariantCulture) : "–";
        // A score alone earns no rank: with 300,000 points on a chart that is not cleared, the
        // number is shown beside the text and colour of the unknown rank.
        int rank = score > 0 && song.IsClear(DifficultyType) ? song.GetHighScoreRank(DifficultyType) : MusicUtility.SCORE_RANK_UNKNOWN_INT;
        highScoreRankText.Content = MusicUtility.GetScoreRankStr(rank);
        highScoreRankText.Color = MusicUtility.GetScoreRankColor(rank);
    }
}
