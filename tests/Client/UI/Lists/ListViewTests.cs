/*
 * Checks that a ListView shows a long list with a few cells, which it binds again as it moves.
 * Cells of 88 with gaps of 12 make a line of 100 units, from which the expected numbers follow.
 * The tests move the list by index, finger, wheel or speed, or change its size or count, and
 * AssertFilled then looks for gaps, doubles and wrong numbers. CreateViewItem lays the cells out
 * at once, so some checks need no step before them.
 */
namespace Velmo.Client.Tests;

public class ListViewTests : ListTest
{
    /// <summary>
    /// A view of 700 holds 7 lines, and two more cover those cut at the edges: 9 cells, or 27 in
    /// three columns. With fewer entries there is one cell for each.
    /// </summary>
    [Theory]
    [InlineData(1, 1000, 9)]
    [InlineData(3, 1000, 27)]
    [InlineData(3, 20, 20)]
    [InlineData(1, 0, 0)]
    public void Makes_no_more_cells_than_can_be_seen(int columns, int count, int cells)
    {
        int made = 0;
        ListView list = Make<ListView>(new Vector2(1720, 700), it => (it.ColumnCount, it.OnInstantiate) = (columns, _ => made++));

        list.CreateViewItem(count);
        for (int i = 0; i < 10; i++)
        {
            list.SetContentFirstIndex(count * i / 10);
            Step(20);
        }

        // As many cells made as active means that the ten jumps built no new one.
        Assert.Equal((cells, cells), (made, CellsOf(list).Count));
    }

    [Fact]
    public void A_jump_binds_each_cell_once()
    {
        ListView list = Make<ListView>(new Vector2(560, 700));
        list.CreateViewItem(100_000);
        Step();

        Bound = 0;
        list.SetContentFirstIndex(99_000);

        // Nine bindings, one for each cell, and none for the rows skipped. The middle of the view,
        // at 350, lies in the fourth row, which spans 300 to 388.
        Assert.Equal(9, Bound);
        Assert.Equal((99_000, 99_003), (list.GetContentFirstIndex(), list.GetContentCenterIndex()));
        AssertFilled(list);
    }

    [Fact]
    public void Loses_no_row_when_its_cells_are_visited_right_after_a_move()
    {
        ListView list = Make<ListView>(new Vector2(560, 700), it => it.Padding = new Padding(0, 0, 28, 0));
        list.CreateViewItem(30);
        for (int first = 20; first >= 0; first--)
        {
            list.SetContentFirstIndex(first, snapSkip: true);
            // A visit before the next step must not disturb the rows that the move has just
            // brought in at the top.
            list.OnExcuteAllCell(static (_, _) => { });
            Step();
            AssertFilled(list);
        }
    }

    [Fact]
    public void Fills_its_area_and_keeps_its_first_row_when_the_window_changes()
    {
        Game.Display.SetSize(1440, 1080);
        Step();
        ListView list = Make<ListView>(new Vector2(560, 0), it =>
        {
            // The anchors stretch with the canvas, which is 1440 high in this window, so a size of
            // 1440 leaves no margin. At 2400 × 1080 the canvas is 1080 high, and the list must
            // follow.
            var place = (RectTransform)it.Transform;
            (place.AnchorMin, place.AnchorMax, place.Size) = (new Vector2(0.5f, 0), new Vector2(0.5f, 1), new Vector2(560, 1440));
        });
        list.CreateViewItem(1000);
        list.SetContentFirstIndex(300, snapSkip: true);
        Step(30);
        foreach ((int width, float height) in ((int, float)[])[(1440, 1440), (2400, 1080), (1440, 1440)])
        {
            Game.Display.SetSize(width, 1080);
            Step(30);
            Assert.Equal((height, 300), (list.ScrollRect.Viewport.Size.Y, list.GetContentFirstIndex()));
            AssertFilled(list);
        }
    }

    [Fact]
    public void Shows_no_gap_and_no_foreign_row_however_it_is_moved()
    {
        ListView list = Make<ListView>(new Vector2(560, 700));
        list.CreateViewItem(5000);
        string[] hands =
        [
            "press 0 -300, move 0 -200, move 0 300, release", "wait 0.4", "press 0 0, move 0 -40, move 0 -340, release",
            "press 0 300, move 0 280, move 0 -300, release", "wait 1",
        ];

        foreach (string hand in hands)
        {
            foreach (string frame in hand.Split(','))
            {
                Do(frame);
                AssertFilled(list);
            }
        }

        for (int notch = 0; notch < 40; notch++)
        {
            Game.Devices.Scroll(new Vector2(0, -3));
            Step();
            AssertFilled(list);
        }

        // Without this a list that stood still would pass the checks above.
        Assert.True(list.GetContentFirstIndex() > 80);
    }

