/*
 * Checks which objects hear of a pointer, in what order and with what data. The constructor lays
 * out a key, a knob and a list with a row; their logs all write to "lines", so one comparison
 * covers the order across objects. Most tests play a short script through Do, while those that
 * need exact times or pixels feed Game.Devices and step themselves. Small components at the end
 * play a draggable list, a handler that fails and a world that is hit everywhere.
 */
namespace Velmo.Engine.Tests.Controls;

public class PointerEventTests : ControlTest
{
    private readonly List<string> lines = [];
    private readonly PointerLog key;
    private readonly DragLog knob;

    /// <summary>A key from −50 to 50 and a knob to drag from 100 to 200, each 100 high, and a list of the same height below.</summary>
    public PointerEventTests()
    {
        key = Log<PointerLog>(Add(Root, "key", new Rect(-50, -50, 100, 100)));
        knob = Log<DragLog>(Add(Root, "knob", new Rect(100, -50, 100, 100)));
        // The list has its centre at (0, −150). The row's place counts from there, so it covers
        // −50 to 50 across and −200 to −100 in height.
        SceneObject list = Add(Root, "list", new Rect(-200, -200, 400, 100));
        list.AddComponent<ListDrag>().Lines = lines;
        Log<PointerLog>(Add(list, "row", new Rect(-50, -50, 100, 100)));
    }

    /// <summary>
    /// A click needs press and release on the same object. The key ends at 50, so moving to 60
    /// leaves it: the release is still told, but no click. The knob can be dragged: 9 pixels are
    /// still a click, and from 10 on it is a drag and no click follows. A press beside the key that
    /// moves onto it gives only enter and exit.
    /// </summary>
    [Theory]
    [InlineData("press 0 0, release", "key enter, key down, key up, key click, key exit")]
    [InlineData("press 0 0 + release, wait 0.01", "key enter, key down, key up, key click, key exit")]
    // Nothing around the key can be dragged, so a finger may wander on it.
    [InlineData("press 0 0, move 40 0, release", "key enter, key down, key up, key click, key exit")]
    [InlineData("press 0 0, move 60 0", "key enter, key down, key exit")]
    [InlineData("press 0 0, move 60 0, release", "key enter, key down, key exit, key up")]
    [InlineData("press 0 0, cancel", "key enter, key down, key up, key exit")]
    [InlineData("press 60 0, move 0 0, release", "key enter, key exit")]
    [InlineData("press 150 0, move 159 0, release", "knob enter, knob down, knob up, knob click, knob exit")]
    [InlineData("press 150 0, move 160 0, wait 0.03, release", "knob enter, knob down, knob begin, knob drag, knob up, knob end, knob exit")]
    // The finger may leave what it drags.
    [InlineData("press 150 0, move 260 0, release", "knob enter, knob down, knob exit, knob begin, knob drag, knob up, knob end")]
    // A list that begins to move takes the press from its row.
    [InlineData("press 0 -150, move 12 -150, move 14 -150, release",
        "row enter, row down, list begin, row up, list drag, list drag, list end, row exit")]
    // A flick between two frames is no click either.
    [InlineData("press 0 -150 + move 20 -150 + release, wait 0.01", "row enter, row down, list begin, row up, list drag, list end, row exit")]
    [InlineData("press 0 0, press2 150 0, release, release2",
        "key enter, key down, knob enter #1, knob down #1, key up, key click, key exit, knob up #1, knob click #1, knob exit #1")]
    public void Events_come_in_one_order(string script, string expected)
    {
        Do(script);
        Assert.Equal(expected, string.Join(", ", lines));
    }

    [Fact]
    public void A_press_tells_where_and_when()
    {
        // The pixel is 150 right of the middle (960, 540), at the centre of the knob.
        Game.Devices.Press(new Vector2(1110, 540), 0.021003);
        Step();
        PointerEvent pointer = knob.Last!;
        // Compares whole microseconds, so that rounding in the seconds does not matter.
        Assert.Equal(21003, Math.Round(pointer.PressTime * 1e6));
        // On the canvas one unit of the world is half the height of the screen, 540 pixels.
        Assert.True(Vector3.Distance(new Vector3(150 / 540f, 0, 0), pointer.WorldPoint) < 1e-4f, $"{pointer.WorldPoint}");

        Game.Devices.Move(new Vector2(1140, 580), 0.035005);
        Step();
        // The event object taken at the press is also the one that the move has updated.
        Assert.Equal((new Vector2(1110, 540), new Vector2(1140, 580)), (pointer.PressPosition, pointer.Position));
        Assert.Equal(new Vector2(30, 40), pointer.Movement);
        // The move is 50 pixels long and the drag begins after 10 of them, a fifth of the way: (6,
        // 8) from the press.
        Assert.Equal(new Vector2(1116, 548), pointer.DragStart);
        Assert.Equal(35005, Math.Round(pointer.Time * 1e6));
        Assert.True(pointer.TryPointIn((RectTransform)knob.Transform, out Vector2 point));
        // Counted from the centre of the knob, where the press was.
        Assert.True(Vector2.Distance(new Vector2(30, 40), point) < 0.01f, $"{point}");
    }

