namespace Velmo.Client.Tests;

public class RepeatListVewTests : ListTest
{
    [Fact]
    public void After_a_whole_round_the_same_cells_show_the_same_data()
    {
        RepeatListVew list = Make<RepeatListVew>(new Vector2(560, 700));
        list.CreateViewItem(20);
        Step(2);
        List<(ListViewItem, int)> before = Seen();

        for (int lines = -20; lines <= 40; lines += 20)
        {
            list.SetContentPosition(new ScrollPosition(0, lines * 100));
            Step();
            list.RepeatPosition();
            Assert.Equal(before, Seen());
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
            Assert.Equal(index, CellsOf(list).Single(it => MathF.Abs(Top(view, it) - 394) < 20).CurrentIndex);
        }
    }

    [Fact]
    public void Shows_nothing_without_data()
    {
        RepeatListVew list = Make<RepeatListVew>(new Vector2(560, 700));
        list.CreateViewItem(0);
        Do("press 0 0, move 0 40, release, wait 0.2");
        Assert.Empty(CellsOf(list));
    }
}