    [Fact]
    public void A_shorter_list_returns_within_its_ends_and_keeps_spare_cells()
    {
        ListView list = Make<ListView>(new Vector2(560, 700));
        list.CreateViewItem(1000);
        list.SetContentFirstIndex(900, snapSkip: true);

        list.CreateViewItem(10);
        // The end is 1000 less the gap after the last row, less the view: 288. The old place at
        // 90,000 is pulled back to it.
        Assert.Equal(10 * 100 - 12 - 700, list.GetContentPosition().Y);
        AssertFilled(list);

        list.CreateViewItem(3);
        // Three rows need 288 of 700, so there is nothing to scroll. The other six cells are
        // switched off but kept, and AddViewItem takes them up again.
        Assert.Equal((3, false, 0), (CellsOf(list).Count, list.EnableScroll(), list.GetContentPosition().Y));
        Assert.Equal(9, list.ScrollRect.Content!.SceneObject.Children.Count);

        list.AddViewItem(997);
        Assert.Equal((9, true), (CellsOf(list).Count, list.EnableScroll()));
    }

    [Fact]
    public void Shows_its_last_row_whole_also_after_it_was_made_anew()
    {
        const int end = 10 * 100 - 12 - 640;
        ListView list = Make<ListView>(new Vector2(560, 640));
        list.CreateViewItem(10);
        list.SetContentFirstIndex(9, snapSkip: true);
        // With row 9 on top the position would be 900, past the end, so the list stops at 1000 -
        // 12 - 640 = 348.
        Assert.Equal(end, list.GetContentPosition().Y);

        list.CreateViewItem(10);
        Step(60);
        Assert.Equal(end, list.GetContentPosition().Y);
    }

    [Fact]
    public void Fills_its_area_in_a_window_of_another_size_and_keeps_its_first_row()
    {
        ListView list = Make<ListView>(new Vector2(560, 700));
        list.CreateViewItem(1000);
        list.SetContentFirstIndex(500, snapSkip: true);

        ((RectTransform)list.Transform).Size = new Vector2(560, 1040);
        // A height of 1040 shows at least 10 rows, more than the nine cells made for 700, so new
        // ones must come within this step.
        Step();

        Assert.Equal(500, list.GetContentFirstIndex());
        AssertFilled(list);
    }

    [Fact]
    public void Scrolls_sideways_in_columns()
    {
        ListView list = Sideways(Make<ListView>(new Vector2(1000, 200), it => it.RowCount = 2));
        list.CreateViewItem(100);

        Assert.Equal(2 * 3, CellsOf(list).Count);
        list.SetContentFirstIndex(10, snapSkip: true);
        // Entries fill a column of two before the next, so 10 begins column 5, at 5 × (560 + 12).
        // The sign is negative because the content moves left.
        Assert.Equal((-5 * 572, 10), (list.GetContentPosition().X, list.GetContentFirstIndex()));
        Assert.Equal([10, 11], CellsOf(list).Where(it => it.SettingAnchoredPosition.X < 5.5f * 572 - 1).Select(it => it.CurrentIndex).Order().Take(2));
    }

    [Fact]
    public void Scrolling_leaves_no_garbage()
    {
        ListView list = Make<ListView>(new Vector2(560, 700));
        list.OnCreateCell = null;
        list.CreateViewItem(100_000);
        // A first run lets buffers grow and code get compiled, so that the second measures
        // scrolling alone.
        Scroll(300);

        long before = GC.GetAllocatedBytesForCurrentThread();
        Scroll(300);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Scroll(int frames)
        {
            for (int i = 0; i < frames; i++)
            {
                // Set anew for each step so that the speed does not fade: 6000 a second is 100 a
                // step, one row, which keeps cells being bound.
                list.ScrollRect.Velocity = new Vector2(0, 6000);
                Step();
            }
        }
    }

    [Fact]
    public void A_list_that_fills_its_width_takes_as_many_columns_as_fit()
    {
        var library = new TemplateLibrary();
        library.AddAll(typeof(ListView).Assembly);
        library.Add("Cell.xml", "<Part class='ListViewItem' size='220 220'/>");
        ListView list = Make<ListView>(new Vector2(1300, 700), it =>
            (it.FillsWidth, it.ListViewItemPrefab, it.Padding) = (true, library.Get("Cell"), new Padding(0, 24, 0, 0)));
        list.CreateViewItem(12);
        // Five cells need 5 × 220 + 4 × 12 = 1148; a sixth makes it 1380, more than the width of
        // 1300.
        Assert.Equal(5, list.ColumnCount);
    }
}
