using System.Collections;
using Velmo.Multiplay;

namespace Velmo;

/// <summary>
/// A song that up to five players play together, each in their own game. All begin at the same moment and tell each other every second how they
/// are doing. Nothing halts the song; whoever comes late or was away is where the others are.
/// </summary>
public class MultiLiveController : PlayedLiveController
{
    private const double ReportEvery = 1;

    /// <summary>A frame that takes longer was no frame: the game stood still.</summary>
    private const float LongestFrame = 1;

    private MultiLiveInGameController party = null!;
    private MultiScoreLogic scoreLogic = null!;
    private MultiSkillLogic skillLogic = null!;
    private Action<string, int, int, float> praise = null!;
    private double nextReport;
    private double leftAt;
    private float playedTo;

    protected override LivePlayMode Mode => LivePlayMode.Multi;

    protected override LiveBootDataBase? ChosenLive => UserDataManager.Instance.MultiLiveBootData;

    /// <summary>The others play on.</summary>
    protected override bool WaitsForWindow => false;

    private static double Now => GameLoop.Current.RealtimeSinceStartup;

    protected override void OnCreated()
    {
        praise = SendPraiseInfo;
        party = MultiLiveInGameController.Instance;
        party.OnReadyAll = () => party.StartLive();
        party.OnMasterStartLive = OnMasterStartLive;
        party.OnDisconnect = OnDisconnect;
        party.OnReceivePlayerLiveInfo = (userId, info) => scoreLogic.UpdatePlayerLiveInfo(userId, info);
        party.OnReceivePraiseInfo = (userId, info) => scoreLogic.UpdatePraiseScore(userId, info.score, info.count, info.time);
        party.OnReceiveSkillInfo = seat => skillLogic.ActivateSkillData(seat);
        base.OnCreated();
        MultiLiveInGameController.Manager.IsReceiveMessage = true;
    }

    protected override LiveLogic CreateLogic(MusicScore chart)
    {
        (scoreLogic, skillLogic) = (new MultiScoreLogic(LiveBundleBuildData), new MultiSkillLogic());
        (skillLogic.MultiScoreLogic, skillLogic.SendSkillInfo) = (scoreLogic, SendSkillInfo);
        var logic = new LiveLogic(LiveBundleBuildData) { PlaysOn = true };
        logic.Setup(BootData, LiveViews, chart);
        logic.SetLogics(skillLogic, scoreLogic);
        return logic;
    }

    /// <summary>Waits for the others with the song held at its beginning.</summary>
    protected override IEnumerator LiveStart()
    {
        LiveOutUI.ShowMultiLiveWaitingDialog();
        yield return MultiLiveReady();
        if (!IsMusicAlive) OnLoadFailure("MSG_LIVE_NO_MUSIC");
        else if (party.Ready()) LiftCover();
        else OnDisconnect();
    }

    protected override void OnMusicStart() => LiveViews.MusicStart(currentAudioLatencyMusicTimeMs);

    protected override void OnRhythmGameStart()
    {
        base.OnRhythmGameStart();
        nextReport = Now + ReportEvery;
        playedTo = ChartTime;
        scoreLogic.Forgive(ChartTime);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (CurrentState == State.Playing)
        {
            if (ChartTime - playedTo > LongestFrame) scoreLogic.Forgive(ChartTime);
            playedTo = ChartTime;
            if (MultiLiveInGameController.Manager.IsMasterClient) scoreLogic.LotteryPraiseTarget(ChartTime, praise);
        }

        if (CurrentState is State.Playing or State.Exit && Now >= nextReport) SendPlayerScore();
    }

    /// <summary>The others play on: a window without the keyboard changes nothing.</summary>
    protected override void OnSystemPause()
    {
    }

    protected override void OnPause()
    {
        base.OnPause();
        leftAt = Now;
    }

    protected override void OnResume()
    {
        base.OnResume();
        if (Now - leftAt > MultiLiveMultiplayConst.KEEP_ALIVE_BACKGROUND_SEC) OnDisconnect();
    }

    protected override void OnLoadFailure(string messageKey)
    {
        party.ClearCallbacks();
        party.Exit();
        base.OnLoadFailure(messageKey);
    }

    /// <summary>The last figures go out at once, and those of the others still come in.</summary>
    protected override void PreExit(float delay)
    {
        if (CurrentState == State.Exit) return;
        // The music can end behind a minimised window, before the rules have seen the last note.
        if (Logic.Result == LiveResult.None) Result = LiveResult.Clear;
        base.PreExit(delay);
        SendPlayerScore();
        (party.OnDisconnect, party.OnReceivePraiseInfo, party.OnReceiveSkillInfo) = (null, null, null);
    }

    protected override void OnExit()
    {
        base.OnExit();
        party.ClearCallbacks();
        bool hasResult = Result >= LiveResult.Clear;
        if (hasResult)
            UserDataManager.Instance.MultiLiveResultData =
                new MultiLiveResultData(Logic.Score, scoreLogic.FeverMode == FeverMode.SuperFever, scoreLogic.MultiScores) { TapCount = TapCount };
        OutGameController.BootData.BootScreenType = hasResult ? MenuScreenType.MultiLiveResult : MenuScreenType.Home;
        SceneManager.Instance.RequestScene(SceneManager.Scene.OutGame);
    }

    /// <summary>Only now does it matter who has left: everything that views have shown before was a rehearsal.</summary>
    private void OnMasterStartLive(int delayMSec)
    {
        LiveOutUI.CloseMultiLiveWaitingDialog();
        foreach (MultiLivePartyMember member in ((MultiLiveBootData)BootData).MultiLivePartyInfo.Members ?? [])
            if (member.ActorNum > 0 && MultiplayUtility.IsDisconnectPlayerCompletely(member.UserId)) scoreLogic.Leave(member.UserId!);
        party.OnLeave = scoreLogic.Leave;
        MoveMusic(delayMSec);
        Begin(EnterSong());
    }

    private void SendPlayerScore()
    {
        nextReport = Now + ReportEvery;
        LiveScore score = Logic.Score;
        party.SendPlayerLiveInfo(new PlayerLiveInfo(
            score.combo, score.totalComboCount, score.life, score.totalScore, score.baseTotalScore, score.feverCount, score.totalFeverCount));
    }

    private void SendPraiseInfo(string userId, int score, int count, float time)
    {
        scoreLogic.UpdatePraiseScore(userId, score, count, time);
        party.SendPraiseInfo(userId, score, count, time);
    }

    /// <summary>Every game draws, and the master's counts.</summary>
    private void SendSkillInfo(int userIndex)
    {
        if (!MultiLiveInGameController.Manager.IsMasterClient) return;
        skillLogic.ActivateSkillData(userIndex);
        party.SendSkillInfo(userIndex);
    }

    /// <summary>The party is lost, for this player alone.</summary>
    private void OnDisconnect()
    {
        if (CurrentState == State.Exit) return;
        CurrentState = State.Exit;
        Result = LiveResult.Retire;
        StopStart();
        Input.LaneKeys.Stop();
        party.ClearCallbacks();
        party.Exit();
        LiftCover();
        HoldMusic();
        LiveViews.Pause(currentAudioLatencyMusicTimeMs);
        LiveOutUI.CloseMultiLiveWaitingDialog();
        LiveOutUI.ShowDisconnectDialog(Exit);
    }
}
