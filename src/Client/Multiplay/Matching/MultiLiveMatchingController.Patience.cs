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
        if (!Manager.InRoom) return;
        if (CheckRoomStep(RoomStepType.Loading)) DismissSilent(now);
        if (!Manager.IsMasterClient) return;
        if (current.Step != GetRoomStep()) current = (GetRoomStep(), now);
        bool isChoiceOver = !countDown.IsRunning && now - (countDownEnd ?? current.Since + LongestChoice) > AfterCountdown;
        switch (current.Step)
        {
            case RoomStepType.MusicSelect when isChoiceOver: AddFlag(FLAG_FIXED_MUSIC_ALL); break;
            case RoomStepType.ReadyFinal when isChoiceOver: FixDifficulties(); break;
            case RoomStepType.Live: WaitForResults(now); break;
        }
    }

    /// <summary>While files are loaded and the server is told, everybody has to show some progress. The master sends the others away; without the master they go.</summary>
    private void DismissSilent(double now)
    {
        int flag = Flag;
        bool isLoaded = MultiplayUtility.IsFlagValid(flag, FLAG_LOAD_COMPLETE_ALL), isOpened = MultiplayUtility.IsFlagValid(flag, FLAG_MASTER_START_API_FINISHED);
        foreach (RoomPlayer player in Players)
        {
            Status awaited = !isLoaded ? Status.LoadComplete : isOpened || player.IsMasterClient ? Status.PrepareAPIFinished : Status.None;
            lastProgress.TryAdd(player.ActorNumber, now);
            if (player.IsLocal || StatusOf(player) >= awaited || now - lastProgress[player.ActorNumber] <= LongestLoading) continue;
            lastProgress[player.ActorNumber] = now;
            if (Manager.IsMasterClient) Manager.CloseConnection(player);
            else if (player.IsMasterClient) OnDissolutionParty?.Invoke();
        }
    }

    /// <summary>For whoever does not come, what the others have seen counts.</summary>
    private void WaitForResults(double now)
    {
        if (!Players.Any(player => StatusOf(player) == Status.WaitResult)) firstResult = null;
        else if (now - (firstResult ??= now) > LongestResult) AddFlag(FLAG_LIVE_RESULT);
    }
}
