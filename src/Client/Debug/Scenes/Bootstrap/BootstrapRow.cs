/*
 * Shows one scene's name, text and colour; the name on screen is also the key that a click loads,
 * so it must stay exactly the scene's name.
 */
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
        WayBack.Open();
    }
}
