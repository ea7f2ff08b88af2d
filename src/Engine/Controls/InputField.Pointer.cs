/*
 * Opens the field by a click and sets the caret or selection by the pointer. A press on a closed
 * field does nothing; the click after it opens the field, finds the place through TryFindPlace and
 * hands later keystrokes to WriteOn. In an open one, a press places the caret and OnDrag selects
 * from there.
 */
namespace Velmo.Engine;

public partial class InputField : IDragHandler
{
    public override void OnPointerDown(PointerEvent pointer)
    {
        if (!IsEditing || Entry.Composition.Length > 0 || !TryFindPlace(pointer, out int at)) return;
        if (pointer.ClickCount == 2) editor.SelectWord(at);
        else editor.MoveTo(at, selects: Input.IsHeld(Key.LeftShift) || Input.IsHeld(Key.RightShift));
        ShowCaret();
    }

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (IsEditing) return;
        BeginEdit();
        if (!IsEditing) return;
        if (!Input.AreAtKeys && TryFindPlace(pointer, out int at)) // A key does not choose a letter.
        {
            editor.MoveTo(at, selects: false);
            ShowCaret();
        }

        // Strokes older than the click are left out; one at the same time counts. The caret must
        // be placed first, since WriteOn writes there.
        int first = 0;
        while (first < Input.Keystrokes.Length && Input.Keystrokes[first].Time < pointer.Time) first++;
        WriteOn(first);
    }

    /// <summary>While it is being edited, a drag selects.</summary>
    public virtual bool TakesDrag(PointerEvent pointer) => IsEditing;

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!IsEditing || !TryFindPlace(pointer, out int at)) return;
        editor.MoveTo(at, selects: true);
        ShowCaret();
    }

    private bool TryFindPlace(PointerEvent pointer, out int at)
    {
        at = 0;
        if (!label.IsAlive() || !pointer.TryPointIn(label.RectTransform, out Vector2 point)) return false;
        at = label.Layout.IndexAt(point - label.RectTransform.Rect.Min);
        return true;
    }
}
