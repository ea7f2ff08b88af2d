/*
 * Builds an object named grid under its own, with its own canvas, and puts a translucent box on it
 * for each cell. Place makes the graphics, the boxes and the texts alike. ShowCellPointInfo is
 * read during Create, so it has to be set beforehand.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Draws the cells of an area over its picture, so that one sees where people can stand.</summary>
public sealed class AreaGridCreator : Component
{
    private const int OverAll = 1000;

    /// <summary>Writes column and row into each cell.</summary>
    public bool ShowCellPointInfo { get; set; }

    public void Create(AreaGridData gridData)
    {
        SceneObject root = new("grid", SceneObject, isRect: true);
        Canvas canvas = root.AddComponent<Canvas>();
        (canvas.SortingLayer, canvas.SortingOrder) = (SortingLayers.Find("AreaOverlay"), OverAll);
        for (int row = 0; row < gridData.Rows; row++)
        {
            for (int column = 0; column < gridData.Columns; column++)
            {
                // A cell missing from the data counts as height 0.
                float height = gridData.Cell(column, row) ?? 0;
                // Rows go down, hence the minus, and the half cell leads from corner to middle.
                // With cells of 100 and an offset of 0, column 2 in row 1 lies at 250, -150, and a
                // height of 20 lifts it to 250, -130.
                Vector2 middle = gridData.Offset + (new Vector2(column, -row) + new Vector2(0.5f, -0.5f)) * gridData.CellSize + new Vector2(0, height);
                Box cell = Place<Box>(root, middle, gridData.CellSize);
                (cell.Fill, cell.Rim, cell.RimWidth) = (Color.White.WithAlpha(0.1f), Color.White, 2);
                if (!ShowCellPointInfo) continue;
                Text point = Place<Text>(root, middle, gridData.CellSize);
                (point.Content, point.FontSize, point.Alignment) = (string.Create(CultureInfo.InvariantCulture, $"{column},{row}"), 20, TextAlignment.Center);
            }
        }

        root.SetLayer(SceneObject.Layer);
    }

    private static T Place<T>(SceneObject root, Vector2 middle, Vector2 size) where T : Graphic, new()
    {
        T graphic = new SceneObject(typeof(T).Name, root, isRect: true).AddComponent<T>();
        (graphic.RectTransform.AnchoredPosition, graphic.RectTransform.Size) = (middle, size);
        return graphic;
    }
}
