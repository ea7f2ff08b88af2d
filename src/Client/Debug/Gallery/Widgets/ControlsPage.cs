namespace Velmo;

/// <summary>Buttons in their seven shapes and four states; switches, choices, sliders, fields.</summary>
public sealed class ControlsPage : GalleryPage
{
    [Part] private readonly CustomIndexToggleGroup tabs = null!;
    [Part] private readonly CustomInputField filled = null!;

    [Part] private readonly SceneObject pressed = null!;
    [Part] private readonly UIPartsThumbnail[] jacket = null!;

    protected override void OnFirstFrame()
    {
        foreach (CustomButton button in pressed.GetComponentsInChildren<CustomButton>())
            button.Transform.LocalScale = button.BaseScale * CustomButton.PRESS_SCALE_RATIO;
        tabs.InitializeSelectIndex(0);
        jacket[0].Load("thumbnail/music_jacket", "jacket_gear");
        jacket[1].Load("thumbnail/music_jacket", "jacket_antenna");
        filled.Content = "Pebble";
    }
}
