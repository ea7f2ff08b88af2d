/*
 * Checks where layout groups put their children and how large a SizeFitter makes the group. A test
 * builds a group with Add, fills it through AddChild, AddWish or AddGroup, lets Step arrange it
 * and compares the text that Spans makes of the children's edges. Changes take effect at the next
 * Step, or at once through Rebuild. Paragraph plays the part of wrapped text: its height follows
 * from its width, so widths have to be settled before heights.
 */
namespace Velmo.Engine.Tests.Interface;

public class LayoutTests : GameTest
{
    /// <summary>
    /// The children with their gaps take 220 of the 350 between the paddings, which leaves 130.
    /// TopLeft starts at 20, Top at 20 + 65 = 85, and Right at 370 − 220 = 150.
    /// </summary>
    [Theory]
    // Children of 100, 50 and 50; gaps of 10, padding of 20 at the left and 30 at the right.
    [InlineData(400, TextAlignment.TopLeft, "20..120 130..180 190..240")]
    [InlineData(400, TextAlignment.Top, "85..185 195..245 255..305")]
    [InlineData(400, TextAlignment.Right, "150..250 260..310 320..370")]
    public void A_row_keeps_fixed_children_side_by_side(float width, TextAlignment alignment, string expected)
    {
        HorizontalLayout row = Add<HorizontalLayout>(width, 100);
        (row.Padding, row.Spacing, row.Alignment) = (new Padding(20, 30, 0, 0), 10, alignment);
        foreach (float size in new float[] { 100, 50, 50 }) AddChild(row, size, 40);
        Step();
        Assert.Equal(expected, Spans(row, 0));
    }

    /// <summary>
    /// The least sizes add up to 60 and the preferred ones to 200. At 130 the row is (130 − 60) /
    /// (200 − 60) = 0.5 of the way, so a child between 0 and 70 gets 35. At 10 the least sizes hold
    /// and the third child sticks out of the row.
    /// </summary>
    [Theory]
    [InlineData(300, "0..90 90..180 180..300")] // The 100 that are left go one to one to three.
    [InlineData(200, "0..70 70..140 140..200")]
    [InlineData(130, "0..35 35..70 70..130")] // Halfway between least and preferred sizes.
    [InlineData(10, "0..0 0..0 0..60")]
    public void Room_is_shared_between_least_and_preferred_sizes_and_beyond(float width, string expected)
    {
        HorizontalLayout row = Add<HorizontalLayout>(width, 100);
        AddWish(row, preferred: 70, flexible: 1);
        AddWish(row, preferred: 70, flexible: 1);
        AddWish(row, preferred: 60, min: 60, flexible: 3);
        Step();
        Assert.Equal(expected, Spans(row, 0));
    }

    [Fact]
    public void A_column_fits_texts_whose_height_depends_on_their_width()
    {
        VerticalLayout outer = Add<VerticalLayout>(200, 0);
        outer.SceneObject.AddComponent<SizeFitter>().FitsHeight = true;
        outer.Spacing = 5;
        VerticalLayout inner = AddGroup<VerticalLayout>(outer);
        Paragraph text = AddChild(inner, 0, 0).SceneObject.AddComponent<Paragraph>();
        AddChild(inner, 30, 20);
        AddChild(outer, 10, 10);

        // At a width of 200 the text is 50 high; with the child of 20 inner comes to 70, and the
        // gap of 5 and the last child of 10 make 85.
        text.Area = 200 * 50;
        Step();
        Assert.Equal(("0..70 75..85", 85f), (Spans(outer, 1), outer.RectTransform.Size.Y));

        text.Area = 200 * 80;
        Assert.Equal(85, outer.RectTransform.Size.Y);
        Step();
        Assert.Equal(("0..100 105..115", 115f), (Spans(outer, 1), outer.RectTransform.Size.Y));

        // In a column that is too low texts keep their height.
        outer.SceneObject.GetComponent<SizeFitter>()!.Enabled = false;
        outer.RectTransform.Size = new Vector2(200, 60);
        Step();
        Assert.Equal("0..100 105..115", Spans(outer, 1));
        outer.SceneObject.GetComponent<SizeFitter>()!.Enabled = true;

        // At once on request.
        text.Area = 200 * 10;
        outer.Rebuild();
        Assert.Equal(45, outer.RectTransform.Size.Y);
    }

    [Fact]
    public void A_stretched_child_does_not_keep_a_fitted_column_wide()
    {
        VerticalLayout column = Add<VerticalLayout>(0, 0);
        column.Stretches = true;
        column.SceneObject.AddComponent<SizeFitter>().FitsWidth = true;
        RectTransform rule = AddChild(column, 3, 3);
        Paragraph text = AddChild(column, 0, 0).SceneObject.AddComponent<Paragraph>();
        // The narrower text has to come second. By then the rule has been stretched to 300, and if
        // that counted as its wish, the column could not shrink to 120.
        foreach (int width in new[] { 300, 120 })
        {
            text.Area = width;
            Step();
            Assert.Equal((width, width), (column.RectTransform.Size.X, rule.Size.X));
        }
    }

