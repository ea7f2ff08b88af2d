/*
 * Shows the caret, the selection and an unfinished composition of a field in edit, and scrolls the
 * label so that the caret stays in view. ShowCaret reads editor and Entry, fills marks, restarts
 * the blinking and hands the caret's rectangle to KeepInView and TellPlace. Blink switches the
 * caret between those calls, using the composition caret that ShowCaret has stored.
 */
namespace Velmo.Engine;

public partial class InputField
{
    private const double BlinkSeconds = 0.5;

    private TextMarks? marks;
    /// <summary>
    /// Where the label lies unscrolled; KeepInView adds its shift to this, so shifts do not pile
    /// up.
    /// </summary>
    private Vector2 place;
    private double caretTime;
    private string shownComposition = "";
    private int shownCompositionCaret;

    /// <summary>Shows text, selection and caret as they are now, and tells the system where the writing goes on.</summary>
    private void ShowCaret()
    {
        Refresh();
        if (!IsEditing || !marks.IsAlive() || !label.IsAlive()) return;
        (shownComposition, shownCompositionCaret) = (Entry.Composition, Entry.CompositionCaret);
        Rect caret = label.Layout.CaretAt(editor.Caret + shownCompositionCaret);
        marks.Caret = caret;
        marks.Selection = shownComposition.Length > 0 ? default : (editor.SelectionStart, editor.SelectionEnd);
        marks.Composition = (editor.Caret, editor.Caret + shownComposition.Length);
        (marks.Color, marks.SelectionColor) = (CaretColor, SelectionColor);
        marks.MarkChanged();
        // Counting starts anew, so the caret stays lit for the first half second after a change.
        caretTime = Time.UnscaledNow;
        KeepInView(caret);
        // Comes after KeepInView, which may move the label and with it the caret's place on the
        // screen.
        TellPlace(caret);
    }

    private void Blink()
    {
        bool isSeen = (Time.UnscaledNow - caretTime) % (2 * BlinkSeconds) < BlinkSeconds;
        if (!marks.IsAlive() || isSeen == marks.Caret is not null) return;
        marks.Caret = isSeen ? label!.Layout.CaretAt(editor.Caret + shownCompositionCaret) : null;
        marks.MarkChanged();
    }

    private void KeepInView(Rect caret)
    {
        TextLayout layout = label!.Layout;
        Rect first = layout.CaretAt(0);
        Vector2 room = label.RectTransform.Size, shift = label.RectTransform.AnchoredPosition - place;
        shift.X = Shift(shift.X, room.X, first.Min.X, first.Min.X + layout.PreferredWidth, caret.Min.X, caret.Max.X);
        shift.Y = Shift(shift.Y, room.Y, first.Max.Y - layout.PreferredHeight, first.Max.Y, caret.Min.Y, caret.Max.Y);
        label.RectTransform.AnchoredPosition = place + shift;
    }

    /// <summary>A text that fits stays where it is. A longer one leaves no gap at its ends and shows the caret.</summary>
    private float Shift(float shift, float room, float start, float end, float caretStart, float caretEnd)
    {
        if (end - start <= room || (!IsMultiline && caretEnd - caretStart > room)) return 0;
        // With room 100, a text from 0 to 250 and a caret at 180 to 182, a shift of 0 becomes -82:
        // the caret ends at the right edge. Going back to 90 keeps -82, as 8 is still inside.
        shift = Math.Clamp(shift, room - end, -start);
        return MathF.Min(MathF.Max(shift, -caretStart), room - caretEnd);
    }

    private void TellPlace(Rect caret)
    {
        Camera? camera = null;
        for (SceneObject? at = SceneObject; at is not null && camera is null; at = at.Parent)
            camera = at.GetComponent<Canvas>()?.Camera.OrNone();
        if (camera is not null) Entry.Area = Rect.FromCorners(OnScreen(caret.Min), OnScreen(caret.Max));

        Vector2 OnScreen(Vector2 point)
        {
            Vector3 world = label!.Transform.TransformPoint(new Vector3(label.RectTransform.Rect.Min + point, 0));
            return camera.WorldToScreen(world).AsVector2();
        }
    }
}
