using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <summary>A quarter view: x runs to the lower right, y to the lower left, one cell is 212 wide and 106 high.</summary>
internal sealed class Iso(Scenery scene, Vector2 origin)
{
    public const float Wide = 106, High = 53;

    public Vector2 At(float x, float y, float z = 0) => origin + new Vector2((x - y) * Wide, (x + y) * High - z);

    public SKPath Floor(float x0, float y0, float x1, float y1, float z = 0) => Shape.Polygon(At(x0, y0, z), At(x1, y0, z), At(x1, y1, z), At(x0, y1, z));

    /// <summary>An upright piece that runs along x and looks to the lower left.</summary>
    public SKPath WallX(float y, float x0, float x1, float z0, float z1) => Shape.Polygon(At(x0, y, z0), At(x1, y, z0), At(x1, y, z1), At(x0, y, z1));

    /// <summary>An upright piece that runs along y and looks to the lower right.</summary>
    public SKPath WallY(float x, float y0, float y1, float z0, float z1) => Shape.Polygon(At(x, y0, z0), At(x, y1, z0), At(x, y1, z1), At(x, y0, z1));

    /// <summary>A block: its top is light, its left side plain, its right side in the shade.</summary>
    public void Block(float x0, float y0, float x1, float y1, float z0, float z1, Tint colour)
    {
        scene.Fill(WallX(y1, x0, x1, z0, z1), colour);
        scene.Fill(WallY(x1, y0, y1, z0, z1), colour.Shade.Mix(colour, 0.25f));
        scene.Fill(Floor(x0, y0, x1, y1, z1), colour.Light.Mix(colour, 0.45f));
    }

    /// <summary>Lets one paint on the ground as if from above, in hundredths of a cell.</summary>
    public void OnFloor(Action draw, float z = 0) => Within(new SKMatrix(Wide / 100, -Wide / 100, origin.X, High / 100, High / 100, origin.Y - z, 0, 0, 1), draw);

    /// <summary>Lets one paint on a wall along x as if from the front: x in hundredths of a cell, y down from the floor.</summary>
    public void OnWallX(float y, float x, Action draw)
    {
        Vector2 at = At(x, y);
        Within(new SKMatrix(Wide / 100, 0, at.X, High / 100, 1, at.Y, 0, 0, 1), draw);
    }

    /// <summary>The same for a wall along y; there x runs from its far right end towards the viewer, to the left.</summary>
    public void OnWallY(float x, float y, Action draw)
    {
        Vector2 at = At(x, y);
        Within(new SKMatrix(-Wide / 100, 0, at.X, High / 100, 1, at.Y, 0, 0, 1), draw);
    }

    private void Within(SKMatrix matrix, Action draw)
    {
        scene.Canvas.Save();
        scene.Canvas.Concat(matrix);
        draw();
        scene.Canvas.Restore();
    }
}
