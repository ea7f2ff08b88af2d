/*
 * Adds an icon to a text tab and keeps it in the same colour as the text, white when selected and
 * the font's black otherwise. Setup casts its data, so the list has to be filled with
 * IconViewData.
 */
namespace Velmo;

/// <summary>A tab above the drawers of an avatar.</summary>
public sealed class AvatarTabCell : UIPartsTabListTextCell
{
    [Part] private readonly Text icon = null!;

    public override void Setup(ViewData data, Action<ViewData>? onSelect)
    {
        base.Setup(data, onSelect);
        icon.Icon = ((IconViewData)data).Icon;
    }

    public override void ChangeSelectDisplay()
    {
        base.ChangeSelectDisplay();
        // Comes after the base call, so that this colour is the one that stays.
        Text.Color = icon.Color = Color.White;
    }

    public override void ChangeNotSelectedDisplay()
    {
        base.ChangeNotSelectedDisplay();
        Text.Color = icon.Color = ColorUtility.FONT_COLOR_BLACK;
    }

    public sealed class IconViewData(int id, string text, Icon icon) : TextViewData(id, text)
    {
        public Icon Icon { get; } = icon;
    }
}
