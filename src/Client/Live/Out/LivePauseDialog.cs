namespace Velmo;

/// <summary>Go on, give up, or begin anew.</summary>
public sealed class LivePauseDialog : Common2ButtonDialog
{
    [Part] private readonly CustomButton retryButton = null!;

    public void Setup(Action onClickRetry) => retryButton.OnClick.Add(() => CallAndClose(onClickRetry));

    /// <summary>The key that paused the live lets it go on; giving up wants a click.</summary>
    protected override void OnHardwareBackKeyProcess() => OnClickOK();
}
