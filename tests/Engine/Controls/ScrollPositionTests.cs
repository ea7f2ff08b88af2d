/*
 * Tests the ways to read and set where a scroll area stands: pixels from the top, a share from 0
 * to 1, the content's own position and a scrollbar. With 3000 of content in a window of 300, the
 * pixels run from 0 to 2700. The last test checks that single pixels still count in a content of
 * ten million.
 */
namespace Velmo.Engine.Tests.Controls;

public class ScrollPositionTests : ScrollTest
{
    [Fact]
    public void Position_can_be_read_and_set_in_each_form()
    {
        List<Vector2> told = [];
        Area.OnValueChanged.Add(told.Add);
        // The share runs upwards, 1 at the top and 0 at the bottom, against the pixels: 0.5 is
        // 1350.
        Assert.Equal(new Vector2(0, 1), Area.NormalizedPosition);
        Area.NormalizedPosition = new Vector2(0, 0.5f);
        Assert.Equal(new ScrollPosition(0, 1350), Area.Position);
        Step(3);
        // Three steps, but one message: an unchanged position is not told again.
        Assert.Equal([new Vector2(0, 0.5f)], told);

        // Moving the content past the area is noticed in the next step and told as well.
        Content.AnchoredPosition = new Vector2(0, 2700);
        Step();
        Assert.Equal(new Vector2(0, 0), told[^1]);

        // A list that became shorter comes back; one that fits stays at its beginning.
        Content.Size = new Vector2(1200, 1000);
        // The content stood at 2700, but its new end is 1000 - 300 = 700.
        Step(90);
        Assert.Equal(700, Content.AnchoredPosition.Y);
        Content.Size = new Vector2(1200, 100);
        Area.Enabled = false;
        // No step has run since; the content is already back.
        Assert.Equal(0, Content.AnchoredPosition.Y);
        Assert.Equal(1, Area.NormalizedPosition.Y);
    }

    [Fact]
    public void A_scrollbar_shows_and_moves_the_content()
    {
        SceneObject track = Add(Root, "track", new Rect(300, -150, 20, 300));
        Scrollbar bar = track.AddComponent<Scrollbar>();
        bar.Direction = SlideDirection.BottomToTop;
        bar.Handle = (RectTransform)Add(track, "handle", new Rect(-10, -10, 20, 0)).Transform;
        Area.VerticalScrollbar = bar;
        Step();
        // The size is the visible share, 300 / 3000.
        Assert.Equal((1f, 0.1f), (bar.Value, bar.Size));
        Assert.Equal(40, bar.Handle.Size.Y, 0.01f); // A tenth would be too short to grasp.

        // From the middle of the handle to the middle of the track.
        Do("press 310 130, move 310 0, release");
        // The handle of 40 hangs at the top of the track, so its middle is at 150 - 20 = 130.
        Assert.Equal(1350, Content.AnchoredPosition.Y, 1f);
        Area.Position = new ScrollPosition(0, 675);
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
        Area.KeepsContentNear = true;
        Content.Size = new Vector2(400, 100_000 * 100f);
        RectTransform row = (RectTransform)Add(Content.SceneObject, "row", new Rect(0, 0, 400, 100)).Transform;
        row.AnchorMin = row.AnchorMax = row.Pivot = new Vector2(0, 1);
        // At 9,900,000 neighbouring floats are a whole 1 apart, so a plain sum of such positions
        // could not meet the 0.02 asked for below.
        Area.Position = new ScrollPosition(0, 99_000 * 100);
        row.AnchoredPosition = Area.ChildPosition(0, -99_000 * 100);
        Step();

        Vector2 finger = new(width / 2f, height / 2f);
        Game.Devices.Press(finger);
        Step();
        Game.Devices.Move(finger += new Vector2(0, 20));
        Step();
        // Read after the first 20 pixels, which use up the threshold of the drag; from here each
        // pixel must count in full.
        float before = OnScreen(row);
        for (int pixel = 1; pixel <= 5; pixel++)
        {
            Game.Devices.Move(finger += Vector2.UnitY);
            Step();
            Assert.Equal(before + pixel, OnScreen(row), 0.02f);
        }
    }

    /// <summary>
    /// The row's pivot is its upper left corner, so its zero point is that corner.
    /// </summary>
    private float OnScreen(RectTransform row) =>
        Root.GetComponent<Canvas>()!.Camera!.WorldToScreen(row.TransformPoint(Vector3.Zero)).Y;
}
