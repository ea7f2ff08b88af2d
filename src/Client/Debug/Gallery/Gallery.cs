using System.Collections;

namespace Velmo;

/// <summary>
/// Shows every widget, dialog and screen in all of its states. The arrow keys turn the pages. The name of any screen or dialog is a page
/// as well. Pages of menus are seen by a player whom the server has signed in.
/// </summary>
[Scene("Every widget, dialog and screen; page=NAME chooses one, player=new or far who sees it")]
public sealed class Gallery : SceneEntryPoint
{
    private int errorsBefore;

    /// <summary>All pages, in the order of the alphabet.</summary>
    public static IReadOnlyList<Type> Pages { get; } =
    [
        .. typeof(Gallery).Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(GalleryPage)) && !type.IsAbstract && type != typeof(NamedPage))
            .OrderBy(static type => type.Name, StringComparer.Ordinal),
    ];

    /// <summary>The name of the page that is shown, with or without "Page".</summary>
    public string Page { get; set; } = "";

    /// <summary>The page by which the player has begun.</summary>
    public string Player { get; set; } = "far";

    /// <summary>Signs a player in first, if the page needs one and nobody is there yet.</summary>
    public IEnumerator Open(Type page)
    {
        GameLoop.Current.IsPreparing = true;
        errorsBefore = Log.Errors;
        if (page.IsSubclassOf(typeof(SignedInPage)) && UserDataManager.Instance.information is null)
        {
            ShowGround();
            yield return DemoContent.SignIn(Player);
            yield return DemoContent.Fetch(asks: false);
        }

        Show(page);
        GameLoop.Current.IsPreparing = false;
    }

    public void Show(Type page)
    {
        SceneObject? layer = ShowGround().GetLayerObject(DisplayLayerType.Layer_UI);
        if (Templates.Library.Contains(page.Name)) Templates.Create(page.Name, layer);
        else new SceneObject(page.Name, layer, isRect: true).AddComponent(page);
        Page = page.Name;
    }

    protected override void OnFirstFrame()
    {
        SoundManager.Instance.LoadSoundBundle("sound/menu/menu_common");
        string wanted = Page.EndsWith("Page", StringComparison.Ordinal) ? Page : Page + "Page";
        Type? page = Pages.FirstOrDefault(it => it.Name.Equals(wanted, StringComparison.OrdinalIgnoreCase));
        NamedPage.Wanted = page is null ? Page : "";
        StartRoutine(Open(page ?? (Page.Length > 0 ? typeof(NamedPage) : Pages[0])));
    }

    protected override void OnUpdate()
    {
        // Whoever waits for a picture gets to see what has failed.
        if (Log.Errors > errorsBefore) GameLoop.Current.IsPreparing = false;
        if (GameLoop.Current.IsPreparing) return;
        if (Input.WentDown(Key.Right)) Turn(1);
        if (Input.WentDown(Key.Left)) Turn(-1);
    }

    private void Turn(int by)
    {
        int at = Pages.ToList().FindIndex(it => it.Name == Page);
        StartRoutine(Open(Pages[(at + by + Pages.Count) % Pages.Count]));
    }

    /// <summary>Each page has a canvas of its own: whatever it opened goes with it.</summary>
    private static ScreenManager ShowGround()
    {
        if (ScreenManager.ExistsInstance) ScreenManager.Instance.SceneObject.DestroyImmediate();
        ScreenManager manager = Templates.Create<ScreenManager>();
        Templates.Create("GalleryGround", manager.GetLayerObject(DisplayLayerType.Layer_BG));
        return manager;
    }
}
