/*
 * Lays out the eases in a grid of three columns, each cell with a name, a track and a note that
 * moves on it. OnCreated finds the middle of a cell, and AddRun measures everything else from that
 * point. The looping motion does the rest, so nothing is updated per frame here.
 */
namespace Velmo;

/// <summary>Every ease, side by side: a note head runs along its string and back.</summary>
[Scene("Every ease at work, side by side")]
public sealed class Motions : DrawnScene
{
    private const float CellWidth = 560, CellHeight = 104, Track = 270;

    private static readonly Color Rose = new(1, 0.333f, 0.6f), Mist = new(0.933f, 0.941f, 0.973f);

    protected override void OnCreated()
    {
        SceneObject root = AddCanvas(new Gradient(new Color(1, 0.72f, 0.62f), new Color(0.98f, 0.56f, 0.66f)));
        SceneObject panel = AddPanel(root, default, new Vector2(3 * CellWidth + 64, 9 * CellHeight + 48));

        foreach (Ease ease in Enum.GetValues<Ease>())
        {
            // Linear stands alone; then follow the families: in, out, in and out.
            int place = ease == Ease.Linear ? 0 : (int)ease + 2;
            // Columns run from -1 to 1, rows from 4 down to -4. Value 4 gives place 6: column -1,
            // row 2.
            AddRun(panel, ease, new Vector2(place % 3 - 1, 4 - place / 3) * new Vector2(CellWidth, CellHeight));
        }
    }

    private static void AddRun(SceneObject panel, Ease ease, Vector2 middle)
    {
        Text name = Place<Text>(panel, middle - new Vector2(CellWidth / 2 - 122, 0), new Vector2(210, 40));
        (name.Content, name.FontSize, name.Color) = (ease.ToString(), 28, Ink);

        // The track runs from 54 left of the middle to 216 right of it, 64 short of the cell's
        // edge.
        Vector2 start = middle + new Vector2(CellWidth / 2 - Track - 64, 0);
        Place<Box>(panel, start + new Vector2(Track / 2, 0), new Vector2(Track, 4)).Fill = Mist;
        Ellipse note = Place<Ellipse>(panel, start, new Vector2(40, 32));
        (note.Tilt, note.Fill) = (24, Rose);

        note.RectTransform.MoveAnchoredTo(start + new Vector2(Track, 0), 1.5f).With(ease).Loop(-1, LoopKind.ToAndFro);
    }
}
