/*
 * Ties each item's key to the method that paints it, and makes both the files to ship and a sheet
 * to look at. All turns every entry into a recipe, which paints a book, finishes it and adds the
 * files to the item's bundle. Sheet paints the same things into one picture. Both go through Make,
 * so neither sees a book that the other has filled.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Items;

/// <summary>What players buy for the town, each in a bundle of its own.</summary>
internal static class ItemRecipes
{
    /// <summary>
    /// The key is also the name passed to Finish and the source of the bundle's name, so changing
    /// it renames the output.
    /// </summary>
    private static readonly Dictionary<string, Action<ItemBook>> Painters = new()
    {
        ["areaitem_01"] = HarbourItems.FountainStage, ["areaitem_02"] = SquareItems.ShipsBell, ["areaitem_03"] = SquareItems.SingingFern,
        ["areaitem_04"] = SquareItems.PocketAmplifier, ["areaitem_05"] = SquareItems.BrassLamp, ["areaitem_06"] = SquareItems.MusicBoxClock,
        ["areaitem_07"] = SquareItems.GlassMicrophone, ["areaitem_08"] = MarketItems.RibbonStall, ["areaitem_09"] = MarketItems.IceCart,
        ["areaitem_10"] = MarketItems.WhiteParasol, ["areaitem_11"] = MarketItems.BalloonStand, ["areaitem_12"] = MarketItems.FortuneBox,
        ["areaitem_13"] = HarbourItems.GullTelescope, ["areaitem_14"] = HarbourItems.PotDrums, ["areaitem_15"] = HarbourItems.MessageMast,
    };

    public static IEnumerable<string> Names => Painters.Keys;

    public static IEnumerable<Recipe> All() => Painters.Select(static item => new Recipe
    {
        Name = $"thing for the town {item.Key}",
        Make = output =>
        {
            foreach ((string file, byte[] data) in Make(item.Value).Finish(item.Key)) output.Add(AssetBundleNames.GetAreaItemName(item.Key), file, data);
        },
    });

    /// <summary>All beside each other, on the ground that they stand on.</summary>
    public static Exhibit Sheet => new("townthings", static path =>
    {
        // The rows are rounded up: 15 things in 5 columns give (15 + 4) / 5 = 3 rows, a sheet of
        // 2300 by 1680.
        const int columns = 5, width = 460, height = 560, foot = 420;
        using SKImage sheet = Picture.Draw(columns * width, (Painters.Count + columns - 1) / columns * height, static canvas =>
        {
            canvas.Clear(Tint.Of("#d9c2d8"));
            int i = 0;
            foreach (Action<ItemBook> painter in Painters.Values)
            {
                canvas.Save();
                // Moves the origin to the foot of the thing: i = 7 is column 2 of row 1, so x 1150
                // and y 980.
                canvas.Translate(i % columns * width + width / 2, i / columns * height + foot);
                foreach (var piece in Make(painter).Pictures) canvas.DrawImage(piece.Picture, piece.Bounds, new SKSamplingOptions(SKCubicResampler.Mitchell));
                canvas.Restore();
                i++;
            }
        });
        Shared.SafeFile.Write($"{path}.png", Picture.Png(sheet));
    });

    private static ItemBook Make(Action<ItemBook> paint)
    {
        // Each painting needs a fresh book, because adding a piece name twice to the same one
        // throws.
        var book = new ItemBook();
        paint(book);
        return book;
    }
}
