/*
 * Gives the controls of the page something to show: a selected tab, a filled field, song jackets
 * and buttons that look pressed.
 */
namespace Velmo;

/// <summary>Buttons in their seven shapes and four states; switches, choices, sliders, fields.</summary>
public sealed class ControlsPage : SignedInPage
{
    [Part] private readonly CustomIndexToggleGroup tabs = null!;
    [Part] private readonly CustomInputField filled = null!;

    [Part] private readonly SceneObject pressed = null!;
    [Part] private readonly UIPartsThumbnail[] jacket = null!;

    protected override void OnFirstFrame()
    {
        // No press is simulated; the look comes from scaling each button from its own BaseScale.
        foreach (CustomButton button in pressed.GetComponentsInChildren<CustomButton>())
            button.Transform.LocalScale = button.BaseScale * CustomButton.PRESS_SCALE_RATIO;
        tabs.InitializeSelectIndex(0);
        // FindSong wraps round, so more thumbnails than songs repeat the first ones.
        for (int i = 0; i < jacket.Length; i++) jacket[i].Load("thumbnail/music_jacket", FindSong(i).assetbundleName!);
        filled.Content = "Pebble";
    }
}
