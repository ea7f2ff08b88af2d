namespace Velmo;

/// <summary>What the gallery can show, by name: its own pages, and every screen and dialog that has none.</summary>
public static class GalleryPages
{
    private const string Ending = "Page";

    private static readonly Dictionary<string, Type> Own = typeof(GalleryPages).Assembly.GetTypes()
        .Where(static type => type.IsSubclassOf(typeof(GalleryPage)) && !type.IsAbstract && type != typeof(NamedPage))
        .ToDictionary(static type => type.Name[..^Ending.Length], StringComparer.OrdinalIgnoreCase);

    /// <summary>In the order of the alphabet.</summary>
    public static string[] FindAll() =>
    [
        .. Own.Keys
            .Concat(Enum.GetValues<DialogType>().Where(ScreenManager.ExistsDialog).Select(static it => it.ToString()))
            .Concat(ScreenLayerDataList.Gather().Entries.Select(static it => it.ScreenType.ToString()))
            .Distinct(StringComparer.OrdinalIgnoreCase)
            .Order(StringComparer.Ordinal),
    ];

    /// <summary>Whether the page differs from player to player.</summary>
    public static bool NeedsPlayer(string name) => TypeOf(name).IsSubclassOf(typeof(SignedInPage));

    /// <summary>The feature that a page shows, as the folders of the sources call it.</summary>
    public static string FeatureOf(string name)
    {
        string? template = Templates.Library.Contains(name)
            ? name
            : ScreenLayerDataList.Gather().Entries.Find(it => $"{it.ScreenType}" == name)?.Name;
        string[] folders = template is null ? [""] : Templates.Library.Get(template).Notes.First().Place.File.Split('/');
        return folders[0] switch
        {
            "Features" => folders[1],
            "App" or "Live" or "UI" => folders[0],
            _ => nameof(Gallery),
        };
    }

    /// <summary>Each page has a canvas of its own: whatever it opened goes with it.</summary>
    public static GalleryPage Show(string name)
    {
        Type page = TypeOf(name);
        NamedPage.Wanted = name;
        SceneObject? layer = ShowGround().GetLayerObject(DisplayLayerType.Layer_UI);
        return Templates.Library.Contains(page.Name)
            ? Templates.Create(page.Name, layer).GetComponent<GalleryPage>()!
            : (GalleryPage)new SceneObject(page.Name, layer, isRect: true).AddComponent(page);
    }

    public static ScreenManager ShowGround()
    {
        if (ScreenManager.ExistsInstance) ScreenManager.Instance.SceneObject.DestroyImmediate();
        ScreenManager manager = Templates.Create<ScreenManager>();
        Templates.Create("GalleryGround", manager.GetLayerObject(DisplayLayerType.Layer_BG));
        return manager;
    }

    private static Type TypeOf(string name) => Own.GetValueOrDefault(name, typeof(NamedPage));
}
