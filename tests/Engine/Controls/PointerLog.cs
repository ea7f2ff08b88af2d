/*
 * Test components that turn pointer callbacks into short text lines, so that a test can compare a
 * whole sequence of events as plain strings. The handlers pass through one method, which also
 * remembers the latest event; the drag variant adds its lines to the same list and so keeps the
 * order between clicks and drags.
 */
namespace Velmo.Engine.Tests.Controls;

/// <summary>Writes down the pointer events of its object.</summary>
internal class PointerLog : Component, IPointerHandler
{
    public List<string> Lines { get; set; } = [];

    public PointerEvent? Last { get; private set; }

    public void OnPointerEnter(PointerEvent pointer) => Write("enter", pointer);

    public void OnPointerDown(PointerEvent pointer) => Write("down", pointer);

    public void OnPointerUp(PointerEvent pointer) => Write("up", pointer);

    /// <summary>
    /// A single click reads "click", a double one "click 2".
    /// </summary>
    public void OnPointerClick(PointerEvent pointer) => Write(pointer.ClickCount == 1 ? "click" : $"click {pointer.ClickCount}", pointer);

    public void OnPointerExit(PointerEvent pointer) => Write("exit", pointer);

    /// <summary>
    /// Pointer 0 goes without a number: "row down" against "row down #1".
    /// </summary>
    protected void Write(string what, PointerEvent pointer)
    {
        Last = pointer;
        Lines.Add($"{Name} {what}{(pointer.Id == 0 ? "" : $" #{pointer.Id}")}");
    }
}

/// <summary>Writes down the drags as well.</summary>
internal sealed class DragLog : PointerLog, IDragHandler
{
    public void OnBeginDrag(PointerEvent pointer) => Write("begin", pointer);

    public void OnDrag(PointerEvent pointer) => Write("drag", pointer);

    public void OnEndDrag(PointerEvent pointer) => Write("end", pointer);
}
