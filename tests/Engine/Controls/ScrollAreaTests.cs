namespace Velmo.Engine.Tests.Controls;

public class ScrollAreaTests : ControlTest
{
    private readonly ScrollArea area;
    private readonly RectTransform content;

    /// <summary>A window of 400 × 300 onto a content three times as wide and ten times as high, whose upper left corner is seen.</summary>
    public ScrollAreaTests()
    {
        area = AddArea(Root, "area", new Rect(-200, -150, 400, 300), new Vector2(1200, 3000));
        content = area.Content!;
    }

    [Theory]
    // The first ten pixels only tell that it is a drag.
    [InlineData(false, true, ScrollMovement.Elastic, "press 0 0, move 30 90", 0, 80.5f)]
    [InlineData(true, true, ScrollMovement.Elastic, "press 0 0, move -30 0, move -30 40", -20, 40)]
    [InlineData(false, true, ScrollMovement.Clamped, "press 0 0, move 0 -60", 0, 0)]
    [InlineData(false, true, ScrollMovement.Free, "press 0 0, move 0 -60", 0, -50)]
    // 50 beyond the end: half of it at first, less and less further out.
    [InlineData(false, true, ScrollMovement.Elastic, "press 0 0, move 0 -60", 0, -25.19f)]
    [InlineData(false, true, ScrollMovement.Elastic, "press 0 0, move 0 -60, release, wait 60", 0, 0)]
    // A second finger on the same area changes nothing.
    [InlineData(false, true, ScrollMovement.Elastic, "press 0 0, move 0 60, press2 50 0, move2 50 90", 0, 50)]
    [InlineData(false, true, ScrollMovement.Elastic, "press 0 0, move 0 60, cancel, wait 60, press 0 0, move 0 60", 0, 100)]
    public void The_content_follows_the_finger(bool horizontal, bool vertical, ScrollMovement movement, string script, float x, float y)
    {
        (area.Horizontal, area.Vertical, area.Movement, area.HasInertia) = (horizontal, vertical, movement, false);
        Do(script);
        Assert.True(Vector2.Distance(new Vector2(x, y), content.AnchoredPosition) < 0.1f, $"{content.AnchoredPosition}");
    }

    [Theory]
    [InlineData(ScrollMovement.Elastic, 0)]
    [InlineData(ScrollMovement.Elastic, 2500)]
    [InlineData(ScrollMovement.Clamped, 2500)]
    public void A_flung_content_glides_alike_at_any_frame_rate(ScrollMovement movement, float start)
    {
        area.Movement = movement;
        float[][] ways = [Fling(30, start), Fling(60, start), Fling(144, start)];
        Assert.True(ways[0][0] > start + 100, $"{ways[0][0]}");
        for (int i = 0; i < ways[0].Length; i++)
        {
            Assert.Equal(ways[1][i], ways[0][i], 0.5f);
            Assert.Equal(ways[1][i], ways[2][i], 0.5f);
        }
    }

    [Fact]
    public void A_finger_that_rests_before_it_lifts_does_not_fling()
    {
        Do("press 0 0, move 0 60, move 0 120, wait 10, release");
        Assert.Equal(Vector2.Zero, area.Velocity);
        Do("press 0 0, move 0 60, move 0 120, release, wait 3");
        Assert.True(area.Velocity.Y > 1000, $"{area.Velocity}");
        Do("press 0 0");
        Assert.Equal(Vector2.Zero, area.Velocity);
    }

    [Fact]
    public void A_row_is_let_go_when_its_list_begins_to_move()
    {
        int clicks = 0;
        Add(content.SceneObject, "row", new Rect(-600, 1200, 1200, 300)).AddComponent<Button>().OnClick.Add(() => clicks++);
        Do("press 0 0, move 0 5, release");
        Assert.Equal(1, clicks);
        Do("press 250 0, release"); // The row goes on there, behind the edge of the window.
        Do("press 0 0, move 0 20, release");
        Assert.Equal(1, clicks);

        area.Enabled = false;
        Do("press 0 0, move 0 20, release");
        Assert.Equal((2, false), (clicks, area.IsDragged));
    }

    [Theory]
    [InlineData("press 0 0, move -60 5", -50, 0)]
    [InlineData("press 0 0, move 5 60", 0, 50)]
    [InlineData("wheel 1", 0, 120)]
    public void Of_nested_areas_the_one_in_the_fingers_direction_moves(string script, float expectedInner, float expectedOuter)
    {
        ScrollArea inner = AddArea(content.SceneObject, "row", new Rect(-600, 1200, 400, 300), new Vector2(1200, 300));
        (inner.Horizontal, inner.Vertical) = (true, false);
        if (script == "wheel 1") Turn(-Vector2.UnitY);
        else Do(script);
        Assert.Equal(expectedInner, inner.Content!.AnchoredPosition.X, 0.5f);
        Assert.Equal(expectedOuter, content.AnchoredPosition.Y, 0.5f);
    }

    [Fact]
    public void The_wheel_stops_at_the_end()
    {
        Turn(-Vector2.UnitY);
        Assert.Equal(120, content.AnchoredPosition.Y, 0.01f);
        Turn(5 * Vector2.UnitY);
        Assert.Equal(0, content.AnchoredPosition.Y);
        (area.Horizontal, area.Vertical) = (true, false);
        Turn(-Vector2.UnitY);
        Assert.Equal(-120, content.AnchoredPosition.X, 0.01f);
    }

