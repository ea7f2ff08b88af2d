/*
 * Loads one of two pages into a web view, picked by the tab's index into urls, so the tabs and the
 * array must keep the same order.
 */
namespace Velmo;

/// <summary>Shows the rules and the licences.</summary>
public sealed class NotationDialog : Common1ButtonDialog
{
    private static readonly string[] urls = ["rule/index.html", "license/index.html"];

    [Part] private readonly CustomIndexToggleGroup tabs = null!;
    [Part] private readonly CustomWebView webView = null!;

    protected override void OnFinishOpenAnimationCallback()
    {
        base.OnFinishOpenAnimationCallback();
        tabs.InitializeSelectIndex(0);
        tabs.OnSelectedIndexChanged += OnSelectedTab;
        // The handler was attached after tab 0 was selected, so the first page is loaded by hand.
        OnSelectedTab(0);
    }

    private void OnSelectedTab(int index) => webView.Load(urls[index]);
}
