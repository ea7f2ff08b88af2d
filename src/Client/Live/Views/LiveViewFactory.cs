namespace Velmo;

/// <summary>Makes the views of a live: what is in front, then what is behind.</summary>
public static class LiveViewFactory
{
    private const string Folder = "Live/View/";

    /// <param name="root">The controller's object, which holds them.</param>
    public static LiveViewBase[] Create(LiveBootDataBase bootData, SceneObject root)
    {
        (string front, string background) = Choose(bootData.LivePlayMode, bootData.MusicCategory);
        return [.. LoadLiveView(Folder + front, root), .. LoadLiveView(Folder + background, root)];
    }

    /// <summary>The names of the two templates.</summary>
    internal static (string Front, string Background) Choose(LivePlayMode mode, MusicCategory category) => (
        mode switch
        {
            LivePlayMode.Multi => "FrontMultiUIView",
            LivePlayMode.MusicVideo => "FrontMusicVideoView",
            _ => "FrontUIView",
        },
        mode == LivePlayMode.MusicVideo || category == MusicCategory.mv ? nameof(Background3DView) : nameof(Background2DView));

    /// <summary>A template may hold several views, which hear of everything in their order.</summary>
    private static List<LiveViewBase> LoadLiveView(string path, SceneObject root) =>
        Templates.Create(path, root).GetComponentsInChildren<LiveViewBase>(includeInactive: true);
}
