/*
 * Checks the cards from their pages to the finished pictures. The first tests look at the whole
 * set and at the fault messages of CardReader; the others draw cards and examine files, sizes,
 * framing, edges and bytes. Pictures are judged by decoding them or reading their pixels, not
 * against stored images. AssertNoFringe serves the test of the cuts, which goes through each card
 * both before and after training.
 */
using System.IO.Compression;
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Tests;

public sealed class CardTests
{
    [Fact]
    public void Everyone_has_a_card_and_all_rarities_and_attributes_occur()
    {
        Assert.Equal(Enumerable.Range(1, 26), CardReader.All.Select(card => card.Person.Id).Distinct().Order());
        Assert.Equal([1, 2, 3, 4], CardReader.All.Select(card => card.Rarity).Distinct().Order());
        Assert.Equal(["cool", "cute", "happy", "mysterious", "pure"], CardReader.All.Select(card => card.Attribute).Distinct().Order());
        Assert.Equal(CardReader.All.Count, CardReader.All.Select(card => card.Name).Distinct().Count());
    }

    [Fact]
    public void A_misspelt_word_is_named_with_its_line()
    {
        // Cuts card 23 out of the page, up to the line where the next card starts, so another card
        // must follow it there.
        string page = EmbeddedText.Read("cards/vokari.txt"), text = page[page.IndexOf("card 23 ", StringComparison.Ordinal)..];
        text = text[..text.IndexOf("\ncard ", StringComparison.Ordinal)];
        string[] lines = [.. text.Split('\n')], known = [.. lines.Where(static line => line.Split(' ')[0] is "card" or "before" or "after")];
        // Painters alone know what can fly through the air.
        string[] faults = [.. known.SelectMany(static line => line.Split(' ')).Distinct().Where(static word => word.Length > 1 && word != "sparks").Select(FaultWith)];

        Assert.Contains($"card 23: \"card 23 who 23 rarity 3 attribute happyx\": after \"attribute\" comes one of {string.Join(", ", Card.Attributes)}.", faults);

        // ToArray makes sure that the page is read to its end inside the delegate, where the
        // exception is expected.
        string FaultWith(string word) => Assert.Throws<InvalidDataException>(() => CardReader.Read(string.Join('\n', lines.Select(line => Misspell(line, word)))).ToArray()).Message;

        // Changes each occurrence of the word on the line: "23" turns "card 23 who 23" into "card
        // 23x who 23x".
        static string Misspell(string line, string word) => string.Join(' ', line.Split(' ').Select(it => it == word ? $"{it}x" : it));
    }

    [Fact]
    public void A_card_comes_with_all_pictures_that_the_game_asks_for()
    {
        var output = new Output();
        // Single fails if the recipe is missing or its name occurs twice.
        DrawingRecipes.All().Single(recipe => recipe.Name == "pictures of card_009").Make(output);

        using var files = new ZipArchive(new MemoryStream(output.Pack()));
        (string File, int Width, int Height)[] expected =
        [
            .. from state in (string[])["normal", "after_training"]
               from file in (IEnumerable<(string, int, int)>)
               [
                   ($"character/member/card_009:card_{state}.webp", 2338, 1440),
                   ($"character/member_small/card_009:card_{state}.webp", 940, 530),
                   ($"character/member_cutout/card_009:{state}.webp", Cut.Deck.Width + Cut.ThumbnailXl.Width, Cut.Deck.Height),
                   ($"character/member_cutout_trm/card_009:{state}.png", Cut.Whole.Width, Cut.Whole.Height),
                   ($"thumbnail/chara:card_009_{state}.png", Cut.Thumbnail.Width, Cut.Thumbnail.Height),
               ]
               select file,
        ];
        foreach ((string file, int width, int height) in expected)
        {
            // Colons and slashes count as the same, and only the end of the path is compared, so
            // the folders above do not matter.
            ZipArchiveEntry? entry = files.Entries.FirstOrDefault(entry => entry.FullName.Replace(':', '/').EndsWith(file.Replace(':', '/'), StringComparison.Ordinal));
            Assert.True(entry is not null, $"{file} is missing among {string.Join(", ", files.Entries.Select(other => other.FullName))}");
            using Stream data = entry.Open();
            using SKData bytes = SKData.Create(data);
            using SKBitmap picture = SKBitmap.Decode(bytes);
            Assert.Equal((width, height), (picture.Width, picture.Height));
        }
    }

