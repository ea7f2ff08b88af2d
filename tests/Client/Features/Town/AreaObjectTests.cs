/*
 * Checks the geometry of things in an area: cells to places and back, drawing order, views on
 * tilted ground, snapping to the grid, and the order, size and colour of sprites. Most tests place
 * one probe object on a small shared grid and compare the result with numbers worked out by hand.
 * The tests of the bench and of the pictures build their own objects, the bench on the same grid.
 */
namespace Velmo.Client.Tests;

public class AreaObjectTests : ClientTest
{
    /// <summary>Four columns, three rows; the ground rises by one from cell to cell.</summary>
    private static readonly AreaGridData Grid = new()
    {
        Columns = 4, Rows = 3, CellSize = new Vector2(150, 100), Offset = new Vector2(-300, 200),
        Heights = [.. Enumerable.Range(0, 12).Select(static height => (float)height)],
    };

    private readonly ProbeObject thing;

    public AreaObjectTests()
    {
        thing = new SceneObject("thing").AddComponent<ProbeObject>();
        thing.GridData = Grid;
    }

    /// <summary>
    /// Heights lie row by row, so cell 2,1 has index 1 * 4 + 2 = 6 and that height. Its x is -300 +
    /// 2 * 150 = 0 and its z is 200 - 1 * 100 = 100: columns grow with x, rows against z.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0, -300, 0, 200)]
    [InlineData(2, 1, 0, 0, 0, 6, 100)]
    [InlineData(3, 2, 75, 50, 225, 11, -50)]
    public void Cells_have_places_and_places_cells(int column, int row, float offsetX, float offsetY, float x, float height, float z)
    {
        Assert.Equal(new Vector3(x, height, z), thing.ConvertCellToCalcPosition(column, row, offsetX, offsetY));
        thing.Place = new Vector3(x, height, z);
        // Takes the same offsets as the conversion above, so that the way back starts from the
        // same point of the cell.
        thing.UpdateCellPosition(offsetX, offsetY);
        Assert.Equal(new AreaCell(column, row), thing.CellPosition);
        thing.AdjustCellPosition();
        // 75 and 50 are half of a cell, so adjusting moves the thing to the middle of its cell
        // wherever it stood in it.
        Assert.Equal(thing.ConvertCellToCalcPosition(column, row, 75, 50), thing.Place);
    }

    [Fact]
    public void Beyond_the_ground_it_is_flat()
    {
        // Index 4 of four columns is the first cell of the next row, so a column too large still
        // finds a height, while -1 lies before the first and gives null.
        Assert.Equal(4, Grid.Cell(4, 0));
        Assert.Null(Grid.Cell(-1, 0));
        // Cell 0,3 has index 3 * 4 = 12, one past the last height. The place is still worked out,
        // with height 0, and one error is logged.
        Assert.Equal(0, thing.ConvertCellToCalcPosition(0, 3, 0, 0).Y);
        Assert.EndsWith("Grid Out of Range!(0,3)", Assert.Single(TakeErrors()));
    }

    /// <summary>
    /// In the quarter view the order is x - z less half the size of the thing: 300 + 120 - (150 +
    /// 100) / 2 = 295. With no cells nothing is taken off: 300 - 120 = 180. In the side view only
    /// -z counts, so x = 450 and the size leave 300 unchanged.
    /// </summary>
    [Theory]
    [InlineData(AreaViewType.quarter_view, 300, 120, 0, 180)]
    [InlineData(AreaViewType.quarter_view, 300, -120, 1, 295)]
    [InlineData(AreaViewType.quarter_view, 450, -120, 1, 445)]
    [InlineData(AreaViewType.side_view, 450, -300, 1, 300)]
    public void Who_stands_nearer_is_drawn_later(AreaViewType view, float x, float z, int cells, int expected)
    {
        (thing.ViewType, thing.Place) = (view, new Vector3(x, 0, z));
        Assert.Equal(expected + 5, thing.GetDrawOrder(new AreaCell(cells, cells), Grid.CellSize, 5));
    }

    [Fact]
    public void What_is_seen_stands_upright_on_the_tilted_ground()
    {
        var ground = new SceneObject("ground");
        ground.Transform.LocalEulerAngles = new Vector3(60, 0, -45);
        SceneObject view = new("view");
        thing.SceneObject.SetParent(ground);
        thing.Show(view);
        thing.Place = new Vector3(100, 0, -100);
        Step();
        thing.UpdateViewObjectPosition();
        Assert.Equal(0, view.Transform.Position.X, 0.01f);
        // Turning 100,-100 by -45 degrees gives 0,-141.42, and the tilt of 60 degrees halves the
        // height to -70.71. The view takes this place but not the rotation.
        Assert.Equal(-70.71f, view.Transform.Position.Y, 0.01f);
        Assert.Equal(Quaternion.Identity, view.Transform.Rotation);
    }

