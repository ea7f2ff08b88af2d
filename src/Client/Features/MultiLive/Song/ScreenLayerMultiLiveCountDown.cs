using Velmo.Multiplay;

namespace Velmo;

/// <summary>How long the party still waits, on every screen that it chooses on. The last seconds tick.</summary>
public sealed class ScreenLayerMultiLiveCountDown : ScreenLayer
{
    private static readonly Color Calm = Color.Parse("#444466"), Caution = Color.Parse("#FF5599"), CalmRing = Color.Parse("#00CCBB");

    [Part] private readonly Arc gauge = null!;
    [Part] private readonly CustomText countdownNumber = null!;
    private int initializeSec = 1;

    /// <summary>It has come to 0.</summary>
    public Action? OnCountEnd { get; set; }

    public bool FinishedCountDown { get; private set; }

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>The one that is seen, or none.</summary>
    public static ScreenLayerMultiLiveCountDown? Current => Manager.IsActiveScreen(MenuScreenType.MultiLiveCountDown)
        ? Manager.GetLayerComponent<ScreenLayerMultiLiveCountDown>(MenuScreenType.MultiLiveCountDown) : null;

    /// <summary>Shows it with its full time.</summary>
    public static ScreenLayerMultiLiveCountDown Add(int seconds, Action onCountEnd)
    {
        Manager.AddScreen(MenuScreenType.MultiLiveCountDown);
        var layer = Manager.GetLayerComponent<ScreenLayerMultiLiveCountDown>(MenuScreenType.MultiLiveCountDown)!;
        layer.OnCountEnd = onCountEnd;
        layer.Setup(seconds);
        return layer;
    }

    public void Setup(int seconds)
    {
        (FinishedCountDown, initializeSec) = (false, Math.Max(seconds, 1));
        SetTimeDisplay(seconds, playAnim: false);
    }

    public void StartCountdown() => PlayGaugeAnim(initializeSec);

    public void OnUpdateCountDownTimer(int seconds) => SetTimeDisplay(seconds, playAnim: true);

    /// <summary>The party goes on together when it has gone, too: only a screen that has a way back shows it again.</summary>
    protected override void OnScreenStart() => Manager.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header)?.HideBackUIScreen(true);

    private void SetTimeDisplay(int seconds, bool playAnim)
    {
        if (FinishedCountDown) return;
        bool isCaution = seconds <= MultiLiveMultiplayConst.COUNT_DOWN_CAUTION_START_SEC;
        countdownNumber.Content = $"{Math.Max(seconds, 0)}";
        countdownNumber.Color = isCaution ? Caution : Calm;
        gauge.Color = isCaution ? Caution : CalmRing;
        gauge.Amount = Math.Clamp((float)seconds / initializeSec, 0, 1);
        if (playAnim) PlayGaugeAnim(seconds);
        if (isCaution && playAnim)
        {
            countdownNumber.Transform.LocalScale = Vector3.One;
            countdownNumber.Transform.PunchScale(new Vector3(0.25f), 0.4f, vibrations: 2);
            SoundManager.Instance.PlaySEOneShot("SE_COUNT_DOWN");
        }

        if (seconds >= 1) return;
        FinishedCountDown = true;
        OnCountEnd?.Invoke();
        MultiLiveUtility.HideCountDown();
    }

    /// <summary>It empties evenly between one second and the next.</summary>
    private void PlayGaugeAnim(int seconds)
    {
        Motion.KillAll(gauge);
        Motion.To(() => gauge.Amount, amount => gauge.Amount = amount, (float)Math.Max(seconds - 1, 0) / initializeSec, 1).Named(gauge).On(this);
    }
}
