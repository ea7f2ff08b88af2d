/*
 * Counts down to the start of a live in a room. The master's routine sends the seconds left as
 * remote calls, and OnRecvMatchingCountDown takes them in, keeps the state and tells
 * OnUpdateCountDownTimer.
 */
using System.Collections;

namespace Velmo.Multiplay;

public sealed partial class MultiLiveMatchingController
{
    private readonly CountDownInfo countDown = new();
    private Routine? countDownRoutine;

    /// <summary>For the room's master: tells everybody each second how many are left.</summary>
    public void StartCountDownTimer(float initializeSec)
    {
        if (!Manager.InRoom || !Manager.IsMasterClient) return;
        (countDown.IsRunning, countDown.CurrentTime) = (true, initializeSec);
        // The earlier routine is stopped first, or two of them would send different times.
        StopRoutine(countDownRoutine);
        countDownRoutine = StartRoutine(CountDown(initializeSec));
    }

    /// <summary>For the room's master. Nobody hears of the end.</summary>
    public void StopCountDownTimer()
    {
        if (!Manager.InRoom || !Manager.IsMasterClient) return;
        countDown.IsRunning = false;
        StopRoutine(countDownRoutine);
    }

    private static IEnumerator CountDown(float from)
    {
        // Time is measured from the start and not added up by frame, so slow frames do not delay
        // the end.
        double start = Time.RealtimeSinceStartup;
        float left = from, sent = from;
        while (left > 0 && Manager.InRoom)
        {
            left = from - (float)(Time.RealtimeSinceStartup - start);
            // From 10, a frame at 8.98 sends 9, and the next call waits until 7.98 or less is
            // left.
            if (left > 0 && sent - left >= 1) Manager.RPC.SendMatchingCountDown(MathF.Ceiling(sent = left));
            yield return null;
        }

        // The loop sends only values above 0, so the end is told here.
        if (Manager.InRoom) Manager.RPC.SendMatchingCountDown(0);
    }

    private void OnRecvMatchingCountDown(CallInfo info, float left)
    {
        if (!info.Sender.IsMasterClient) return;
        (countDown.IsRunning, countDown.CurrentTime) = (left > 0, left);
        if (left <= 0) countDownEnd = Time.RealtimeSinceStartup;
        OnUpdateCountDownTimer?.Invoke((int)left);
    }

    private sealed class CountDownInfo
    {
        public bool IsRunning { get; set; }

        public float CurrentTime { get; set; }
    }
}
