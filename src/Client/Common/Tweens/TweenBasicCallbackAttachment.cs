namespace Kt;

/// <summary>What a tween calls on its way.</summary>
public sealed class TweenBasicCallbackAttachment
{
    public Tween.Callback? onStart;
    public Tween.Callback? onUpdate;
    public Tween.Callback? onResume;
    public Tween.Callback? onSuspend;
    public Tween.Callback? onComplete;
    public Tween.Callback? onKill;
}
