namespace Velmo;

/// <summary>Escape leads from a scene back to the list in which it was opened. What lies over the scene closes first.</summary>
public sealed class WayBack : Component
{
    /// <summary>Something that Escape closes, other than a dialog.</summary>
    public static SceneObject? Front { get; set; }

    /// <summary>From now on, if it is not there already.</summary>
    public static void Open()
    {
        if (GameLoop.Current.Scenes.Find(nameof(WayBack)) is not null) return;
        var back = new SceneObject(nameof(WayBack));
        back.OutliveScenes();
        back.AddComponent<WayBack>();
    }

    protected override void OnUpdate()
    {
        // In a live it pauses.
        if (!Input.WentDown(Key.Escape) || GameLoop.Current.Scenes.ActiveName == nameof(SceneManager.Scene.Core)) return;
        if (!Front.IsAlive() && !(ScreenManager.ExistsInstance && ScreenManager.Instance.HasDialog())) GameLoop.Current.Scenes.Load(nameof(Bootstrap));
    }
}
