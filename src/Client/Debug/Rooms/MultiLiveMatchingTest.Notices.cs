/*
 * Turns what the two controllers report into lines on the sheet, and answers where the sequence
 * can't go on by itself. `Listen` hooks everything up once `Begin` has set `matching` and
 * `inGame`. Most callbacks only write; those for loading, the start API and live readiness also
 * reply, and which client replies depends on who is the master. Party changes and a disconnect go
 * on to `ShowParty`, which redraws the rows.
 */
using Velmo.Multiplay;

namespace Velmo;

public sealed partial class MultiLiveMatchingTest
{
    /// <summary>
    /// Handlers are assigned with `=`, not added, so each one replaces whatever was set on the
    /// controller before.
    /// </summary>
    private void Listen()
    {
        matching.OnJoinRoom = OnJoinRoom;
        matching.OnCreatePrivateRoomFailed = () => Write("プライベートルーム入室失敗");
        matching.OnGeneratedPrivateNumber = OnGeneratedPrivateNumber;
        // A fresh party info stands for nobody, so the rows are emptied when the line ends.
        matching.OnDisconnect = () => ShowParty(new MultiLivePartyInfo());
        matching.OnErrorDisconnected = _ => Write("切断エラー");
        matching.OnMatchingFailed = reason => Write($"マッチングエラー:{reason}");
        matching.OnFixedParty = () => Write("パーティ確定");
        matching.OnFixedSelectMusicAll = () => Write("楽曲全員決定");
        matching.OnDissolutionParty = () => Write("パーティ解散");
        matching.OnPlayerSelectMusic = (user, music) => Write($"楽曲決定 {user} {music}");
        matching.OnUpdateCountDownTimer = seconds => Write($"カウントダウン{seconds}");
        // A room without shuffle ids gives an empty list here instead of an exception from `Join`.
        matching.OnFinishShuffle = room => Write($"シャッフル完了 {string.Join(' ', room.ShuffleMusicIds ?? [])} → {room.MusicId}");
        matching.OnPlayerSelectDifficulty = (user, difficulty) => Write($"プレイヤー難易度選択 {user} {difficulty}");
        matching.OnPlayerReadyFinal = (user, ready, _) =>
            Write($"プレイヤー準備完了{(ready ? "" : "キャンセル")} {user} {ready} {matching.GetPlayerReadyFinalStatus(user)}");
        matching.OnReadyFinalAll = () => Write("全員準備完了");
        matching.OnReceiveStamp = (user, stamp) => Write($"スタンプ受信 {user} {stamp}");
        matching.OnLoadCompleteAll = OnLoadCompleteAll;
        matching.OnRequireMemberStartAPI = OnRequireMemberStartAPI;
        matching.OnRequireTransitionLive = OnRequireTransitionLive;
        matching.OnUpdateLoadingProgress = (user, progress) => Write($"ローディング進捗受信 {user} {progress}");
        matching.OnStartResult = room => Write($"全員の集計が終わったでリザルト開始{JsonSerializer.ToJson(room)}");
        matching.OnUpdateParty = OnUpdateParty;
        inGame.OnReadyAll = OnReadyAll;
        inGame.OnMasterStartLive = OnMasterStartLive;
    }

    private void OnJoinRoom()
    {
        bool isPrivate = matching.GetRoomAccessType() == MultiLiveRoomProperty.Access.Private;
        Write(isPrivate ? "プライベート 入室完了" : "パブリックルーム 入室完了");
        if (!isPrivate) return;
        Write($"プラベルーム番号:{matching.GetPrivateNumber()}");
        // Padded to five digits, so 42 is shown as 00042, the same form as a freshly generated
        // number.
        numberText.Content = $"{matching.GetPrivateNumber():D5}";
    }

    private void OnGeneratedPrivateNumber(int number)
    {
        Write("プライベートルーム番号生成");
        // Stores the number and shows it in one expression. `OnClickJoin` reads the field later
        // when it creates the private room.
        numberText.Content = $"{generatedPrivateNumber = number:D5}";
    }

    private void OnLoadCompleteAll()
    {
        Write("全員ロード完了");
        // Only the master answers here, with a fixed live id; the others have their turn in
        // `OnRequireMemberStartAPI`.
        if (Manager.IsMasterClient) matching.CompleteMasterStartAPI("live_hajimaruyo");
    }

    private void OnRequireMemberStartAPI()
    {
        Write("メンバーの開始API要求");
        // The reverse of `OnLoadCompleteAll`: the master has already given its own answer there
        // and stays silent.
        if (!Manager.IsMasterClient) matching.CompleteMemberStartAPI();
    }

    private void OnRequireTransitionLive()
    {
        Write("ライブ準備全行程完了 ライブシーンへ遷移する");
        Write($"LiveId:{matching.GetLiveId()}");
        Write($"GetMasterMultiLobbyId:{matching.GetMasterMultiLobbyId()}");
    }

    private void OnUpdateParty(MultiLivePartyInfo party)
    {
        Write($"パーティ情報更新 {JsonSerializer.ToJson(party)}");
        ShowParty(party);
    }

    private void OnReadyAll()
    {
        Write("全員ライブ準備完了");
        // One client alone may start the song, so everybody but the master stops after the line is
        // written.
        if (!Manager.IsMasterClient) return;
        inGame.StartLive();
        Write("マスターは楽曲再生");
    }

    private void OnMasterStartLive(int delay)
    {
        Write($"マスター楽曲再生 {delay}ミリ秒前に開始");
        // The delay is written for everybody, this line only for members, since the master has
        // written its own in `OnReadyAll`.
        if (!Manager.IsMasterClient) Write("メンバーは楽曲再生");
    }
}
