/*
 * Fades one message in, holds it and fades it out again. ViewMessage notes the time, OnUpdate
 * compares it with the clock, and CloseMessage clears it, so that the closing starts once. A
 * further message replaces the text, restarts the six seconds and kills the running tween.
 */
namespace Velmo;

/// <summary>What somebody says with the thing that they use, for six seconds.</summary>
public sealed class ItemMessageView : Component
{
    private const float VIEW_LIFETIME = 6, FadeTime = 0.2f, SmallScale = 0.7f;

    [Part] private readonly CanvasGroup canvasGroup = null!;
    [Part] private readonly CustomText messageText = null!;
    private Motion? currentTween;
    private double? latestOpenTime;

    public void Setup() => (canvasGroup.Alpha, messageText.Content) = (0, "");

    public void ViewMessage(string userName, string message, bool isMine)
    {
        messageText.Content = $"{userName}: {message}";
        messageText.Color = isMine ? CheerRankingTextView.Own : Color.White;
        latestOpenTime = Time.RealtimeSinceStartup;
        Turn(0, 1, Ease.InCubic);
    }

    public void CloseMessage()
    {
        // Refuses while a tween runs, be it opening or closing. latestOpenTime then stays as it
        // is, so if it is set OnUpdate tries again.
        if (currentTween is { IsPlaying: true })
        {
            LogUtility.LogError("Viewを開いている途中に閉じようとしています.");
            return;
        }

        latestOpenTime = null;
        Turn(1, 0, Ease.OutCubic);
    }

    protected override void OnUpdate()
    {
        if (latestOpenTime is { } opened && Time.RealtimeSinceStartup - opened > VIEW_LIFETIME) CloseMessage();
    }

    private void Turn(float from, float to, Ease ease)
    {
        currentTween?.Kill();
        // Alpha equals share, while scale goes only from 0.7 to 1: at share 0.5 it is 0.7 + 0.3 *
        // 0.5 = 0.85.
        currentTween = Motion.To(() => from, share => (canvasGroup.Alpha, canvasGroup.Transform.LocalScale) = (share, new Vector3(SmallScale + (1 - SmallScale) * share)), to, FadeTime).With(ease).On(this);
    }
}
