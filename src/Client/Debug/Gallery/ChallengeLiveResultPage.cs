/*
 * Shows the result of a challenge live that is first started on the server. The boot data and
 * result are put into UserDataManager, since the result screen is opened without arguments. While
 * challenges remain, the character is released if need be, then the live is started and its id
 * kept; otherwise the last id serves again.
 */
namespace Velmo;

/// <summary>The result of a challenge that leads to the next stage, counted by the server.</summary>
public sealed class ChallengeLiveResultPage : MenuPage
{
    /// <summary>The server answers it again when the day has no challenge left.</summary>
    private static string lastLiveId = "";

    /// <summary>
    /// The id is static and so outlasts the page, but not the program: it is empty until a start
    /// has succeeded in this run.
    /// </summary>
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        UserDataManager player = UserDataManager.Instance;
        ChallengeLiveBootData live = player.ChallengeLiveBootData = NextStagePage.CreateLive();
        MasterMusicDifficulty? chart = live.MusicData?.Difficulty;
        player.ChallengeLiveResultData = new ChallengeLiveResultData(FreeLiveResultPage.ScoreOf(live, chart?.noteCount ?? 0));
        if (ChallengeLiveUtility.GetRemainingCount() == 0)
        {
            live.UserLiveId = lastLiveId;
            Open(MenuScreenType.ChallengeLiveResult);
            return;
        }

        var request = new UserChallengeLiveStartRequest
        {
            characterId = live.CharacterId, musicId = chart?.musicId ?? 0, musicDifficultyId = chart?.id ?? 0, musicVocalId = live.MusicData?.Vocal?.id ?? 0,
            leader = live.DeckData?.UserInfo?.leader,
        };
        // The first challenge opens its character.
        if (player.IsUserOneTimeBehavior(OneTimeBehaviorType.challenge_live_character_force_release)) Begin();
        else APIExecutor.Instance.Execute(
            new PostUserChallengeLiveCharacterAPI(live.CharacterId), _ => Begin(), errorDialogType: AfterErrorDetectionType.Through);

        // Called at once or after the release request. The screen opens only in the callback, as
        // the id is not known earlier; without a response the id is empty and the screen opens all
        // the same.
        void Begin() => APIExecutor.Instance.Execute(
            new PostUserChallengeLiveAPI(request), call =>
            {
                live.UserLiveId = lastLiveId = call.Response?.userChallengeLiveId ?? "";
                Open(MenuScreenType.ChallengeLiveResult);
            }, errorDialogType: AfterErrorDetectionType.Through);
    }
}
