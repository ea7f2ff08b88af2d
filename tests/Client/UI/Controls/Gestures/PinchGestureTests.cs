/*
 * Binds a pinch gesture to a pointer area and collects the changes of distance it tells, rounded
 * to whole units. After Unbind the same fingers must no longer be heard.
 */
namespace Velmo.Client.Tests;

public class PinchGestureTests : UITest
{
    /// <summary>A third finger interrupts. When it has gone, the next step tells what has changed since.</summary>
    [Theory]
    [InlineData("press 0 0, move 100 0, move 200 0", "")]
    [InlineData("press -100 0 + press2 50 0, move -100 50 + move2 100 50, move2 160 50, move2 150 50", "60 -10")]
    [InlineData("press -100 0 + press2 50 0, move -100 50 + move2 100 50, press3 0 -300, move3 0 -200, move2 130 50, release3, move2 150 50", "50")]
    public void Two_fingers_tell_how_far_they_go_apart(string script, string expected)
    {
        List<string> heard = [];
        var pinch = new PinchGesture(Add<PointerHandler>(new Rect(-500, -400, 1000, 800)));
        pinch.SetEvent(pixels => heard.Add($"{MathF.Round(pixels)}"));
        pinch.Bind();
        // In the second case the first joint move sets the measure at 200 apart; 160 then gives
        // +60 and 150 gives -10. In the third, the move to 130 is not told while three fingers are
        // down, so the move to 150 tells all 50 at once.
        Do(script);
        // A report of 0 says that nothing has changed and is left out.
        Assert.Equal(expected, string.Join(' ', heard.Where(static it => it != "0")));

        pinch.Unbind();
        heard.Clear();
        Do("move 300 300, move 310 300");
        Assert.Empty(heard);
    }
}
