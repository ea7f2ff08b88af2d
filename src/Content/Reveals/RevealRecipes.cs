/*
 * Turns each card into a recipe that writes its reveal pictures to the card's own bundle, and adds
 * one recipe for the name labels of all people. Pictures decides by rarity what a card gets and
 * draws through Card, Look and LayerPainter. Both the recipes and the preview sheets take their
 * pictures from it, so a change there shows in both.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;

namespace Velmo.Content.Reveals;

/// <summary>The pictures with which a card comes out of a draw, or steps into a new one.</summary>
internal static class RevealRecipes
{
    /// <summary>Smaller than the large picture of a card: layers are only seen on their way.</summary>
    private const int LayerWidth = 1600, LayerHeight = 986;

    private const int LabelWidth = 900, LabelHeight = 90;

    /// <summary>Stands before the colours of the unit.</summary>
    private static readonly Cut Standing = new("normal", 1240, 1440, 330, 0.36f);

    public static IEnumerable<Recipe> All() => [.. CardReader.All.Select(Of), Labels];

    private static Recipe Labels => new()
    {
        Name = "names of people",
        Make = output =>
        {
            foreach (Traits person in TraitsReader.All.Values)
            {
                using SKImage label = DrawLabel(person);
                output.Add(AssetBundleNames.GetCharacterLabelAssetBundlelName(), $"chr_h_lb_{person.Id}.png", Picture.Png(label));
            }
        },
    };

    /// <summary>All pictures of a card below each other.</summary>
    public static IEnumerable<Exhibit> Sheets() => CardReader.All.Select(card => Exhibit.Of($"reveals/{card.Name}", () => Draw(card)));

    private static Recipe Of(Card card) => new()
    {
        Name = $"reveal of {card.Name}",
        Effort = 6,
        Make = output =>
        {
            string bundle = AssetBundleNames.GetMemberGachaCardAssetBundleName(card.Name);
            // Pictures are drawn one at a time as the loop asks for them, and each is disposed
            // before the next is drawn.
            foreach ((string name, SKImage picture) in Pictures(card))
            {
                using (picture) output.Add(bundle, $"{name}.webp", Picture.Webp(picture));
            }
        },
    };

    /// <summary>
    /// Whoever enumerates this owns the pictures and has to dispose them. Names become file names
    /// in the bundle.
    /// </summary>
    private static IEnumerable<(string Name, SKImage Picture)> Pictures(Card card)
    {
        if (card.Rarity <= 2)
        {
            yield return (Standing.Name, card.Draw(isTrained: false, Standing));
            yield break;
        }

        Look[] looks = Look.Of(card.Before);
        // Rarity 3 leaves out the hands but keeps the numbering: it gets look_2 and look_3, higher
        // ones look_1 to look_3.
        for (int i = card.Rarity == 3 ? 1 : 0; i < looks.Length; i++)
        {
            // Behind something so near, a place is out of focus.
            yield return ($"look_{i + 1}", LayerPainter.DrawPerson(card.Before, Look.Width, Look.Height, looks[i].View));
            // A third of the size is 800 by 146 pixels, since the division drops the rest. Ground,
            // unlike View, stays inside the scenery, so the place fills its picture even when the
            // person's band reaches past the edge.
            yield return ($"look_{i + 1}_place", LayerPainter.DrawPlace(card.Before, Look.Width / 3, Look.Height / 3, looks[i].Ground));
        }

        SKRect whole = SKRect.Create(0, 0, Scenery.Width, Scenery.Height);
        foreach ((string state, CardScene scene) in new[] { ("", card.Before), ("after_", card.After) })
        {
            yield return ($"{state}place", LayerPainter.DrawPlace(scene, LayerWidth, LayerHeight, whole));
            yield return ($"{state}person", LayerPainter.DrawPerson(scene, LayerWidth, LayerHeight, whole));
        }
    }

    /// <summary>In one line, from the left.</summary>
    private static SKImage DrawLabel(Traits person) => Picture.Draw(LabelWidth, LabelHeight, canvas =>
    {
        var brush = new Brush(canvas);
        const float size = LabelHeight * 0.52f;
        string name = $"{person.FirstName} {person.GivenName}".Trim();
        // The text is placed by its middle, so half its width is added to a margin of 18: a name
        // 300 wide gets x = 168.
        float x = (LabelHeight / 5) + (Brush.WidthOf(name, size) / 2), y = LabelHeight / 2;
        // The outline comes first, so that the white letters lie on top of it.
        brush.Text(name, x, y, size, person.Colour.Shade.Shade.Mix(Tint.Of("#2b1f55"), 0.4f), outline: size * 0.22f);
        brush.Text(name, x, y, size, SKColors.White);
    });

    private static SKImage Draw(Card card)
    {
        (string Name, SKImage Picture)[] all = [.. Pictures(card)];
        // All pictures must exist before the sheet can be measured, so here they are held together
        // until each has been copied. Every one takes 8 rows more than its height, the last too.
        int wide = all.Max(it => it.Picture.Width), high = all.Sum(it => it.Picture.Height + 8);
        return Picture.Draw(wide, high, canvas =>
        {
            canvas.Clear(new SKColor(0x40, 0x38, 0x70));
            int y = 0;
            foreach ((_, SKImage picture) in all)
            {
                canvas.DrawImage(picture, 0, y, SKSamplingOptions.Default);
                y += picture.Height + 8;
                picture.Dispose();
            }
        });
    }
}
