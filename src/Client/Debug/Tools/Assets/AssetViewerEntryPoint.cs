/*
 * Signs in, reads the viewer's pages from a text asset, fetches the bundles they show and hands
 * the pages to AssetViewerTop. The order matters: the top is set up only after the fetch has
 * ended.
 */
using System.Collections;

namespace Velmo;

/// <summary>Everything that was made can be looked at and heard here.</summary>
[Scene("Every picture and every sound that was made: page=Jackets", Name = "AssetViewer")]
public sealed class AssetViewerEntryPoint : SceneEntryPoint
{
    [Part] private readonly AssetViewerTop top = null!;

    /// <summary>The title of the first page.</summary>
    public string Page { get; set; } = "";

    protected override void OnFirstFrame() => StartRoutine(Open());

    private IEnumerator Open()
    {
        GameLoop.Current.IsPreparing = true;
        yield return DemoContent.SignIn();
        PageData[] pages = PageData.ReadAll(Resources.Load<TextAsset>("Debug/AssetViewer")!.Text);
        // Bundles are sought by part of their name, so the placeholder is cut out: a path "x/{0}"
        // searches for "x/".
        List<string> shown = AssetBundleManager.Instance.GetAssetBundleContainsNameFiles([.. pages.SelectMany(static page => page.AssetBundlePaths).Select(static path => path.Replace("{0}", ""))]);
        yield return DemoContent.Fetch(asks: false, shown);
        top.Setup(pages, Page);
        GameLoop.Current.IsPreparing = false;
    }
}
