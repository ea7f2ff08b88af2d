namespace Velmo.UI;

/// <summary>A tab in a row above a list.</summary>
public sealed class UIPartsTabListPillCell : UIPartsTabListTextCell
{
    public override void ChangeSelectDisplay()
    {
        base.ChangeSelectDisplay();
        Text.Color = Color.White;
    }

    public override void ChangeNotSelectedDisplay()
    {
        base.ChangeNotSelectedDisplay();
        Text.Color = ColorUtility.FONT_COLOR_BLACK;
    }
}
