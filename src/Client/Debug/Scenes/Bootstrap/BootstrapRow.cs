namespace Velmo;

/// <summary>One scene in the list.</summary>
public sealed class BootstrapRow : Component
{
    [Part] private readonly Text nameText = null!;
    [Part] private readonly Text aboutText = null!;
    [Part] private readonly Ellipse note = null!;

    public void Show(string scene, string about, Color color) =>
        (nameText.Content, aboutText.Content, note.Fill) = (scene, about, color);

    private void OnClick()
    {
        GameLoop.Current.Scenes.Load(nameText.Content);
        if (GameLoop.Current.Scenes.Find(nameof(WayBack)) is not null) return;
        var back = new SceneObject(nameof(WayBack));
        back.OutliveScenes();
        back.AddComponent<WayBack>();
    }

    private sealed class WayBack : Component
    {
        protected override void OnUpdate()
        {
            // In a live it pauses.
            if (Input.WentDown(Key.Escape) && GameLoop.Current.Scenes.ActiveName != nameof(SceneManager.Scene.Core)) GameLoop.Current.Scenes.Load(nameof(Bootstrap));
        }
    }
}
