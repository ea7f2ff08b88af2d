/*
 * Checks that a RepeatListVew goes round, with its last entry before its first. RepeatPosition
 * brings the position back by whole rounds, and the tests compare cells and entries before and
 * after, or look for the cell in the middle of the view.
 */
namespace Velmo.Client.Tests;

public class RepeatListVewTests : ListTest
{
    /// <summary>A finger that presses a cell at that moment means what it has seen there.</summary>
    [Fact]
    public void Going_back_by_whole_rounds_leaves_each_entry_in_its_cell()
    {
        RepeatListVew list = Make<RepeatListVew>(new Vector2(560, 700));
        list.CreateViewItem(20);
        Step(2);
        for (int lines = -20; lines <= 40; lines += 20)
        {
            // A round is 20 lines or 2000 units. As 20 is no multiple of the nine cells, cells
            // dealt out by line number would change their entries when the position goes back.
            list.SetContentPosition(new ScrollPosition(0, lines * 100));
            Step();
            List<(ListViewItem, int)> before = Seen();
            list.RepeatPosition();
            Assert.Equal(before, Seen());
            Assert.InRange(list.GetContentPosition().Y, 0, 2000);
        }

        List<(ListViewItem, int)> Seen() => [.. CellsOf(list).Select(it => (it, it.CurrentIndex))];
    }

    [Fact]
    public void Begins_in_the_middle_and_goes_on_before_its_first_entry()
    {
        RepeatListVew list = Make<RepeatListVew>(
            new Vector2(560, 700), it => (it.FirstPositionType, it.Snap) = (RepeatListVew.CreateViewItemFirstPositionType.Center, true));
        list.CreateViewItem(5);
        Step(2);

        Assert.Equal(0, list.GetContentCenterIndex());
        Assert.Equal(9, CellsOf(list).Count);
        AssertInMiddle(0);

        Do("press 0 0, move 0 -20, move 0 -100, wait 0.3, release, wait 1");
        AssertInMiddle(4);

        void AssertInMiddle(int index)
        {
            RectTransform view = list.ScrollRect.Viewport;
            // A cell of 88 in the middle of 700 has its upper edge at 350 + 44 = 394. Five entries
            // on nine cells show some twice, but one cell alone can be there.
            Assert.Equal(index, CellsOf(list).Single(it => MathF.Abs(Top(view, it) - 394) < 20).CurrentIndex);
        }
    }

    [Fact]
    public void Shows_nothing_without_data()
    {
        RepeatListVew list = Make<RepeatListVew>(new Vector2(560, 700));
        list.CreateViewItem(0);
        // A round without entries has no length, and a drag must cope with that.
        Do("press 0 0, move 0 40, release, wait 0.2");
        Assert.Empty(CellsOf(list));
    }
}
