/*
 * Holds the data from which the result pages are set up, and links those pages into a chain.
 * KeepWhatWasBefore must run before the live is reported, as it fills Summary and Detail with the
 * old records; the score, Rewards and Experience are added later. Chain then queues a page and
 * ties its events to skipping, and ChainEarnings uses it for the last two pages, where it also
 * connects the progress button, the singer and the summary.
 */
using System.Globalization;

namespace Velmo;

/// <summary>What the pages tell. The server's answer completes it.</summary>
public abstract partial class ScreenLayerLiveResultBase
{
    protected ScreenLiveResultScoreSummaryBase.SetupData Summary { get; set; }

    protected ScreenLiveResultScoreDetailBase.SetupData Detail { get; set; }

    protected ScreenLiveResultRewardBase.SetupData Rewards { get; set; }

    protected ScreenLiveResultExpBase.SetupData Experience { get; set; }

    protected abstract LiveBootDataBase BootData { get; }

    protected abstract LiveResultDataBase ResultData { get; }

    /// <summary>Whose high score is told: one of those in <see cref="UserMusicResult"/>.</summary>
    protected abstract string PlayType { get; }

    /// <summary>The song that was played.</summary>
    private MasterMusic? MasterMusic => BootData.MusicData?.Music;

    /// <summary>What the makers want to know of each live.</summary>
    protected Dictionary<string, string> DescribeLive() => new()
    {
        [AdjustManager.KEY_MUSIC_ID] = Text(MasterMusic?.id),
        [AdjustManager.KEY_MUSIC_DIFFICULTY] = BootData.MusicData?.Difficulty?.musicDifficulty ?? "",
        [AdjustManager.KEY_MUSIC_VOCAL_ID] = Text(BootData.MusicData?.Vocal?.id),
    };

    /// <summary>
    /// A missing id becomes an empty text, and the digits do not depend on the device's language.
    /// </summary>
    protected static string Text(int? id) => id?.ToString(CultureInfo.InvariantCulture) ?? "";

    /// <summary>The reply replaces the player's records.</summary>
    protected void KeepWhatWasBefore()
    {
        int song = MasterMusic?.id ?? 0;
        string difficulty = BootData.MusicData?.Difficulty?.musicDifficulty ?? "";
        // Throws for a name that is no MusicDifficulty, the empty fallback included, so a live
        // needs its difficulty to get past this point.
        MusicDifficulty played = Enum.Parse<MusicDifficulty>(difficulty);
        // The clear, full combo and all perfect marks count from either way of playing, whereas
        // the high score further down is looked up for PlayType alone.
        UserMusicResult?[] before =
        [
            MusicUtility.GetUserMusicResult(song, difficulty, UserMusicResult.MUSIC_PLAY_TYPE_SOLO),
            MusicUtility.GetUserMusicResult(song, difficulty, UserMusicResult.MUSIC_PLAY_TYPE_MULTI),
        ];
        // Replaces the whole value, so it has to come before anything that adds a score or a rank
        // to it.
        Summary = new ScreenLiveResultScoreSummaryBase.SetupData
        {
            CheckUpdatedClearStatusDifficulty = played,
            CheckUpdatedClearStatusPlayResultBefore = MusicUtility.CheckAnyUserMusicClear(before)
                ? UserMusicResult.MUSIC_PLAY_RESULT_CLEAR
                : UserMusicResult.MUSIC_PLAY_RESULT_NOT_CLEAR,
            CheckUpdatedClearStatusFullComboFlagBefore = MusicUtility.CheckAnyUserMusicFullCombo(before),
            CheckUpdatedClearStatusAllPerfectFlagBefore = MusicUtility.CheckAnyUserMusicAllPerfect(before),
            BootData = BootData,
            PlayType = PlayType,
        };
        // The high score before is 0 when the song has no record yet for this difficulty and
        // PlayType.
        Detail = new ScreenLiveResultScoreDetailBase.SetupData
        {
            BeforeUserMusic = UserDataManager.Instance.GetMusic(song),
            MusicDifficulty = played,
            HighScoreBefore = MusicUtility.GetUserMusicResult(song, difficulty, PlayType)?.highScore ?? 0,
            ScreenLayerLiveResult = this,
            BootData = BootData,
            ResultData = ResultData,
        };
    }

    /// <summary>Rewards, then experience.</summary>
    protected void ChainEarnings(ScreenLiveResultType rewardPage, ScreenLiveResultScoreSummaryBase summary)
    {
        // Rewards must be filled by now, and Experience before its page below, because each page
        // is handed its data here.
        var reward = Chain<ScreenLiveResultRewardBase>(rewardPage);
        reward.Setup(Rewards);
        reward.OnSetFinalDisplay += ShowProgressButton;
        reward.OnPlayEnd += leaderChara.Leave;
        // The summary must still exist when the rewards end, which is why it is chained with
        // isEndedDestroy false.
        reward.OnPlayEnd += summary.PlayScreenOut;

        // The type is reached by adding one, so the experience page has to stand directly after
        // the reward page in ScreenLiveResultType. It is not destroyed when it ends.
        var exp = Chain<ScreenLiveResultExpBase>(rewardPage + 1, isEndedDestroy: false);
        exp.Setup(Experience);
        exp.OnSetFinalDisplay += ShowProgressButton;
    }

    protected void ShowProgressButton() => ActiveProgressButton(true, forceFinishedAnim: true);

    protected T Chain<T>(ScreenLiveResultType type, bool isEndedDestroy = true) where T : ScreenLiveResultBase
    {
        T page = ChainScreenPlayer.ChainScreen<T>(type, screenRoot, isEndedDestroy)!;
        // A tap can skip only between these two events. They are attached before the page is
        // returned, so handlers that a caller adds run after them.
        page.OnPlayStart += () => CanSkip = true;
        page.OnSetFinalDisplay += () => CanSkip = false;
        return page;
    }
}
