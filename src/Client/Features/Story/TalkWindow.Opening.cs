/*
 * Scales the talk window up and down, and fades it. When the window is closed, Play leaves itself
 * in onFinishOpen and calls Open, which calls it back at full size. Scaling and fading each keep
 * their own running tween, so one can be replaced without stopping the other.
 */
namespace Velmo;

/// <summary>How the window comes and goes.</summary>
public sealed partial class TalkWindow
{
    private const float OpenTime = 0.2f, CloseTime = 0.1f;

    [Part] private readonly CanvasGroup rootCanvasGroup = null!;

    private WindowState windowState = WindowState.Close;
    private Action? onFinishOpen;
    private Motion? scaling;
    private Motion? activeTween;

    private enum WindowState
    {
        Open = 0,
        Close = 1,
    }

    [Part] public SceneObject WindowObject { get; private set; } = null!;

    public void Open()
    {
        WindowObject.SetActive(true);
        IsPause = false;
        Scale(1, OpenTime, Ease.OutBack, () =>
        {
            // Set before the callback runs, or Play would find the window closed and open it
            // again, without end.
            windowState = WindowState.Open;
            Action? next = onFinishOpen;
            onFinishOpen = null;
            next?.Invoke();
        });
    }

    /// <summary>A line that is played meanwhile opens it again.</summary>
    public void Close()
    {
        endIconObj.SetActive(false);
        windowState = WindowState.Close;
        Scale(0, CloseTime, Ease.Linear, () =>
        {
            // A paused line keeps its text. The window object stays active here, unlike in
            // CloseAtOnce.
            if (!IsPause) wordsLabel.Content = "";
        });
    }

    /// <summary>Fades the whole window. One that cannot be seen takes no taps.</summary>
    public void SetVisible(bool isVisible, float duration)
    {
        activeTween?.Kill();
        // Changes at once, ahead of the fade: TakesClicks is already false while the window is
        // still fading out.
        rootCanvasGroup.BlocksHits = isVisible;
        float alpha = isVisible ? 1 : 0;
        if (rootCanvasGroup.Alpha == alpha) return;
        if (WindowObject.ActiveInHierarchy) activeTween = rootCanvasGroup.FadeTo(alpha, duration).With(Ease.Linear);
        else rootCanvasGroup.Alpha = alpha;
    }

    public void SetWindowAlpha(float alpha)
    {
        activeTween?.Kill();
        (rootCanvasGroup.Alpha, rootCanvasGroup.BlocksHits) = (alpha, alpha > 0);
    }

    /// <summary>Nobody sees the line that a window opened for, once its screen has gone.</summary>
    protected override void OnDisabled()
    {
        if (onFinishOpen is null) return;
        onFinishOpen = null;
        CloseAtOnce();
    }

    private void CloseAtOnce()
    {
        // Killed first, or a running tween could change the scale again after it is set to zero.
        scaling?.Kill();
        windowState = WindowState.Close;
        WindowObject.Transform.LocalScale = Vector3.Zero;
        WindowObject.SetActive(false);
    }

    private void Scale(float scale, float duration, Ease curve, Action onFinished)
    {
        scaling?.Kill();
        scaling = WindowObject.Transform.ScaleTo(scale, duration).With(curve).OnFinish(onFinished);
    }
}
