/*
 * Checks the dialogs that measure how early or late a player presses to a beat. The sound is
 * silent, since only its time matters, and Measure plays the hand: it steps the game and presses
 * at given times until the result dialog comes. Results are in frames of 1/60 s, positive when
 * early, and reach decided through the callback once the result is confirmed.
 */
using System.Globalization;

namespace Velmo.Client.Tests;

/// <summary>Beats at 1.385, 3.231, 5.077 and 6.923 s, and a hand that presses at its own times.</summary>
public sealed class TapTimingAdjustTests : ScreenTest
{
    private const string CueName = "SE_TIMING_CHECK";

    private int? decided;

    public TapTimingAdjustTests()
    {
        // Eight seconds, long enough for the last beat at 6.923 s.
        var sheet = new CueSheetWriter().Add(new CueSource(CueName, new float[8 * 48_000], 1) { Encoding = CueEncoding.Pcm });
        SoundManager.Instance.Load(CueName, sheet.ToArray());
        SilentSounds.Load(LiveSoundDefine.SE_LIVE_PERFECT);
    }

    /// <summary>
    /// Fractions are cut off: 1.385 - 1.3417 is 2.6 frames and shows 2, 3.231 - 3.251 is -1.2 and
    /// shows -1, and their mean of 0.5 becomes 0. In the second case 0.985 is 24 frames early and
    /// does not count, while 1.084 is 18. A beat without a press shows a dash and is left out of
    /// the mean.
    /// </summary>
    [Theory]
    [InlineData("1.33 3.176 5.022 6.868", "3 3 3 3", 3)]
    [InlineData("0.985 1.084", "18 - - -", 18)] // More than a third of a second early is too early.
    [InlineData("1.3417 3.251", "2 -1 - -", 0)]
    [InlineData("1.385 1.39 3.3", "0 -4 - -", -2)] // One press for each beat.
    public void Tells_how_far_each_press_is_from_its_beat(string presses, string shown, int measure)
    {
        TapTimingAdjust.Begin(value => decided = value);
        Step(20);
        Dialog<TapTimingAdjustDescriptionDialog>()!.OnClickOK();
        Step(20);
        Assert.Equal(shown, Measure(presses));
        Dialog<TapTimingAdjustResultDialog>()!.OnClickOK();
        Assert.Equal(measure, decided);
    }

    [Fact]
    public void A_measure_that_is_broken_off_tells_nothing_and_ends_the_sound()
    {
        var dialog = Manager.Show1ButtonDialog<TapTimingAdjustExecuteDialog>()!;
        dialog.OnFinish = value => decided = value;
        Step(120);
        Assert.Equal(PlayerStatus.Playing, Music.Status);
        dialog.OnClickOK();
        Step(60);
        // Breaking off closes the dialog and stops the sound without calling OnFinish, so decided
        // is still null.
        Assert.Equal((null, true, false), (decided, dialog.IsDestroyed, Music.Status == PlayerStatus.Playing));
    }

    [Fact]
    public void Who_meets_no_beat_hears_them_once_more()
    {
        SoundManager.Instance.Load("menu", SilentSounds.Write(["menu"], seconds: 60));
        SoundManager.Instance.PlayBGM("menu");
        var dialog = Manager.Show1ButtonDialog<TapTimingAdjustExecuteDialog>()!;
        dialog.OnFinish = value => decided = value;
        // Waits for the sound to play, to end and to play again, with at most 3600 steps for each.
        foreach (bool isPlaying in (bool[])[true, false, true])
            for (int i = 0; i < 3600 && (Music.Status == PlayerStatus.Playing) != isPlaying; i++) Step();
        Assert.Equal((null, PlayerStatus.Playing), (decided, Music.Status));
        // The menu music must stand still meanwhile. It lasts 60 s, so it has not simply come to
        // its end.
        double held = Menu.Time;
        Step(10);
        Assert.Equal(held, Menu.Time);
    }

    /// <summary>
    /// Player 2 carries the beats, player 0 the music of the menu.
    /// </summary>
    private static AudioPlayer Music => SoundManager.Instance.BGMPlayer.GetPlayer(2);

    private static AudioPlayer Menu => SoundManager.Instance.BGMPlayer.GetPlayer(0);

    private T? Dialog<T>() where T : DialogBase => Manager.SceneObject.GetComponentInChildren<T>();

    /// <summary>The mouse and a key press the button in turn, each as it hears the beats.</summary>
    private string Measure(string presses)
    {
        uint latency = 0;
        // The estimate arrives through the callback during the steps below; until then latency is
        // 0.
        Manager.StartRoutine(SoundUtility.EstimateAudioLatency(it => latency = it));
        var hand = new Queue<double>(presses.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(it => double.Parse(it, CultureInfo.InvariantCulture)));
        TapTimingAdjustExecuteDialog dialog = Dialog<TapTimingAdjustExecuteDialog>()!;
        // Collected before the loop, because this dialog may be gone when the result appears.
        Text[] results = [.. dialog.SceneObject.FindByPath("windowObject/resultRoot")!.GetComponentsInChildren<Text>()];
        Vector2 button = Manager.GetCamera()!.WorldToScreen(dialog.SceneObject.FindByPath("windowObject/timingButton")!.Transform.Position).AsVector2();
        while (Dialog<TapTimingAdjustResultDialog>() is null)
        {
            // What the player hears lags behind the player's clock by the latency; both are in
            // milliseconds, heard in seconds.
            double heard = (Music.Time - latency) / 1000;
            // A press is due if its time comes before the next frame.
            if (Music.Status == PlayerStatus.Playing && hand.TryPeek(out double next) && next < heard + 1 / 60.0)
            {
                // The stamp carries the exact time of the press rather than that of the frame:
                // with heard at 1.32 and a press at 1.33 it is 0.01 s ahead of RealTime.
                double stamp = RealTime + hand.Dequeue() - heard;
                // Counted after the removal: with four presses three are left, so the key begins
                // and the mouse makes the last one.
                if (hand.Count % 2 == 0) Game.Devices.Press(button, stamp);
                else Game.Devices.KeyDown(Key.Y, stamp);
            }

            Step();
            // Both are released after each step, so that the next press counts as a new one.
            Game.Devices.Release();
            Game.Devices.KeyUp(Key.Y);
        }

        return string.Join(' ', results.Select(static it => it.Content));
    }
}
