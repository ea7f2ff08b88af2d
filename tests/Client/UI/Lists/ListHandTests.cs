/*
 * Drives lists with scripted fingers and wheel turns and checks where they come to rest and who
 * gets the press. Make puts a list in the middle of the screen, CreateViewItem fills it, and Do
 * plays a hand, whose steps are parted by commas and whose places count from the middle. Positions
 * read afterwards are in canvas units, 100 for a line.
 */
namespace Velmo.Client.Tests;

/// <summary>What fingers and the wheel do to a list.</summary>
public class ListHandTests : ListTest
{
    [Theory]
    [InlineData(1920, 1080)]
    [InlineData(2400, 1080)]
    [InlineData(1440, 1080)]
    public void Follows_the_finger_pixel_by_pixel_at_the_end_of_100000_rows(int width, int height)
    {
        Game.Display.SetSize(width, height);
        Step();
        ListView list = Make<ListView>(new Vector2(560, 700));
        list.CreateViewItem(100_000);
        // Row 99,000 begins 9,900,000 units down, where neighbouring floats are a whole unit
        // apart. A position kept as a float would jump there and miss the tolerance of 0.01 below.
        list.SetContentFirstIndex(99_000, snapSkip: true);
        Step();
        float unit = list.GetComponentInParent<Canvas>()!.RectTransform.Size.Y / height;
        RectTransform view = list.ScrollRect.Viewport;
        ListViewItem row = CellsOf(list)[4];

        Vector2 at = new(width / 2, height / 2);
        Game.Devices.Press(at, null, PointerDevice.Finger, 1);
        Step();
        // The first 20 pixels get the drag going. Measuring starts after them, when each pixel
        // must move the row by one pixel, which is 1440 / 1080 = 1.33 units in the narrowest
        // window.
        Game.Devices.Move(at + new Vector2(0, 20), null, PointerDevice.Finger, 1);
        Step();
        for (int pixel = 21; pixel < 40; pixel++)
        {
            float before = Top(view, row);
            Game.Devices.Move(at + new Vector2(0, pixel), null, PointerDevice.Finger, 1);
            Step();
            Assert.Equal(unit, Top(view, row) - before, 0.01f);
        }
    }

    [Theory]
    [InlineData("press 0 0, move 0 20, move 0 60, wait 0.3, release, wait 1", 0)]
    [InlineData("press 0 0, move 0 20, move 0 100, wait 0.3, release, wait 1", 1)]
    [InlineData("press 0 -300, move 0 -280, move 0 -240, move 0 -200, release, wait 3", -1)]
    [InlineData("press 0 -300, move 0 -200 + release, wait 3", -1)] // A swipe while a frame hangs.
    public void Comes_to_rest_on_whole_cells(string hand, int line)
    {
        List<string> told = [];
        ListView list = Make<ListView>(new Vector2(560, 700), it =>
        {
            (it.Snap, it.Padding) = (true, new Padding(0, 0, 24, 24));
            (it.OnExecuteSnapStart, it.OnExecuteSnapEnd) = (() => told.Add("start"), () => told.Add("end"));
        });
        list.CreateViewItem(1000);
        Step(2);
        Assert.Equal(0, list.GetContentPosition().Y);
        told.Clear();

        Do(hand);

        double y = list.GetContentPosition().Y;
        Assert.Equal(0, y % 100, 0.0001);
        // A line of -1 stands for a swipe: how far it runs is left open, from two lines on, but it
        // must end on a whole one.
        Assert.True(line < 0 ? y >= 200 : y == line * 100, $"{y}");
        Assert.Equal(["start", "end"], told);
    }

    [Fact]
    public void A_notch_of_the_wheel_turns_a_snapping_list_by_one_line()
    {
        ListView list = Make<ListView>(new Vector2(560, 700), it => it.Snap = true);
        list.CreateViewItem(1000);
        Step(2);
        Do("press 0 0, release");

        Game.Devices.Scroll(new Vector2(0, -1));
        Step(3);
        // The second notch comes three steps after the first and must add its line to the first
        // one's goal, not to the place reached by then: 2 × 100 = 200.
        Game.Devices.Scroll(new Vector2(0, -1));
        Step(30);

        Assert.Equal(200, list.GetContentPosition().Y);
    }

    [Fact]
    public void Takes_the_press_from_the_button_under_the_finger()
    {
        ListView list = Make<ListView>(new Vector2(560, 700));
        int clicks = 0, longs = 0;
        list.OnInstantiate = cell =>
        {
            CustomButton button = cell.SceneObject.AddComponent<CustomButton>();
            button.EnableLongPress = true;
            button.OnClick.Add(() => clicks++);
            button.OnLongPressEvent += () => longs++;
        };
        list.CreateViewItem(100);

        // The move starts a drag, which takes the press from the button: the wait brings no long
        // press, the release no click, and the cells stand at full scale.
        Do("press 0 0, wait 0.1, move 0 30, wait 0.5, release");
        Assert.Equal((0, 0), (clicks, longs));
        Assert.All(CellsOf(list), it => Assert.Equal(1, it.Transform.LocalScale.X));

        Do("wait 0.2, press 0 0, release");
        Assert.Equal(1, clicks);
    }
}
