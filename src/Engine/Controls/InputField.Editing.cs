/*
 * Turns presses, drags and keystrokes into changes of the editor while the field is being edited,
 * and shows the result. OnUpdate runs the frame: it ends the edit if need be, passes typed text to
 * Edit and other keys to Press, then catches up with the system's composition and blinks. Whatever
 * moves the caret ends in ShowCaret, which fills marks, scrolls the label and reports the caret's
 * place to Entry. The stored composition is what was last shown, and OnUpdate compares it with
 * Entry to notice changes.
 */
namespace Velmo.Engine;

public partial class InputField : IDragHandler
{
    private const double BlinkSeconds = 0.5;

    private TextMarks? marks;
    /// <summary>
    /// The text that Cancel puts back.
    /// </summary>
    private string before = "";
    private Vector2 place;
    /// <summary>
    /// A frame number: OnUpdate passes over the keystrokes of that frame, so that the key that
    /// opened the field is not also typed into it.
    /// </summary>
    private long openedIn;
    private double caretTime;
    private string shownComposition = "";
    private int shownCompositionCaret;

    /// <summary>
    /// Does nothing before the edit has begun; then OnPointerClick sets the first caret. During a
    /// composition the caret stays put, as the unfinished text hangs on it.
    /// </summary>
    public override void OnPointerDown(PointerEvent pointer)
    {
        if (!IsEditing || Entry.Composition.Length > 0 || !TryFindPlace(pointer, out int at)) return;
        if (pointer.ClickCount == 2) editor.SelectWord(at);
        else editor.MoveTo(at, selects: IsShiftHeld);
        ShowCaret();
    }

    /// <summary>
    /// Opens on the click, not on the press, so a drag that begins on a closed field can still go
    /// to something further out, such as a scroll area. BeginEdit may leave the field closed, hence
    /// the second look at IsEditing.
    /// </summary>
    public override void OnPointerClick(PointerEvent pointer)
    {
        if (IsEditing) return;
        BeginEdit();
        if (!IsEditing || !TryFindPlace(pointer, out int at)) return;
        editor.MoveTo(at, selects: false);
        ShowCaret();
    }

