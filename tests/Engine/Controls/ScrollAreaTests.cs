/*
 * Tests how a scroll area answers fingers, the wheel and the passing of time, on a window of 400 ×
 * 300 over a content of 1200 × 3000, which leaves 2700 to scroll down and 800 sideways. Most tests
 * play a script of pointer events and then compare the content's anchored position. Others feed
 * the devices by hand, because they need exact event times or must not allocate.
 */
namespace Velmo.Engine.Tests.Controls;

public class ScrollAreaTests : ScrollTest
{
    [Theory]
    [InlineData(0, 40, 0)]
    [InlineData(30, 10, 0)]
    [InlineData(1000, 0, 0)]
    [InlineData(2700, 0, 40)]
    public void Contents_fade_out_only_where_there_are_more(float scrolled, float atTop, float atBottom)
    {
        var mask = Area.SceneObject.GetComponent<RectMask>()!;
        mask.Fade = new Vector2(0, 40);
        Area.Position = new Vector2(0, scrolled);
        Step();
        // On a side where nothing more follows, the mask reaches past the window's edge at 150 or
        // -150 by the whole fade of 40, which puts the fade out of sight. After 30 pixels of
        // scrolling, 40 - 30 = 10 of that are left at the top.
        Rect shown = mask.Area.Area;
        Assert.Equal((atTop, atBottom), (shown.Max.Y - 150, -150 - shown.Min.Y));
    }

    /// <summary>
    /// The ten pixels come off along the finger's direction: (30, 90) is 94.9 long, so 90 * (1 - 10
    /// / 94.9) = 80.5 is left of the height. Each new press pays them again, hence 50 + 50 = 100 in
    /// the last case.
    /// </summary>
    [Theory]
    // The first ten pixels only tell that it is a drag.
    [InlineData(false, true, ScrollMovement.Elastic, "press 0 0, move 30 90", 0, 80.5f)]
    [InlineData(true, true, ScrollMovement.Elastic, "press 0 0, move -30 0, move -30 40", -20, 40)]
    [InlineData(false, true, ScrollMovement.Clamped, "press 0 0, move 0 -60", 0, 0)]
    [InlineData(false, true, ScrollMovement.Free, "press 0 0, move 0 -60", 0, -50)]
    // 50 beyond the end: half of it at first, less and less further out.
    [InlineData(false, true, ScrollMovement.Elastic, "press 0 0, move 0 -60", 0, -25.19f)]
    [InlineData(false, true, ScrollMovement.Elastic, "press 0 0, move 0 -60, release, wait 1", 0, 0)]
    // A second finger on the same area changes nothing.
    [InlineData(false, true, ScrollMovement.Elastic, "press 0 0, move 0 60, press2 50 0, move2 50 90", 0, 50)]
    [InlineData(false, true, ScrollMovement.Elastic, "press 0 0, move 0 60, cancel, wait 1, press 0 0, move 0 60", 0, 100)]
    public void The_content_follows_the_finger(bool horizontal, bool vertical, ScrollMovement movement, string script, float x, float y)
    {
        (Area.Horizontal, Area.Vertical, Area.Movement, Area.HasInertia) = (horizontal, vertical, movement, false);
        // Inertia is off, so a wait in the script can show the spring back from beyond an end, but
        // no glide mixed into it.
        Do(script);
        Assert.True(Vector2.Distance(new Vector2(x, y), Content.AnchoredPosition) < 0.1f, $"{Content.AnchoredPosition}");
    }

    [Theory]
    [InlineData(ScrollMovement.Elastic, 0)]
    [InlineData(ScrollMovement.Elastic, 2500)]
    [InlineData(ScrollMovement.Clamped, 2500)]
    public void A_flung_content_glides_alike_at_any_frame_rate(ScrollMovement movement, float start)
    {
        Area.Movement = movement;
        // Each of these rates ends a frame on every sixth of a second, after 5, 10 and 24 frames,
        // so the three lists hold the same moments and can be compared by index.
        float[][] ways = [Fling(30, start), Fling(60, start), Fling(144, start)];
        // Without this the comparison below would also pass for a content that stands still.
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
        // The movement is the same in both scripts; the rest of 0.2 s before lifting is what takes
        // the speed away.
        Do("press 0 0, move 0 60, move 0 120, wait 0.2, release");
        Assert.Equal(Vector2.Zero, Area.Velocity);
        Do("press 0 0, move 0 60, move 0 120, release, wait 0.05");
        Assert.True(Area.Velocity.Y > 1000, $"{Area.Velocity}");
        // A press without any movement is enough to stop the glide.
        Do("press 0 0");
        Assert.Equal(Vector2.Zero, Area.Velocity);
    }

    [Fact]
    public void A_row_is_let_go_when_its_list_begins_to_move()
    {
        int clicks = 0;
        // Measured from the content's middle, this is its top 300 pixels over the full width, so
        // the row fills the window at the start.
        Add(Content.SceneObject, "row", new Rect(-600, 1200, 1200, 300)).AddComponent<Button>().OnClick.Add(() => clicks++);
        // Five pixels stay below the ten that make a drag, so this is still a click.
        Do("press 0 0, move 0 5, release");
        Assert.Equal(1, clicks);
        Do("press 250 0, release"); // The row goes on there, behind the edge of the window.
        Do("press 0 0, move 0 20, release");
        Assert.Equal(1, clicks);

        // A disabled area claims no drag, so the same 20 pixels that cost the row its click above
        // now leave it.
        Area.Enabled = false;
        Do("press 0 0, move 0 20, release");
        Assert.Equal((2, false), (clicks, Area.IsDragged));
    }

