using System.Globalization;

namespace Velmo;

/// <summary>Fits texts into the room that they have.</summary>
public static class UITextUtility
{
    private const string Ellipsis = "...";

    /// <summary>Writes one line into <paramref name="text"/>. If the area is too narrow, the line is cut and ends in "...".</summary>
    public static void UpdateFittingShowAreaText(string str, Text? text, RectTransform? showArea)
    {
        if (!text.IsAlive() || showArea == null)
        {
            LogUtility.LogError("textかshowAreaがnull. text is null.{0} showArea is null.{1}", !text.IsAlive(), showArea == null);
            return;
        }

        float room = showArea.Size.X;
        text.Content = str;
        if (text.PreferredWidth <= room) return;
        if (str.Length == 0)
        {
            LogUtility.LogError("文字列が空なのに表示領域を超えている. showArea.rect.widt.{0} text.preferredWidth.{1}", room, text.PreferredWidth);
            return;
        }

        text.Content = Ellipsis;
        room -= text.PreferredWidth;
        text.Content = str[..FittingLength(str, text, room)] + Ellipsis;
    }

    // Goes by whole characters as a reader sees them: an emoji or an accented letter may be several code units.
    private static int FittingLength(string str, Text text, float room)
    {
        for (int end = 0; end < str.Length;)
        {
            int next = end + StringInfo.GetNextTextElementLength(str, end);
            text.Content = str[..next];
            if (text.PreferredWidth > room) return end;
            end = next;
        }

        return str.Length;
    }
}
