using System.Globalization;

namespace Velmo;

/// <summary>Tells in the title why the server is away.</summary>
public sealed class TitleMaintenanceDialog : Common1ButtonDialog
{
    [Part] private readonly CustomWebView webView = null!;

    /// <summary>The time in the address keeps old pages out.</summary>
    protected override void OnFinishOpenAnimationCallback()
    {
        base.OnFinishOpenAnimationCallback();
        string now = DateTime.Now.ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture);
        webView.Load($"maintenance/index.html?t={now}");
    }
}