    /// <summary>On a line it belongs to the cell before it, and stands in that one's lower right corner.</summary>
    [Theory]
    [InlineData(AreaPositionType.Grid, 10, 90, 2, 1, 150, 0)]
    [InlineData(AreaPositionType.Grid, 0, 100, 1, 0, 0, 100)]
    [InlineData(AreaPositionType.Direct, 10, 90, 2, 1, 10, 90)]
    public void Things_are_laid_out_on_cells_or_freely(AreaPositionType type, float x, float y, int column, int row, float toX, float toY)
    {
        var bench = new SceneObject("bench").AddComponent<AreaObjectStatic>();
        new SceneObject("view", bench.SceneObject).AddComponent<AreaObjectStaticView>();
        (bench.GridData, bench.PositionType, bench.Transform.LocalPosition) = (Grid, type, new Vector3(x, y, 0));
        // For 10,90 the column is (10 + 300) / 150, cut to 2, and the row (200 - 90) / 100, cut to
        // 1. The lower right corner of that cell is -300 + 3 * 150 = 150 and 200 - 2 * 100 = 0.
        // Direct finds the same cell but leaves the place alone.
        bench.AdjustPosition(isViewToCell: true);
        Assert.Equal(new AreaCell(column, row), bench.CellPosition);
        Assert.Equal(new Vector2(toX, toY), new Vector2(bench.Transform.LocalPosition.X, bench.Transform.LocalPosition.Y));
    }

    [Fact]
    public void Pictures_take_colour_order_and_size()
    {
        AreaSpriteRenderer Create(int offset)
        {
            // Stays inactive until the sprite is set, so the area renderer first becomes active
            // with a picture of 20 by 10.
            var made = new SceneObject("picture", active: false);
            made.AddComponent<SpriteRenderer>().Sprite = new Sprite(new Texture(20, 10)) { PixelsPerUnit = 1 };
            var sprite = made.AddComponent<AreaSpriteRenderer>();
            made.SetActive(true);
            sprite.OrderInLayerOffset = offset;
            return sprite;
        }

        AreaSpriteRenderer lamp = Create(5), light = Create(2);
        lamp.GroupSprites = [light];
        lamp.SetOrderInLayerOfGroup(100);
        lamp.SetSortingLayerNameOfGroup("AreaObject");
        // The offset of the lamp is added to 100, and that of the light to the result: 100 + 5 =
        // 105, 105 + 2 = 107.
        Assert.Equal((105, 107), (lamp.Sprite.SortingOrder, light.Sprite.SortingOrder));
        Assert.Equal(SortingLayers.Find("AreaObject"), light.Sprite.SortingLayer);

        lamp.PixcelSize = new Vector2(40, 40);
        // As long as the size type is not Manual, the picture's own size is what counts.
        Assert.Equal(new Vector2(20, 10), lamp.PixcelSize);
        lamp.Height = 40;
        Assert.Equal(Vector3.One, lamp.Transform.LocalScale);
        lamp.SizeType = AreaSpriteRenderer.PixcelSizeType.Manual;
        // The height of 40 set before takes effect with Manual: 40 / 10 = 4. The width remains at
        // 20 / 20 = 1.
        Assert.Equal(new Vector3(1, 4, 1), lamp.Transform.LocalScale);

        lamp.BaseColor = new Color(1, 0.5f, 1);
        var fader = lamp.SceneObject.AddComponent<ColorFader>();
        fader.Blend = ColorFader.BlendType.Mul;
        fader.Rebuild();
        fader.Set(new Color(1, 0.5f, 1, 0.5f));
        // Mul multiplies base and fader channel by channel, so green becomes 0.5 * 0.5 = 0.25 and
        // alpha 1 * 0.5.
        Assert.Equal(new Color(1, 0.25f, 1, 0.5f), lamp.Sprite.Color);
    }

    /// <summary>
    /// Opens the inherited position and view transform to the tests, which can then place the thing
    /// without going through cells.
    /// </summary>
    private sealed class ProbeObject : AreaObjectDynamic
    {
        public Vector3 Place { get => CalcPosition; set => CalcPosition = value; }

        public void Show(SceneObject view) => ViewObjectTransform = view.Transform;
    }
}
