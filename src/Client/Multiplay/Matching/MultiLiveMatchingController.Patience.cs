using static Velmo.Multiplay.MultiLivePlayerProperty;
using static Velmo.Multiplay.MultiLiveRoomProperty;

namespace Velmo.Multiplay;

/// <summary>Nobody is waited for without end: what happens when somebody is silent, though connected.</summary>
public sealed partial class MultiLiveMatchingController
{
    private const double LongestAnswer = 15;
    private const double AfterCountdown = 2;

    /// <summary>Of a choice without a countdown: its master may be quicker than the screen that begins one.</summary>
    private const double LongestChoice = 35;
    private const double LongestLoading = 30;
    private const double LongestResult = 20;

    private readonly Dictionary<int, double> lastProgress = [];
    private double lastAnswer;
    private double? countDownEnd;
    private double? firstResult;
    private (RoomStepType Step, double Since) current;

    protected override void OnUpdate()
    {
        double now = Time.RealtimeSinceStartup;
        if (isSearching && now - lastAnswer > LongestAnswer) MatchingFailedProcess(MatchingErrorReason.JoinFailed, isDisconnect: true);
        if (!Manager.InRoom || !Manager.IsMasterClient) return;
        if (current.Step != GetRoomStep()) current = (GetRoomStep(), now);
        bool isChoiceOver = !countDown.IsRunning && now - (countDownEnd ?? current.Since + LongestChoice) > AfterCountdown;
        switch (current.Step)
        {
            case RoomStepType.MusicSelect when isChoiceOver: AddFlag(FLAG_FIXED_MUSIC_ALL); break;
            case RoomStepType.ReadyFinal when isChoiceOver: FixDifficulties(); break;
            case RoomStepType.Loading: DismissSilent(now); break;
            case RoomStepType.Live: WaitForResults(now); break;
        }
    }

    /// <summary>While files are loaded and the server is told, everybody has to show some progress.</summary>
    private void DismissSilent(double now)
    {
        int flag = Flag;
        Status awaited = !MultiplayUtility.IsFlagValid(flag, FLAG_LOAD_COMPLETE_ALL) ? Status.LoadComplete
            : MultiplayUtility.IsFlagValid(flag, FLAG_MASTER_START_API_FINISHED) ? Status.PrepareAPIFinished : Status.None;
        foreach (RoomPlayer player in Players)
        {
            lastProgress.TryAdd(player.ActorNumber, now);
            if (player.IsLocal || StatusOf(player) >= awaited || now - lastProgress[player.ActorNumber] <= LongestLoading) continue;
            lastProgress[player.ActorNumber] = now;
            Manager.CloseConnection(player);
        }
    }

    /// <summary>For whoever does not come, what the others have seen counts.</summary>
    private void WaitForResults(double now)
    {
        if (!Players.Any(player => StatusOf(player) == Status.WaitResult)) firstResult = null;
        else if (now - (firstResult ??= now) > LongestResult) AddFlag(FLAG_LIVE_RESULT);
    }
}
