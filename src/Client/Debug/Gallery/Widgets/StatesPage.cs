/*
 * Puts input widgets into states that are seldom seen together: chosen, overfull, empty, switched
 * off and being edited. All but the editing is set in OnFirstFrame; Write follows a tenth of a
 * second later.
 */
namespace Velmo;

/// <summary>Switches, choices, sliders, fields and lists at rest, in use, switched off, empty and with the longest text.</summary>
public sealed class StatesPage : GalleryPage
{
    [Part] private readonly CustomIndexToggleGroup[] choice = null!;
    [Part] private readonly CustomInputField open = null!;
    [Part] private readonly CustomInputField[] filled = null!;
    [Part] private readonly ListView few = null!;
    [Part] private readonly ListView none = null!;
    [Part] private readonly UIPartsTabImage[] tab = null!;

    protected override void OnFirstFrame()
    {
        foreach (CustomIndexToggleGroup group in choice) group.InitializeSelectIndex(1);
        foreach (CustomInputField field in filled) field.Content = "The longest name that anybody has ever thought of";
        few.CreateViewItem(3);
        // No items at all, to show the list when it is empty.
        none.CreateViewItem(0);
        tab[1].Enabled = false;
        Motion.Call(0.1f, Write).On(SceneObject);
    }

    private void Write()
    {
        // The text goes in first, so that editing begins with something in the field.
        open.Content = "Pebble";
        open.BeginEdit();
    }
}
