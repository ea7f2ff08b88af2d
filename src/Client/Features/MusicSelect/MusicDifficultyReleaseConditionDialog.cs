/*
 * Looks up the song's chart for the given difficulty, then the release condition that the chart
 * points to, and shows that condition's sentence. If either lookup finds nothing, an error with
 * the ids is logged and the text stays as it was.
 */
namespace Velmo;

/// <summary>Tells what opens a difficulty that is still locked.</summary>
public sealed class MusicDifficultyReleaseConditionDialog : Common1ButtonDialog
{
    [Part] private readonly CustomText releaseConditionText = null!;

    public void Setup(MasterMusicAll masterMusic, MusicDifficulty difficulty)
    {
        MasterMusicDifficulty? chart = masterMusic.musicDifficulties?.FirstOrDefault(it => it.MusicDifficulty == difficulty);
        if (chart is null)
            LogUtility.LogError("MasterMusicDifficultyが見つからない. musicId.{0} difficulty.{1}", masterMusic.id, difficulty);
        else if (MasterDataManager.Instance.GetMasterReleaseCondition(chart.releaseConditionId) is { } condition)
            releaseConditionText.Content = condition.sentence ?? "";
        else
            LogUtility.LogError(
                "MasterReleaseConditionが見つからない. musicId.{0} difficulty.{1} masterReleaseConditionId.{2}", masterMusic.id, difficulty, chart.releaseConditionId);
    }
}
