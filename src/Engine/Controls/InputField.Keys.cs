/*
 * Feeds the keyboard into an open field. OnUpdate runs through the frame's keystrokes in order:
 * those with text go to Edit, the others to Press, which moves the caret, deletes, closes the
 * field or hands a letter to Command. Strokes of the frame in which the field opened belong to
 * WriteOn, which opening by key or click calls, and openedIn keeps OnUpdate from writing them
 * twice. A press elsewhere ends the edit, but strokes up to its time still count.
 */
namespace Velmo.Engine;

public partial class InputField
{
    private string before = "";
    private long openedIn;

    /// <summary>Opens the field by a key. Whoever types fast has written on in the same frame: that belongs to it, too.</summary>
    public void BeginEdit(Key opener)
    {
        BeginEdit();
        // The opener itself is skipped: found at index 2, writing starts at 3. If it is not in the
        // list, the start lies past the end and nothing is written.
        int at = 0;
        while (at < Input.Keystrokes.Length && Input.Keystrokes[at].Key != opener) at++;
        WriteOn(at + 1);
    }

    protected override void OnUpdate()
    {
        if (!IsEditing || Input.Front is not null) return;
        if (!IsUsable)
        {
            EndEdit();
            return;
        }

        double leftAt = PressedElsewhereAt();
        // A key that only ends a composition does nothing else.
        bool isComposing = shownComposition.Length > 0;
        foreach (Keystroke stroke in Input.Keystrokes)
        {
            // Asked anew for each stroke, since Enter or Escape may just have closed the field.
            // With a press elsewhere at 5.20, a stroke at 5.18 is still written and one at 5.21
            // ends the loop.
            if (!IsEditing || openedIn == Time.Frame || stroke.Time > leftAt) break;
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

        // Comes after the loop, so listeners of OnEditEnded get the text with the last strokes in
        // it.
        if (leftAt < double.PositiveInfinity) EndEdit();
        if (!IsEditing) return;
        // A composition takes the place of the selection; going through Edit tells OnValueChanged
        // of the loss.
        if (Entry.Composition.Length > 0 && editor.Selection.Length > 0) Edit(0, static (it, _) => it.Delete(1));
        if (Entry.Composition != shownComposition || Entry.CompositionCaret != shownCompositionCaret) ShowCaret();
        Blink();
    }

    /// <summary>Takes what was typed in the frame in which the field opened, behind whatever has opened it.</summary>
    private void WriteOn(int first)
    {
        for (int i = first; i < Input.Keystrokes.Length && IsEditing; i++)
        {
            Keystroke stroke = Input.Keystrokes[i];
            if (stroke.Text is { } typed) Edit(typed, static (it, text) => it.Write(text));
            else if (stroke is { Written: not '\0', IsCommand: false }) Edit(stroke.Written.ToString(), static (it, text) => it.Write(text));
            else Press(stroke);
        }
    }

    private void Press(in Keystroke stroke)
    {
        bool isCommand = stroke.IsCommand, selects = stroke.HasShift;
        switch (stroke.Key)
        {
            case Key.Left or Key.Right: Move(stroke.Key == Key.Left ? -1 : 1, isCommand, selects); break;
            case Key.Up or Key.Down: MoveByLine(stroke.Key == Key.Up ? 1 : -1, selects); break;
            case Key.Home or Key.End: MoveTo(stroke.Key == Key.Home ? 0 : editor.Text.Length, selects); break;
            case Key.Backspace: Edit(isCommand, static (it, byWord) => it.Delete(-1, byWord)); break;
            case Key.Delete: Edit(isCommand, static (it, byWord) => it.Delete(1, byWord)); break;
            // Stands before the submitting case, so a field of several lines gets a line break,
            // repeats included, and is not submitted by Enter.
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
        // Copies before the cut below removes the selection. An empty selection leaves the
        // clipboard as it is.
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

    private void Submit()
    {
        // Close drops an unfinished composition, where EndEdit would write it.
        Close();
        OnSubmitted.Invoke(editor.Text);
        OnEditEnded.Invoke(editor.Text);
    }

    private void Cancel()
    {
        Close();
        // The setter tells OnValueChanged if this changes the text, before OnEditEnded: from
        // "abcd" back to "abc", both hear "abc".
        Content = before;
        OnEditEnded.Invoke(editor.Text);
    }

    private void Move(int direction, bool byWord, bool selects)
    {
        editor.Move(direction, byWord, selects);
        ShowCaret();
    }

    private void MoveTo(int at, bool selects)
    {
        editor.MoveTo(at, selects);
        ShowCaret();
    }

    private void MoveByLine(int direction, bool selects)
    {
        if (!IsMultiline)
        {
            MoveTo(direction > 0 ? 0 : editor.Text.Length, selects);
            return;
        }

        Rect caret = label!.Layout.CaretAt(editor.Caret);
        // Looks one caret height from the caret's middle: up from 40 with a height of 20 asks for
        // the letter at 60.
        MoveTo(label.Layout.IndexAt(caret.Center + new Vector2(0, direction * caret.Height)), selects);
    }

    /// <summary>When the hand went on to something else. What was typed before, even in the same frame, belongs to the field.</summary>
    private double PressedElsewhereAt()
    {
        foreach (Touch touch in Input.Touches)
        {
            if (touch is not { IsPointer: true, Phase: TouchPhase.Began }) continue;
            bool hits = GameLoop.Current.PointerEvents.TryHit(touch.Position, out PointerHit hit);
            if (!hits || !hit.Object.IsWithin(SceneObject)) return touch.Time;
        }

        return double.PositiveInfinity;
    }
}
