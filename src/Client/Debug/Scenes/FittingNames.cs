/*
 * Builds one still picture when the scene is created: a panel with a column for each width and a
 * row for each name. OnCreated works out the places, and AddField draws one box with its text and
 * has UITextUtility fit the name. Nothing is updated afterwards.
 */
namespace Velmo;

/// <summary>Players' names, short and long, each in fields of three widths.</summary>
[Scene("Long names cut to their fields")]
public sealed class FittingNames : DrawnScene
{
    private const float RowHeight = 92, Gap = 24, Border = 56;

    private static readonly float[] Widths = [640, 420, 240];

    private static readonly string[] Names =
    [
        "Pebble",
        "Ottoline",
        "Marigold of the Last Ferry",
        "Zoe\u0308 Brontë-Łukasiewicz, lamplighter",
        "Iiiiiiillliiiiiillliiiiiilllii",
        "はる",
        "夜明けのフェリーを待つ人",
        "カセットテープとプログラム",
        "𠮷野川のほとりで歌う𠮷田さん",
    ];

    private static readonly Color Mist = new(0.933f, 0.941f, 0.973f);

    protected override void OnCreated()
    {
        SceneObject root = AddCanvas(new Gradient(new Color(0.41f, 0.55f, 0.91f), new Color(1, 0.78f, 0.7f)));
        // The last row needs no gap of 20 below it, so that is taken off: 1300 + 48 + 112 = 1460
        // wide, 828 + 112 - 20 = 920 high.
        Vector2 size = new(Widths.Sum() + Gap * (Widths.Length - 1) + 2 * Border, Names.Length * RowHeight + 2 * Border - 20);
        SceneObject panel = AddPanel(root, default, size);

        float left = Border - size.X / 2;
        foreach (float width in Widths)
        {
            for (int row = 0; row < Names.Length; row++)
            {
                // Fields are placed by their middle, counted from the panel's: row 0 is at 460 -
                // 56 - 36 = 368, the last at -368.
                float height = size.Y / 2 - Border - RowHeight * row - (RowHeight - 20) / 2;
                AddField(panel, Names[row], new Vector2(left + width / 2, height), width);
            }

            left += width + Gap;
        }
    }

    private static void AddField(SceneObject panel, string name, Vector2 middle, float width)
    {
        Box field = Place<Box>(panel, middle, new Vector2(width, RowHeight - 20));
        (field.Fill, field.Corner) = (Mist, 30);

        Text text = Place<Text>(field.SceneObject, default, default);
        // Stretched before the fitting, which measures against this rectangle.
        text.RectTransform.Stretch(border: 16);
        (text.FontSize, text.Color, text.IsWrapped, text.HasMarkup) = (40, Ink, false, false);
        UITextUtility.UpdateFittingShowAreaText(name, text, text.RectTransform);
    }
}
