using Velmo.Content;
using Velmo.Content.Drawing;

namespace Velmo.Client.Tests;

/// <summary>Has every picture that it is asked for, and makes a small grey square of each.</summary>
internal sealed class WantedPictures : Shelf
{
    private const int Side = 16;

    private readonly SortedSet<(string Bundle, string Name)> pictures = [];

    public override bool Has(string bundle, string asset)
    {
        pictures.Add((bundle, asset));
        return true;
    }

    /// <summary>In parts, since whoever packs a picture opens all that was made together with it.</summary>
    public IEnumerable<Recipe> ToRecipes() => pictures.Chunk(200).Select(static (part, i) => new Recipe
    {
        Name = $"stand-ins for pictures {i}",
        Make = output =>
        {
            byte[] picture = PictureFile.WritePng(Enumerable.Repeat<byte>(200, Side * Side * 4).ToArray(), Side, Side);
            byte[] sheet = SpriteAtlasFile.Write(1, Cut.Sheet.Select(static cut => (cut.Name, new PixelArea(0, 0, Side, Side), 0)));
            foreach ((string bundle, string name) in part)
            {
                output.Add(bundle, $"{name}.png", picture);
                if (bundle.StartsWith("character/member_cutout/", StringComparison.Ordinal)) output.Add(bundle, $"{name}{SpriteAtlasFile.Extension}", sheet);
            }
        },
    });
}
