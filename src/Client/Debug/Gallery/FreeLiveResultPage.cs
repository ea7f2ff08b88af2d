/*
 * Makes up a finished live for the player and opens its result screen once the call to the server
 * has come back. The boot data and the result are stored in UserDataManager first; the callback
 * then completes the same boot data object with the live's id before the screen opens.
 */
namespace Velmo;

/// <summary>The result of a full combo on the player's first song, counted by the server.</summary>
public sealed class FreeLiveResultPage : MenuPage
{
    private const string Difficulty = nameof(MusicDifficulty.expert);

    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        UserDataManager player = UserDataManager.Instance;
        // A player without songs gets song 0; the lookups below then fall back to 0 as well.
        int song = player.MusicList?.userMusics?.FirstOrDefault()?.musicId ?? 0;
        MasterMusicAll? all = MasterDataManager.Instance.GetMasterMusicAll(song);
        MasterMusicDifficulty? chart = all?.musicDifficulties?.FirstOrDefault(static it => it.musicDifficulty == Difficulty);
        int vocal = all?.musicVocals?.FirstOrDefault()?.id ?? 0, deck = player.information?.userGamedata?.deck ?? 1;
        var live = new FreeLiveBootData(song, Difficulty, vocal, deck, []);
        (player.FreeLiveBootData, player.FreeLiveResultData) = (live, new FreeLiveResultData(ScoreOf(live, chart?.noteCount ?? 0)));
        // Taken before the request is sent, so that it holds the boost from before the live.
        player.LiveBeforeBoost = player.CurrentBoost;
        APIExecutor.Instance.Execute(
            new PostUserLiveAPI(song, chart?.id ?? 0, deck, vocal), call =>
            {
                // Without a response the id is empty, and the screen opens all the same.
                live.UserLiveId = call.Response?.userLiveId ?? "";
                Open(MenuScreenType.FreeLiveResult);
            }, errorDialogType: AfterErrorDetectionType.Through);
    }

    /// <summary>
    /// One note in eight is great, the rest perfect. Division rounds down: of 100 notes, 12 are
    /// great and 88 perfect, which still adds up to the full combo.
    /// </summary>
    internal static LiveScore ScoreOf(LiveBootDataBase live, int notes) => new()
    {
        totalScore = (live.MusicData?.Score?.s ?? 0) * 104 / 100, perfectCount = notes - notes / 8, greatCount = notes / 8, maxCombo = notes, life = 1000,
    };
}