    /// <summary>
    /// With 0 columns the width decides: three cells need 3 × 100 + 2 × 10 = 320 of the 350, a
    /// fourth would need 430. Five cells then make two rows, 2 × 40 + 10 = 90 high. A width of 50
    /// still gets one column.
    /// </summary>
    [Theory]
    [InlineData(0, 350, 90, "0..100 110..210 220..320 0..100 110..210")]
    [InlineData(2, 350, 140, "0..100 110..210 0..100 110..210 0..100")]
    [InlineData(0, 50, 240, "0..100 0..100 0..100 0..100 0..100")]
    public void A_grid_wraps(int columns, float width, float height, string expected)
    {
        GridLayout grid = Add<GridLayout>(width, 100);
        (grid.Columns, grid.Spacing, grid.CellSize) = (columns, new Vector2(10), new Vector2(100, 40));
        for (int i = 0; i < 5; i++) AddChild(grid, 1, 1);
        grid.SceneObject.AddComponent<SizeFitter>().FitsHeight = true;
        Step();
        Assert.Equal((expected, height), (Spans(grid, 0), grid.RectTransform.Size.Y));
    }

    [Fact]
    public void Children_that_come_go_hide_or_grow_are_arranged_and_then_move_freely()
    {
        HorizontalLayout row = Add<HorizontalLayout>(300, 100);
        RectTransform first = AddChild(row, 10, 10), second = AddChild(row, 20, 10), third = AddChild(row, 30, 10);
        Step();
        Assert.Equal("0..10 10..30 30..60", Spans(row, 0));

        first.SceneObject.SetActive(false);
        Step();
        Assert.Equal("0..20 20..50", Spans(row, 0));

        second.Size = new Vector2(25, 10);
        third.SceneObject.SetAsFirstSibling();
        Step();
        Assert.Equal("0..30 30..55", Spans(row, 0));

        // From here on second keeps its place at 30..55. This change also has the row arranged
        // again, which undoes the shift of third in the same step.
        second.SceneObject.AddComponent<LayoutElement>().IgnoresLayout = true;
        third.AnchoredPosition += new Vector2(7, 0);
        Step();
        Assert.Equal("0..30 30..55", Spans(row, 0));

        // A mere move does not call for a new arrangement, so this shift stays until the row is
        // switched off and on.
        third.AnchoredPosition += new Vector2(7, 0);
        Step();
        Assert.Equal("7..37 30..55", Spans(row, 0));
        row.Enabled = false;
        row.Enabled = true;
        Step();
        Assert.Equal("0..30 30..55", Spans(row, 0));

        third.SceneObject.Destroy();
        Step();
        Assert.Equal("30..55", Spans(row, 0));
    }

    private static T Add<T>(float width, float height) where T : LayoutGroup, new()
    {
        var it = new SceneObject("group", isRect: true);
        ((RectTransform)it.Transform).Size = new Vector2(width, height);
        return it.AddComponent<T>();
    }

    private static T AddGroup<T>(LayoutGroup parent) where T : LayoutGroup, new() =>
        new SceneObject("group", parent.SceneObject, isRect: true).AddComponent<T>();

    private static RectTransform AddChild(LayoutGroup parent, float width, float height)
    {
        var rect = (RectTransform)new SceneObject("child", parent.SceneObject, isRect: true).Transform;
        rect.Size = new Vector2(width, height);
        return rect;
    }

    private static void AddWish(LayoutGroup parent, float preferred, float min = 0, float flexible = 0)
    {
        LayoutElement wish = AddChild(parent, 999, 10).SceneObject.AddComponent<LayoutElement>();
        (wish.MinWidth, wish.PreferredWidth, wish.FlexibleWidth) = (min, preferred, flexible);
    }

    /// <summary>Where the active children lie in their parent, from its left or upper edge.</summary>
    private static string Spans(LayoutGroup group, int axis)
    {
        Rect outer = group.RectTransform.Rect;
        return string.Join(' ', group.SceneObject.Children.Where(child => child.ActiveSelf).Select(child =>
        {
            var rect = (RectTransform)child.Transform;
            // The lower left corner of the child as the parent sees it. Y grows upwards, so for a
            // column the distance is taken from the upper edge: in a parent from −57.5 to 57.5 a
            // child of height 10 at −57.5 starts at 57.5 + 57.5 − 10 = 105.
            Vector2 min = new Vector2(rect.LocalPosition.X, rect.LocalPosition.Y) + rect.Rect.Min;
            float start = axis == 0 ? min.X - outer.Min.X : outer.Max.Y - min.Y - rect.Size.Y;
            return $"{start:0.##}..{start + rect.Size[axis]:0.##}";
        }));
    }

    /// <summary>Words that fill an area: the narrower, the higher.</summary>
    private sealed class Paragraph : Graphic, ILayoutSize
    {
        private float area;

        public float Area
        {
            get => area;
            set
            {
                area = value;
                MarkResized();
            }
        }

        public float PreferredWidth => area;

        /// <summary>
        /// Needs a width above 0, for a positive area divided by 0 is infinite.
        /// </summary>
        public float PreferredHeight => area / RectTransform.Size.X;

        protected override void Draw(DrawList list)
        {
        }
    }
}
