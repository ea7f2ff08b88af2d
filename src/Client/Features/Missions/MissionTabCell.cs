namespace Velmo;

/// <summary>A tab above the missions: white on rose while it is chosen.</summary>
public sealed class MissionTabCell : UIPartsTabListTextCell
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