    [Fact]
    public void Position_can_be_read_and_set_in_each_form()
    {
        List<Vector2> told = [];
        area.OnValueChanged.Add(told.Add);
        Assert.Equal(new Vector2(0, 1), area.NormalizedPosition);
        area.NormalizedPosition = new Vector2(0, 0.5f);
        Assert.Equal(new ScrollPosition(0, 1350), area.Position);
        Step(3);
        Assert.Equal([new Vector2(0, 0.5f)], told);

        content.AnchoredPosition = new Vector2(0, 2700);
        Step();
        Assert.Equal(new Vector2(0, 0), told[^1]);

        // A list that became shorter comes back; one that fits stays at its beginning.
        content.Size = new Vector2(1200, 1000);
        Step(90);
        Assert.Equal(700, content.AnchoredPosition.Y);
        content.Size = new Vector2(1200, 100);
        area.Enabled = false;
        Assert.Equal(0, content.AnchoredPosition.Y);
        Assert.Equal(1, area.NormalizedPosition.Y);
    }

    [Fact]
    public void A_scrollbar_shows_and_moves_the_content()
    {
        SceneObject track = Add(Root, "track", new Rect(300, -150, 20, 300));
        Scrollbar bar = track.AddComponent<Scrollbar>();
        bar.Direction = SlideDirection.BottomToTop;
        bar.Handle = (RectTransform)Add(track, "handle", new Rect(-10, -10, 20, 0)).Transform;
        area.VerticalScrollbar = bar;
        Step();
        Assert.Equal((1f, 0.1f), (bar.Value, bar.Size));
        Assert.Equal(40, bar.Handle.Size.Y, 0.01f); // A tenth would be too short to grasp.

        // From the middle of the handle to the middle of the track.
        Do("press 310 130, move 310 0, release");
        Assert.Equal(1350, content.AnchoredPosition.Y, 1f);
        area.Position = new ScrollPosition(0, 675);
        Step();
        Assert.Equal(0.75f, bar.Value, 0.001f);
    }

    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(2400, 1080)]
    [InlineData(1440, 1080)]
    public void The_99000th_row_follows_the_finger_to_the_pixel(int width, int height)
    {
        Game.Display.SetSize(width, height);
        area.KeepsContentNear = true;
        content.Size = new Vector2(400, 100_000 * 100f);
        RectTransform row = (RectTransform)Add(content.SceneObject, "row", new Rect(0, 0, 400, 100)).Transform;
        row.AnchorMin = row.AnchorMax = row.Pivot = new Vector2(0, 1);
        area.Position = new ScrollPosition(0, 99_000 * 100);
        row.AnchoredPosition = area.ChildPosition(0, -99_000 * 100);
        Step();

        Vector2 finger = new(width / 2f, height / 2f);
        Game.Devices.Press(finger);
        Step();
        Game.Devices.Move(finger += new Vector2(0, 20));
        Step();
        float before = OnScreen(row);
        for (int pixel = 1; pixel <= 5; pixel++)
        {
            Game.Devices.Move(finger += Vector2.UnitY);
            Step();
            Assert.Equal(before + pixel, OnScreen(row), 0.02f);
        }
    }

    [Fact]
    public void Scrolling_leaves_no_garbage()
    {
        for (int i = 0; i < 20; i++) Add(content.SceneObject, $"row {i}", new Rect(-600, 1400 - i * 100, 1200, 90)).AddComponent<Button>();
        Action scroll = () =>
        {
            for (int i = 0; i < 200; i++)
            {
                if (i % 50 == 0) Game.Devices.Press(new Vector2(960, 540));
                else if (i % 50 < 20) Game.Devices.Move(new Vector2(960, 540 + i % 50 * 6));
                else if (i % 50 == 20) Game.Devices.Release();
                RealTime += 1 / 60.0;
                Game.Step(1 / 60.0);
            }
        };
        scroll();
        long before = GC.GetAllocatedBytesForCurrentThread();
        scroll();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private static ScrollArea AddArea(SceneObject parent, string name, Rect place, Vector2 contentSize)
    {
        SceneObject view = Add(parent, name, place);
        view.AddComponent<RectMask>();
        RectTransform content = (RectTransform)Add(view, "content", default).Transform;
        content.AnchorMin = content.AnchorMax = content.Pivot = new Vector2(0, 1);
        (content.AnchoredPosition, content.Size) = (Vector2.Zero, contentSize);
        ScrollArea area = view.AddComponent<ScrollArea>();
        area.Content = content;
        return area;
    }

    /// <summary>A finger moves up by 1,500 pixels a second for 0.1 s. Returns where the content is every sixth of a second.</summary>
    private float[] Fling(int rate, float start)
    {
        area.Position = new ScrollPosition(0, start);
        Step();
        double begin = RealTime, next = begin;
        List<float> way = [];
        for (int frame = 0; frame < rate * 5; frame++)
        {
            for (; next <= begin + (frame + 1.0) / rate + 1e-9; next += 1 / 240.0)
            {
                int ticks = (int)Math.Round((next - begin) * 240);
                var finger = new Vector2(960, 540 + ticks * 1500 / 240f);
                if (ticks == 0) Game.Devices.Press(finger, next);
                else if (ticks <= 24) Game.Devices.Move(finger, next);
                if (ticks == 24) Game.Devices.Release(next);
            }

            Step(1, 1.0 / rate);
            double passed = (frame + 1.0) / rate;
            if (Math.Abs(passed * 6 - Math.Round(passed * 6)) < 1e-6) way.Add(content.AnchoredPosition.Y);
        }

        return [.. way[1..]];
    }

    private void Turn(Vector2 lines)
    {
        Game.Devices.Move(new Vector2(960, 540));
        Game.Devices.Scroll(lines);
        Step(40);
    }

    private float OnScreen(RectTransform row) =>
        Root.GetComponent<Canvas>()!.Camera!.WorldToScreen(row.TransformPoint(Vector3.Zero)).Y;
}
