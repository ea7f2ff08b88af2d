namespace Velmo;

/// <summary>
/// Shows every widget, dialog and screen in all of its states. The arrow keys turn the pages. The name of any screen or dialog is a page
/// as well.
/// </summary>
[Scene("Every widget, dialog and screen; page=NAME chooses one")]
public sealed class Gallery : Component
{
    /// <summary>All pages, in the order of the alphabet.</summary>
    public static IReadOnlyList<Type> Pages { get; } =
    [
        .. typeof(Gallery).Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(GalleryPage)) && !type.IsAbstract && type != typeof(NamedPage))
            .OrderBy(static type => type.Name, StringComparer.Ordinal),
    ];

    /// <summary>The name of the page that is shown, with or without "Page".</summary>
    public string Page { get; set; } = "";

    public void Show(Type page)
    {
        // Each page has a canvas of its own: whatever it opened goes with it.
        if (ScreenManager.ExistsInstance) ScreenManager.Instance.SceneObject.DestroyImmediate();
        ScreenManager manager = Templates.Create<ScreenManager>();
        Templates.Create("GalleryGround", manager.GetLayerObject(DisplayLayerType.Layer_BG));
        SceneObject? layer = manager.GetLayerObject(DisplayLayerType.Layer_UI);
        if (Templates.Library.Contains(page.Name)) Templates.Create(page.Name, layer);
        else new SceneObject(page.Name, layer, isRect: true).AddComponent(page);
        Page = page.Name;
    }

    protected override void OnFirstFrame()
    {
        SingletonManager.CreateInstance<SingletonManager>();
        WordingManager.Init();
        SoundManager.Instance.LoadSoundBundle("sound/menu/menu_common");
        string wanted = Page.EndsWith("Page", StringComparison.Ordinal) ? Page : Page + "Page";
        Type? page = Pages.FirstOrDefault(it => it.Name.Equals(wanted, StringComparison.OrdinalIgnoreCase));
        NamedPage.Wanted = page is null ? Page : "";
        Show(page ?? (Page.Length > 0 ? typeof(NamedPage) : Pages[0]));
    }

    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.Right)) Turn(1);
        if (Input.WentDown(Key.Left)) Turn(-1);
    }

    private void Turn(int by)
    {
        int at = Pages.ToList().FindIndex(it => it.Name == Page);
        Show(Pages[(at + by + Pages.Count) % Pages.Count]);
    }
}
