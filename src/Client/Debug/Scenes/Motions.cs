using Velmo.Engine;

namespace Velmo;

/// <summary>Every ease, side by side: a note head runs along its string and back.</summary>
[Scene("Every ease at work, side by side")]
public sealed class Motions : Component
{
    private const float CellWidth = 560, CellHeight = 104, Track = 270;

    private static readonly Color Ink = new(0.267f, 0.267f, 0.4f), Rose = new(1, 0.333f, 0.6f), Mist = new(0.933f, 0.941f, 0.973f);

    protected override void OnCreated()
    {
        Canvas canvas = Canvas.CreateRoot("CanvasRoot");
        Box sky = Place<Box>(canvas.SceneObject, "sky", default, default);
        sky.RectTransform.Stretch();
        sky.Fill = new Gradient(new Color(1, 0.72f, 0.62f), new Color(0.98f, 0.56f, 0.66f));

        Box panel = Place<Box>(canvas.SceneObject, "panel", default, new Vector2(3 * CellWidth + 64, 9 * CellHeight + 48));
        panel.Corner = 56;
        panel.Shadows = [new Shadow(Ink.WithAlpha(0.2f), new Vector2(0, -16), 40)];

        foreach (Ease ease in Enum.GetValues<Ease>())
        {
            // Linear stands alone; then follow the families: in, out, in and out.
            int place = ease == Ease.Linear ? 0 : (int)ease + 2;
            AddRun(panel.SceneObject, ease, new Vector2(place % 3 - 1, 4 - place / 3) * new Vector2(CellWidth, CellHeight));
        }
    }

    private static void AddRun(SceneObject panel, Ease ease, Vector2 middle)
    {
        Text name = Place<Text>(panel, "name", middle - new Vector2(CellWidth / 2 - 122, 0), new Vector2(210, 40));
        (name.Content, name.FontSize, name.Color) = (ease.ToString(), 28, Ink);

        Vector2 start = middle + new Vector2(CellWidth / 2 - Track - 64, 0);
        Place<Box>(panel, "string", start + new Vector2(Track / 2, 0), new Vector2(Track, 4)).Fill = Mist;
        Ellipse note = Place<Ellipse>(panel, "note", start, new Vector2(40, 32));
        (note.Tilt, note.Fill) = (24, Rose);

        note.RectTransform.MoveAnchoredTo(start + new Vector2(Track, 0), 1.5f).With(ease).Loop(-1, LoopKind.ToAndFro);
    }

    private static T Place<T>(SceneObject on, string name, Vector2 position, Vector2 size) where T : Graphic, new()
    {
        T graphic = new SceneObject(name, on, isRect: true).AddComponent<T>();
        graphic.RectTransform.AnchoredPosition = position;
        graphic.RectTransform.SizeOffset = size;
        return graphic;
    }
}
