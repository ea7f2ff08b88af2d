using System.Collections;
using System.Globalization;

namespace Velmo;

/// <summary>
/// Plays four beats and measures how far from them the player presses, each press at the moment at which the hand made it. Keys that play
/// lanes press the button too.
/// </summary>
public sealed class TapTimingAdjustExecuteDialog : Common1ButtonDialog
{
    private const int EXECUTE_NUM = 4;
    private const float FrameTime = LiveConfig.FrameTime, JudgmentTimeRange = FrameTime * 20;
    private const float WaitBeforeSound = 0.6f;
    private const string CueName = "SE_TIMING_CHECK";

    /// <summary>Seconds from the start of the sound.</summary>
    private static readonly float[] noteTimeArray = [1.385f, 3.231f, 5.077f, 6.923f];

    [Part] private readonly ParticleSystem justEffect = null!;
    [Part] private readonly EventSystemGestureHandler timingButton = null!;
    [Part] private readonly SceneObject resultRoot = null!;
    private readonly List<Text> resultTexts = [];
    private readonly float?[] offsetFrameArray = new float?[EXECUTE_NUM];
    private Routine? startRoutine;
    private uint cueId;
    private uint audioLatency;
    private int count;
    private bool isPlaying;

    /// <summary>
    /// Gets the measure in sixtieths of a second, positive for a hand that is early. Nobody hears of one that was broken off.
    /// </summary>
    public Action<int>? OnFinish { get; set; }

    private static SoundManager Sounds => SoundManager.Instance;

    public override void OnClickOK()
    {
        Silence();
        base.OnClickOK();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        timingButton.OnPointerDownEvent.Add(pointer => OnClickTiming(pointer.Time));
        for (int i = 0; i < EXECUTE_NUM; i++)
            resultTexts.Add(Templates.Create("TapTimingResult", resultRoot).GetComponentInChildren<Text>()!);
    }

    protected override void OnFinishOpenAnimation()
    {
        base.OnFinishOpenAnimation();
        string hits = AssetBundleNames.GetLiveTapSeName("default");
        if (!Sounds.ExistsCueName(LiveSoundDefine.SE_LIVE_PERFECT) && AssetBundleManager.Instance.ExistsBundleFile(hits))
            Sounds.LoadSoundBundle(hits);
        Sounds.Load(CueName, CueName + ".acb");
        startRoutine = StartRoutine(StartSound());
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        foreach (Keystroke stroke in Input.Keystrokes)
            if (!stroke.IsRepeat && LaneKeyboard.Keys.Contains(stroke.Key)) OnClickTiming(stroke.Time);
        if (isPlaying) SkipPassedBeats(TimeAt(GameLoop.Current.Audio.Now));
    }

    /// <summary>The scene may go while the beats play.</summary>
    protected override void OnDestroyed()
    {
        if (SoundManager.ExistsInstance) Silence();
    }

    private IEnumerator StartSound()
    {
        Sounds.Pause();
        yield return SoundUtility.EstimateAudioLatency(latency => audioLatency = latency);
        GC.Collect();
        yield return Wait.Seconds(WaitBeforeSound);
        if (!Sounds.ExistsCueName(CueName))
        {
            OnClickOK(); // The log tells why.
            yield break;
        }

        cueId = Sounds.PlayIngameBGM(CueName, 0, Finish);
        Sounds.ResumeIngame(0);
        isPlaying = true;
    }

    /// <summary>Where the ear was in the sound at a moment on the clock of the devices.</summary>
    private float TimeAt(double moment)
    {
        double heard = (Sounds.GetPlayback(cueId)?.Time ?? 0) - audioLatency;
        return (float)(heard / 1000 - (GameLoop.Current.Audio.Now - moment));
    }

    private void OnClickTiming(double moment)
    {
        if (!isPlaying) return;
        float time = TimeAt(moment);
        SkipPassedBeats(time);
        if (count == EXECUTE_NUM || MathF.Abs(time - noteTimeArray[count]) >= JudgmentTimeRange) return;
        float offset = (noteTimeArray[count] - time) / FrameTime;
        offsetFrameArray[count] = offset;
        Show(((int)offset).ToString(CultureInfo.InvariantCulture));
        justEffect.Play();
        Sounds.PlaySEOneShot(LiveSoundDefine.SE_LIVE_PERFECT);
    }

    /// <summary>A beat is missed when its time is over, or when the next one is nearer.</summary>
    private void SkipPassedBeats(float time)
    {
        while (count < EXECUTE_NUM && (time - noteTimeArray[count] > JudgmentTimeRange || IsNextNearer(time))) Show("-");
    }

    private bool IsNextNearer(float time) =>
        count + 1 < EXECUTE_NUM && MathF.Abs(time - noteTimeArray[count + 1]) < MathF.Abs(time - noteTimeArray[count]);

    private void Show(string result) => resultTexts[count++].Content = result;

    /// <summary>Who has not met a single beat hears them once more.</summary>
    private void Finish()
    {
        if (!isPlaying) return;
        Silence();
        if (offsetFrameArray.Average() is { } measure)
        {
            OnFinish?.Invoke((int)measure);
            Close();
            return;
        }

        count = 0;
        foreach (Text text in resultTexts) text.Content = "";
        startRoutine = StartRoutine(StartSound());
    }

    private void Silence()
    {
        StopRoutine(startRoutine);
        if (isPlaying) Sounds.StopBGM(cueId);
        isPlaying = false;
        Sounds.Resume();
    }
}