    [Theory]
    [InlineData("press 0 0, move -60 5", -50, 0)]
    [InlineData("press 0 0, move 5 60", 0, 50)]
    [InlineData("wheel 1", 0, 120)]
    public void Of_nested_areas_the_one_in_the_fingers_direction_moves(string script, float expectedInner, float expectedOuter)
    {
        // The inner area lies exactly over the visible part of the outer one, so both are under
        // the pointer and the direction must decide.
        ScrollArea inner = AddArea(Content.SceneObject, "row", new Rect(-600, 1200, 400, 300), new Vector2(1200, 300));
        (inner.Horizontal, inner.Vertical) = (true, false);
        // "wheel 1" is a mark for this test and not a script. The inner area goes only sideways
        // and leaves the wheel to the outer one, which moves by 120.
        if (script == "wheel 1") Turn(-Vector2.UnitY);
        else Do(script);
        Assert.Equal(expectedInner, inner.Content!.AnchoredPosition.X, 0.5f);
        Assert.Equal(expectedOuter, Content.AnchoredPosition.Y, 0.5f);
    }

    [Fact]
    public void The_wheel_stops_at_the_end()
    {
        Turn(-Vector2.UnitY);
        Assert.Equal(120, Content.AnchoredPosition.Y, 0.01f);
        // Five lines up would be 600, but only 120 are left to the beginning.
        Turn(5 * Vector2.UnitY);
        Assert.Equal(0, Content.AnchoredPosition.Y);
        (Area.Horizontal, Area.Vertical) = (true, false);
        // Standing alone, an area that goes only sideways takes the upright wheel for its own
        // direction: one line down is 120 to the left.
        Turn(-Vector2.UnitY);
        Assert.Equal(-120, Content.AnchoredPosition.X, 0.01f);
    }

    [Fact]
    public void Scrolling_leaves_no_garbage()
    {
        for (int i = 0; i < 20; i++) Add(Content.SceneObject, $"row {i}", new Rect(-600, 1400 - i * 100, 1200, 90)).AddComponent<Button>();
        Action scroll = () =>
        {
            for (int i = 0; i < 200; i++)
            {
                // Each round of 50 frames is a press, 19 moves of 6 pixels, a release and 29
                // frames of gliding, so dragging and inertia are both measured.
                if (i % 50 == 0) Game.Devices.Press(new Vector2(960, 540));
                else if (i % 50 < 20) Game.Devices.Move(new Vector2(960, 540 + i % 50 * 6));
                else if (i % 50 == 20) Game.Devices.Release();
                RealTime += 1 / 60.0;
                Game.Step(1 / 60.0);
            }
        };
        // The first run takes the one-time costs, such as compiling the methods; the second is
        // measured.
        scroll();
        long before = GC.GetAllocatedBytesForCurrentThread();
        scroll();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>A finger moves up by 1,500 pixels a second for 0.1 s. Returns where the content is every sixth of a second.</summary>
    private float[] Fling(int rate, float start)
    {
        Area.Position = new ScrollPosition(0, start);
        Step();
        double begin = RealTime, next = begin;
        List<float> way = [];
        for (int frame = 0; frame < rate * 5; frame++)
        {
            // Events come 240 times a second whatever the frame rate, and each frame gets those
            // due by its end. The 1e-9 keeps an event that falls on the end of a frame from
            // slipping into the next one through rounding.
            for (; next <= begin + (frame + 1.0) / rate + 1e-9; next += 1 / 240.0)
            {
                int ticks = (int)Math.Round((next - begin) * 240);
                // 1500 / 240 = 6.25 pixels a tick, so the finger has gone 150 pixels when it lifts
                // at tick 24.
                var finger = new Vector2(960, 540 + ticks * 1500 / 240f);
                if (ticks == 0) Game.Devices.Press(finger, next);
                else if (ticks <= 24) Game.Devices.Move(finger, next);
                if (ticks == 24) Game.Devices.Release(next);
            }

            Step(1, 1.0 / rate);
            double passed = (frame + 1.0) / rate;
            // Rounding makes an exact comparison useless, so a frame counts as a sixth of a second
            // when it is within 1e-6 of one.
            if (Math.Abs(passed * 6 - Math.Round(passed * 6)) < 1e-6) way.Add(Content.AnchoredPosition.Y);
        }

        // Five seconds give 30 places; the first is dropped, so the list begins a third of a
        // second after the press.
        return [.. way[1..]];
    }

    /// <summary>
    /// Puts the pointer over the area first, as the wheel goes to what lies under it, then runs 40
    /// steps before the caller reads the content.
    /// </summary>
    private void Turn(Vector2 lines)
    {
        Game.Devices.Move(new Vector2(960, 540));
        Game.Devices.Scroll(lines);
        Step(40);
    }
}