    [Fact]
    public void Cuts_hold_the_whole_head_and_have_clean_edges()
    {
        // Only the size is replaced. A small picture keeps the check of each pixel quick enough
        // for all cards.
        Cut small = Cut.ThumbnailXl with { Width = 120, Height = 180 };
        foreach (Card card in CardReader.All)
        {
            foreach (bool isTrained in new[] { false, true })
            {
                string name = $"{card.Name}, {(isTrained ? "after" : "before")} training";
                Actor actor = card.Scene(isTrained).Actor;
                Vector2 eyes = CutPainter.Frame(actor, small).MapPoint(actor.Marks().Eyes);
                // In a picture of 120 by 180 the eyes must lie in the middle 40 percent of the
                // width, between 36 and 84. This also keeps the 18 columns examined below inside
                // the picture.
                Assert.True(eyes.X is > 36 and < 84 && eyes.Y is > 40 and < 100, $"{name}: the eyes lie at {eyes}");

                using SKImage image = card.Draw(isTrained, small);
                using SKBitmap picture = SKBitmap.FromImage(image);
                // Over the head itself nothing reaches the upper edge, so no hat or bun is cut.
                for (int x = (int)eyes.X - 9; x < eyes.X + 9; x++) Assert.True(picture.GetPixel(x, 0).Alpha < 40, $"{name}: the head is cut");
                AssertNoFringe(picture, name);
            }
        }
    }

    [Fact]
    public void The_same_page_gives_the_same_bytes_on_any_thread()
    {
        Card card = CardReader.Of(13);
        byte[][] pictures = new byte[3][];
        Parallel.For(0, pictures.Length, i =>
        {
            using SKImage image = card.Draw(isTrained: true, 470, 265);
            // Each run writes to its own place in the array, so the threads need no lock.
            pictures[i] = Picture.Png(image);
        });

        Assert.All(pictures, picture => Assert.Equal(pictures[0], picture));
    }

    /// <summary>On any ground an edge must look like the figure's own line: a half transparent pixel that is lighter than all around it would shine.</summary>
    private static void AssertNoFringe(SKBitmap picture, string name)
    {
        int edges = 0, bright = 0;
        // The outermost pixels are left out, so all eight neighbours exist.
        for (int y = 1; y < picture.Height - 1; y++)
        {
            for (int x = 1; x < picture.Width - 1; x++)
            {
                SKColor pixel = picture.GetPixel(x, y);
                if (pixel.Alpha is < 30 or > 200) continue;
                edges++;
                int lightest = 0;
                foreach ((int dx, int dy) in new[] { (-1, 0), (1, 0), (0, -1), (0, 1), (-1, -1), (1, 1), (-1, 1), (1, -1) })
                {
                    SKColor beside = picture.GetPixel(x + dx, y + dy);
                    // Only neighbours more opaque than the pixel count, as they belong to the
                    // figure rather than to its fading edge. With none, lightest stays 0.
                    if (beside.Alpha > pixel.Alpha) lightest = Math.Max(lightest, beside.Red + beside.Green + beside.Blue);
                }
                // The sums run from 0 to 765, so 90 is 30 for each channel. Beside a dark line
                // with a sum of 120, an edge pixel of 200 passes and one of 220 is bright.
                if (pixel.Red + pixel.Green + pixel.Blue > lightest + 90) bright++;
            }
        }
        // The division drops the remainder: 149 edge pixels allow 2 bright ones, and fewer than 50
        // allow none.
        Assert.True(bright <= edges / 50, $"{name}: {bright} of {edges} pixels at the edge shine");
    }
}