    [Fact]
    public void A_drag_begins_after_ten_pixels_at_1080_lines()
    {
        // Twice 1080 lines make the way to a drag twice as long: 19 pixels are too few, 20 are
        // enough.
        Game.Display.SetSize(3840, 2160);
        Step();
        Game.Devices.Press(new Vector2(1920 + 300, 1080));
        Step();
        Game.Devices.Move(new Vector2(1920 + 319, 1080));
        Step();
        Assert.False(knob.Last!.IsDragging);
        Game.Devices.Move(new Vector2(1920 + 320, 1080));
        Step();
        Assert.True(knob.Last!.IsDragging);
    }

    /// <summary>
    /// Only quick clicks on the same object add up. Another object in between, or a wait of 0.3
    /// seconds, starts the count again.
    /// </summary>
    [Theory]
    [InlineData("press 0 0, release, press 0 0, release", "key click, key click 2")]
    [InlineData("press 0 0, release, press 150 0, release", "key click, knob click")]
    [InlineData("press 0 0, release, wait 0.3, press 0 0, release", "key click, key click")]
    public void Quick_clicks_on_one_object_are_counted(string script, string expected)
    {
        Do(script);
        Assert.Equal(expected, string.Join(", ", lines.Where(line => line.Contains("click", StringComparison.Ordinal))));
    }

    [Fact]
    public void What_is_off_or_gone_hears_nothing()
    {
        SceneObject inner = Add(key.SceneObject, "inner", new Rect(-20, -20, 40, 40));
        PointerLog log = Log<PointerLog>(inner);
        // With its log off, the inner object handles nothing, and the press goes to the key around
        // it.
        log.Enabled = false;
        Do("press 0 0, release");
        Assert.Equal(["key enter", "key down", "key up", "key click", "key exit"], lines);

        lines.Clear();
        log.Enabled = true;
        Do("press 0 0");
        // The object goes while it is pressed. Entering was told to it and to the key, the press
        // to it alone; so release and click reach nobody, and the key hears only the exit.
        inner.DestroyImmediate();
        Do("release");
        Assert.Equal(["inner enter", "key enter", "inner down", "key exit"], lines);
    }

    [Fact]
    public void An_error_in_one_handler_stops_no_other()
    {
        // Makes room, since the trap takes the same place.
        key.SceneObject.DestroyImmediate();
        SceneObject at = Add(Root, "trap", new Rect(-50, -50, 100, 100));
        // The trap comes before the log on the same object, so its error is thrown before the log
        // has its turn. The log must still hear every event, and the error must name component and
        // object.
        at.AddComponent<Trap>();
        Log<PointerLog>(at);
        Do("press 0 0, release");
        Assert.Equal(["trap enter", "trap down", "trap up", "trap click", "trap exit"], lines);
        Assert.Contains("Trap on trap", Assert.Single(TakeErrors()), StringComparison.Ordinal);
    }

    [Fact]
    public void The_world_is_touched_where_no_interface_lies_before_it()
    {
        SceneObject tree = new("tree");
        Log<PointerLog>(tree);
        Camera camera = new SceneObject("AreaCamera").AddComponent<Camera>();
        camera.Order = -1;
        Everywhere raycaster = camera.SceneObject.AddComponent<Everywhere>();
        // The raycaster answers every point with the tree, so only the interface can keep a press
        // from it.
        raycaster.Found = tree;

        // The key lies here and takes the press. At a height of 300 there is no interface.
        Do("press 0 0, release");
        Assert.DoesNotContain("tree click", lines);
        Do("press 0 300, release");
        Assert.Contains("tree click", lines);

        lines.Clear();
        // A raycaster that is off is not asked, so nothing is found.
        raycaster.Enabled = false;
        Do("press 0 300, release");
        Assert.Empty(lines);
    }

    /// <summary>
    /// Adds a log that writes to the shared list; until Lines is set here, its entries would not
    /// appear there.
    /// </summary>
    private T Log<T>(SceneObject on) where T : PointerLog, new()
    {
        T log = on.AddComponent<T>();
        log.Lines = lines;
        return log;
    }

    /// <summary>
    /// Handles drags only, so a press on a row stays with the row until the list begins to move.
    /// </summary>
    private sealed class ListDrag : Component, IDragHandler
    {
        public List<string> Lines { get; set; } = [];

        public void OnBeginDrag(PointerEvent pointer) => Lines.Add("list begin");

        public void OnDrag(PointerEvent pointer) => Lines.Add("list drag");

        public void OnEndDrag(PointerEvent pointer) => Lines.Add("list end");
    }

    private sealed class Trap : Component, IPointerHandler
    {
        public void OnPointerDown(PointerEvent pointer) => throw new InvalidOperationException("snap");
    }

    /// <summary>
    /// Found has to be set before the first press. The hit point lies at a depth of 1 before the
    /// camera.
    /// </summary>
    private sealed class Everywhere : PointerRaycaster
    {
        public SceneObject Found { get; set; } = null!;

        public override bool TryHit(Vector2 screenPoint, out PointerHit hit)
        {
            hit = new PointerHit(Found, Camera!.ScreenToWorld(new Vector3(screenPoint, 1)), Camera);
            return true;
        }
    }
}
