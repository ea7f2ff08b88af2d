/*
 * Sends fingers over one large area and notes which gestures come out. Clicks are heard from the
 * area itself, drags, pinches and flicks from the listener that has the area among its
 * GestureHandlers. All of them write into one list, so the order of the events is tested as well.
 */
namespace Velmo.Client.Tests;

public class EventSystemGestureListenerTests : UITest
{
    private readonly EventSystemGestureHandler area;
    private readonly EventSystemGestureListener listener;
    private readonly List<string> heard = [];

    public EventSystemGestureListenerTests()
    {
        area = Add<EventSystemGestureHandler>(new Rect(-500, -400, 1000, 800));
        listener = Add<EventSystemGestureListener>(default, prepare: it => it.GestureHandlers = [area]);
        area.OnClickEvent.Add(() => heard.Add("click"));
        listener.OnSingleDrag.Add(_ => heard.Add("drag"));
        listener.OnDragEndEvent.Add(_ => heard.Add("end"));
        listener.OnPinchScale.Add(it => heard.Add($"pinch {it.DeltaScale}"));
        listener.OnFlick.Add(it => heard.Add($"flick {it.FlickVector.X}"));
    }

    /// <summary>
    /// A press of 0.4 s is a click, one of 0.47 s is not, and a second tap right after the first is
    /// dropped. 8 units of movement still make a click, 20 make a drag. The flick of 100 leaves out
    /// the first 20 units. Two fingers going from 100 to 130 apart pinch by 30; a third one changes
    /// nothing.
    /// </summary>
    [Theory]
    [InlineData("press 0 0, wait 0.4, release", "click")]
    [InlineData("press 0 0, wait 0.47, release", "")]
    [InlineData("press 0 0, release, press 0 0, release", "click")]
    [InlineData("press 0 0, move 8 0, release", "click")]
    [InlineData("press 0 0, move 20 0, release, wait 0", "drag flick 0 end")]
    [InlineData("press 0 0, move 20 0, move 120 0, release", "drag drag flick 100 end")]
    [InlineData("press 0 0 + press2 100 0, move2 130 0, press3 0 200", "pinch 0 pinch 30 pinch 0")]
    public void Tells_clicks_drags_pinches_and_flicks_apart(string script, string expected)
    {
        Do(script);

        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void A_slow_drag_is_no_flick()
    {
        // The last move covers 80 units, but 1.2 s after the drag began, which is too late for a
        // flick.
        Do("press 0 0, move 20 0, wait 1.2, move 100 0, release");

        Assert.DoesNotContain(heard, it => it.StartsWith("flick", StringComparison.Ordinal));
        Assert.Equal("end", heard[^1]);
    }

    [Fact]
    public void A_finger_lifted_after_its_area_was_hidden_is_forgotten()
    {
        Do("press 0 0");
        area.SceneObject.SetActive(false);
        Do("release");
        area.SceneObject.SetActive(true);

        Do("press 0 0, move 50 0");

        // Had the first finger been kept, the new one would be the second: TouchCount would be 2
        // and the move no drag.
        Assert.Equal((1, "drag"), (listener.TouchCount, Assert.Single(heard)));
    }
}