    /// <summary>While it is being edited, a drag selects.</summary>
    public virtual bool TakesDrag(PointerEvent pointer) => IsEditing;

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!IsEditing || !TryFindPlace(pointer, out int at)) return;
        editor.MoveTo(at, selects: true);
        ShowCaret();
    }

    protected override void OnUpdate()
    {
        if (!IsEditing) return;
        if (!IsUsable || IsPressedElsewhere())
        {
            EndEdit();
            return;
        }

        // A key that only ends a composition does nothing else.
        bool isComposing = shownComposition.Length > 0;
        // A stroke may submit or cancel, so IsEditing is asked again before each one. Typed text
        // ends the composing state, and keys after it in the same frame work as usual.
        foreach (Keystroke stroke in Input.Keystrokes)
        {
            if (!IsEditing || openedIn == Time.Frame) break;
            if (stroke.Text is { } typed)
            {
                isComposing = false;
                Edit(typed, static (it, text) => it.Write(text));
            }
            else if (!isComposing)
            {
                Press(stroke);
            }
        }

        if (!IsEditing) return;
        // A composition takes the place of the selected text, which therefore goes as soon as
        // composing starts.
        if (Entry.Composition.Length > 0 && editor.Selection.Length > 0) Edit(0, static (it, _) => it.Delete(1));
        if (Entry.Composition != shownComposition || Entry.CompositionCaret != shownCompositionCaret) ShowCaret();
        Blink();
    }

    private void Press(in Keystroke stroke)
    {
        bool isCommand = Input.IsHeld(Key.LeftControl) || Input.IsHeld(Key.RightControl) || Input.IsHeld(Key.LeftSystem) || Input.IsHeld(Key.RightSystem);
        switch (stroke.Key)
        {
            case Key.Left or Key.Right: Move(stroke.Key == Key.Left ? -1 : 1, isCommand); break;
            // Up is 1 because Y grows upwards in the layout.
            case Key.Up or Key.Down: MoveByLine(stroke.Key == Key.Up ? 1 : -1); break;
            case Key.Home or Key.End: MoveTo(stroke.Key == Key.Home ? 0 : editor.Text.Length); break;
            case Key.Backspace: Edit(isCommand, static (it, byWord) => it.Delete(-1, byWord)); break;
            case Key.Delete: Edit(isCommand, static (it, byWord) => it.Delete(1, byWord)); break;
            // In a field of several lines Enter writes a line break, repeats included, and never
            // reaches the case that submits.
            case Key.Enter or Key.NumpadEnter when IsMultiline: Edit("\n", static (it, text) => it.Write(text)); break;
            // A key that opened the field and is still held does not close it.
            case Key.Enter or Key.NumpadEnter when !stroke.IsRepeat: Submit(); break;
            case Key.Escape when !stroke.IsRepeat: Cancel(); break;
            default:
                if (isCommand) Command(stroke.Letter);
                break;
        }
    }

    private void Command(char letter)
    {
        // Copying comes before the switch, since 'x' deletes the selection there. Hidden text is
        // neither copied nor cut.
        if (letter is 'c' or 'x' && !isHidden && editor.Selection.Length > 0) Device.Clipboard = editor.Selection;
        switch (letter)
        {
            case 'a':
                editor.Select(0, editor.Text.Length);
                ShowCaret();
                break;
            case 'x' when !isHidden && editor.Selection.Length > 0:
                Edit(0, static (it, _) => it.Delete(1));
                break;
            case 'v':
                Edit(Device.Clipboard, static (it, text) => it.Write(text));
                break;
        }
    }

    /// <summary>
    /// Closes first, so that Close cannot undo what a listener starts, such as a new edit.
    /// OnSubmitted is told before OnEditEnded.
    /// </summary>
    private void Submit()
    {
        Close();
        OnSubmitted.Invoke(editor.Text);
        OnEditEnded.Invoke(editor.Text);
    }

    private void Cancel()
    {
        Close();
        // Put back before the listeners are told; OnSubmitted hears nothing of a cancelled edit.
        Content = before;
        OnEditEnded.Invoke(editor.Text);
    }

    private void Move(int direction, bool byWord)
    {
        editor.Move(direction, byWord, IsShiftHeld);
        ShowCaret();
    }

    private void MoveTo(int at)
    {
        editor.MoveTo(at, IsShiftHeld);
        ShowCaret();
    }

    private void MoveByLine(int direction)
    {
        Rect caret = label!.Layout.CaretAt(editor.Caret);
        // Looks one caret height above or below the caret's middle: from a middle at 30 and a
        // height of 20, up asks for the index at 50. In a single line, up goes to the start and
        // down to the end.
        MoveTo(IsMultiline ? label.Layout.IndexAt(caret.Center + new Vector2(0, direction * caret.Height)) : direction > 0 ? 0 : editor.Text.Length);
    }

    private static bool IsShiftHeld => Input.IsHeld(Key.LeftShift) || Input.IsHeld(Key.RightShift);

    /// <summary>
    /// Looks just at pointers that went down in this frame. A press that hits nothing counts as
    /// elsewhere; one on a child of the field does not.
    /// </summary>
    private bool IsPressedElsewhere()
    {
        foreach (Touch touch in Input.Touches)
        {
            if (touch is not { IsPointer: true, Phase: TouchPhase.Began }) continue;
            if (!GameLoop.Current.PointerEvents.TryHit(touch.Position, out PointerHit hit) || !hit.Object.IsWithin(SceneObject)) return true;
        }

        return false;
    }

    private bool TryFindPlace(PointerEvent pointer, out int at)
    {
        at = 0;
        if (!label.IsAlive() || !pointer.TryPointIn(label.RectTransform, out Vector2 point)) return false;
        // The layout measures from the lower left corner of the label's rectangle, the point from
        // the label's origin.
        at = label.Layout.IndexAt(point - label.RectTransform.Rect.Min);
        return true;
    }

    /// <summary>Shows text, selection and caret as they are now, and tells the system where the writing goes on.</summary>
    private void ShowCaret()
    {
        // Done even when the field is not being edited, so the text is up to date before the marks
        // are left alone.
        Refresh();
        if (!IsEditing || !marks.IsAlive() || !label.IsAlive()) return;
        (shownComposition, shownCompositionCaret) = (Entry.Composition, Entry.CompositionCaret);
        Rect caret = label.Layout.CaretAt(editor.Caret + shownCompositionCaret);
        marks.Caret = caret;
        // While composing, the marks show the unfinished text instead of a selection.
        marks.Selection = shownComposition.Length > 0 ? default : (editor.SelectionStart, editor.SelectionEnd);
        marks.Composition = (editor.Caret, editor.Caret + shownComposition.Length);
        (marks.Color, marks.SelectionColor) = (CaretColor, SelectionColor);
        marks.MarkChanged();
        caretTime = Time.UnscaledNow;
        KeepInView(caret);
        TellPlace(caret);
    }

    private void Blink()
    {
        // One round lasts a second: 0.3 after the last change the caret is lit, at 0.7 it is dark,
        // at 1.2 lit again. Unscaled time keeps it blinking when the game's time is slowed.
        bool isSeen = (Time.UnscaledNow - caretTime) % (2 * BlinkSeconds) < BlinkSeconds;
        // Leaves the marks alone until the caret has to switch, which saves marking them as
        // changed in each frame.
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
        // Lines run downwards from the top of the first caret, so the text's lower end is that top
        // less the whole height.
        shift.Y = Shift(shift.Y, room.Y, first.Max.Y - layout.PreferredHeight, first.Max.Y, caret.Min.Y, caret.Max.Y);
        label.RectTransform.AnchoredPosition = place + shift;
    }

    /// <summary>A text that fits stays where it is. A longer one leaves no gap at its ends and shows the caret.</summary>
    private float Shift(float shift, float room, float start, float end, float caretStart, float caretEnd)
    {
        if (end - start <= room || (!IsMultiline && caretEnd - caretStart > room)) return 0;
        // With room 60, a text from -40 to 60 and a caret at -20 to 0, a shift of 0 becomes 20,
        // which lifts the caret to the lower edge. The check above also keeps the limits of Clamp
        // in order, as it throws when they are crossed.
        shift = Math.Clamp(shift, room - end, -start);
        return MathF.Min(MathF.Max(shift, -caretStart), room - caretEnd);
    }

    private void TellPlace(Rect caret)
    {
        Camera? camera = null;
        // Goes outwards to the nearest canvas that has a camera. Without one, Entry.Area keeps its
        // last value.
        for (SceneObject? at = SceneObject; at is not null && camera is null; at = at.Parent) camera = at.GetComponent<Canvas>()?.Camera.OrNone();
        if (camera is null) return;
        Vector2 corner = label!.RectTransform.Rect.Min;
        Vector3 min = camera.WorldToScreen(label.Transform.TransformPoint(new Vector3(corner + caret.Min, 0)));
        Vector3 max = camera.WorldToScreen(label.Transform.TransformPoint(new Vector3(corner + caret.Max, 0)));
        Entry.Area = Rect.FromCorners(new Vector2(min.X, min.Y), new Vector2(max.X, max.Y));
    }
}
