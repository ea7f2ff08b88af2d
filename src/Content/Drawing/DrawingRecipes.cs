/*
 * Lists the jobs that draw the game's pictures, each a Recipe whose Make draws, encodes and hands
 * the bytes to an Output. All reads cards, songs, pages and people and turns each into a recipe,
 * then adds four fixed ones; nothing is drawn until a Make runs. Results go out either by Ship
 * under a path or by Add under a bundle and a file name. Webp and Png encode an image and dispose
 * of it, while AddSheet joins several into one sheet with a text of their areas.
 */
using SkiaSharp;
using Velmo.Content.Music;
using Velmo.Content.Small;
using Velmo.Engine;

namespace Velmo.Content.Drawing;

/// <summary>Everything that this kit draws for the game.</summary>
internal static class DrawingRecipes
{
    /// <summary>
    /// The list is built in full at the call, so a page that cannot be read fails here and not
    /// later in a Make.
    /// </summary>
    public static IEnumerable<Recipe> All() =>
    [
        .. CardReader.All.Select(OfCard),
        .. SongReader.ReadAll().Select(OfJacket),
        .. PicturePage.ReadAll().Select(OfPicture),
        .. TraitsReader.All.Values.Select(OfPerson),
        Title, Logos, Names, Visitors,
    ];

    private static Recipe Title => new()
    {
        Name = "title picture",
        Effort = 2,
        Make = output =>
        {
            output.Ship("Title/town.webp", Webp(TitlePicture.DrawTown()));
            output.Ship("Title/radio.png", Png(TitlePicture.DrawRadio()));
        },
    };

    private static Recipe Logos => new()
    {
        Name = "unit logos",
        Make = output =>
        {
            // The keys of the colour table decide which units get logos, and the enum's own names
            // become part of the file names, so renaming a member renames its files.
            foreach (UnitType unit in ColorUtility.UNIT_SHADOW_COLORS.Keys)
            {
                output.Ship($"Common/LogoL/logo_{unit}.png", Png(UnitLogo.Draw(unit, 288, isOutlined: false)));
                output.Ship($"Common/LogoL_Outline/logo_{unit}.png", Png(UnitLogo.Draw(unit, 288, isOutlined: true)));
                output.Ship($"Common/LogoS_Outline/logo_{unit}.png", Png(UnitLogo.Draw(unit, 144, isOutlined: true)));
            }
        },
    };

    private static Recipe Names => new()
    {
        Name = "names of people",
        Make = static output =>
        {
            foreach (Traits person in TraitsReader.All.Values) output.Add(AssetBundleNames.MEMBER_SMALL_NAME_BUNDLE_NAME, $"text_character_{person.Id}.png", Png(NamePlate.Draw(person)));
        },
    };

    /// <summary>Who of the radio tower visits whom, in what they wear there.</summary>
    private static Recipe Visitors => new()
    {
        Name = "visitors of all units",
        Make = static output =>
        {
            const int size = 128;
            // The number runs on across all hosts: mastnine gets 1 and 2, fernhouse 3 and 4, and
            // tockthread ends with 10. A visitor put in earlier therefore renames all later
            // pictures. It starts anew with each run of Make.
            int number = 0;
            foreach ((UnitType host, int[] visitors) in (ReadOnlySpan<(UnitType, int[])>)[
                (UnitType.mastnine, [23, 22]), (UnitType.fernhouse, [23, 24]), (UnitType.cableseven, [23, 21, 26]), (UnitType.lampwright, [23, 25]), (UnitType.tockthread, [23])])
            {
                foreach (int person in visitors) output.Add(
                    AssetBundleNames.TUTORIAL_VOKARI_ICON_BUNDLE_NAME, $"chr_tutorial_{++number}.png",
                    Png(Picture.Draw(size, size, canvas => PersonIcon.Draw(canvas, person, size, host))));
            }
        },
    };

    private static Recipe OfCard(Card card) => new()
    {
        Name = $"pictures of {card.Name}",
        Effort = 6,
        Make = output =>
        {
            // Both states go through the same steps, and only the state's word keeps their files
            // apart within a bundle.
            foreach (bool isTrained in new[] { false, true })
            {
                string state = isTrained ? "after_training" : "normal";
                output.Add($"character/member/{card.Name}", $"card_{state}.webp", Webp(card.Draw(isTrained)));
                output.Add($"character/member_small/{card.Name}", $"card_{state}.webp", Webp(card.Draw(isTrained, 940, 530)));
                // All cards share this bundle, so the file name has to carry the card's name too.
                output.Add("thumbnail/chara", $"{card.Name}_{state}.png", Png(card.Draw(isTrained, Cut.Thumbnail)));
                output.Add($"character/member_cutout_trm/{card.Name}", $"{state}.png", Png(card.Draw(isTrained, Cut.Whole)));
                // The cuts are drawn into an array first, because the sheet's size depends on all
                // of them. AddSheet disposes of them.
                AddSheet(output, $"character/member_cutout/{card.Name}", state, [.. Cut.Sheet.Select(cut => (
                    cut.Name, card.Draw(isTrained, cut)))]);
            }
        },
    };

    /// <summary>Guests of all units also come in the clothes of each that they visit.</summary>
    private static Recipe OfPerson(Traits person) => new()
    {
        Name = $"person {person.Id} to choose",
        Make = output =>
        {
            output.Add(AssetBundleNames.CHARACTER_SELECT_IMAGE_BUNDLE_NAME, $"chr_tl_{person.Id}.webp", Webp(StandingPerson.Draw(person)));
            // People of other units are done after the one picture in their usual clothes.
            if (person.Unit != UnitNames.Vokari) return;
            // The guests' own unit is left out, as the picture without a suffix already stands for
            // it.
            foreach (UnitType unit in ColorUtility.UNIT_SHADOW_COLORS.Keys.Where(unit => unit != UnitType.vokari))
            {
                output.Add(
                    AssetBundleNames.CHARACTER_SELECT_IMAGE_BUNDLE_NAME, $"chr_tl_{person.Id}_{unit}.webp", Webp(StandingPerson.Draw(person, unit)));
            }
        },
    };

    private static Recipe OfJacket(SongPage song) => new()
    {
        Name = $"jacket {song.Name}",
        Make = output =>
        {
            // Each size is painted by its own call, not scaled down from the larger picture.
            output.Add($"music/jacket/{song.Name}", $"{song.Name}.png", Png(JacketPainter.Draw(song, 740)));
            output.Add("thumbnail/music_jacket", $"{song.Name}.png", Png(JacketPainter.Draw(song, 256)));
        },
    };

    public static Recipe OfPicture(PicturePage page) => new()
    {
        Name = $"picture {page.Name}",
        Effort = 3,
        Make = output =>
        {
            byte[] picture = Webp(ScenePicture.Draw(page));
            // A page with a bundle goes only there; one without is shipped under its file name as
            // the path.
            if (page.Bundle is { } bundle) output.Add(bundle, $"{page.File}.webp", picture);
            else output.Ship($"{page.File}.webp", picture);
        },
    };

    /// <summary>Sprites side by side on one picture, and the text that names them.</summary>
    private static void AddSheet(Output output, string bundle, string name, (string Name, SKImage Image)[] sprites)
    {
        // There must be at least one sprite, since Max throws on an empty array. The x moves on by
        // each image's width while the sheet is drawn.
        int width = sprites.Sum(sprite => sprite.Image.Width), height = sprites.Max(sprite => sprite.Image.Height), x = 0;
        var areas = new List<(string, PixelArea, int)>();
        using SKImage sheet = Picture.Draw(width, height, canvas =>
        {
            foreach ((string sprite, SKImage image) in sprites)
            {
                canvas.DrawImage(image, x, 0, SKSamplingOptions.Default);
                // Images hang from the top edge, but areas count y from the bottom. On a sheet 300
                // high, an image of 200 is drawn from 0 to 200 and its area starts at y = 100.
                areas.Add((sprite, new PixelArea(x, height - image.Height, image.Width, image.Height), 0));
                x += image.Width;
                image.Dispose();
            }
        });
        output.Add(bundle, $"{name}.webp", Picture.Webp(sheet));
        // The areas are filled while the sheet is drawn, so this has to come after it. Picture and
        // text share a name within the bundle.
        output.Add(bundle, $"{name}{SpriteAtlasFile.Extension}", SpriteAtlasFile.Write(1, areas));
    }

    /// <summary>
    /// Takes over the image and disposes of it even if encoding fails, so callers can pass a fresh
    /// drawing straight in but must not use it again.
    /// </summary>
    private static byte[] Webp(SKImage image)
    {
        using (image) return Picture.Webp(image);
    }

    /// <summary>
    /// Owns and disposes of its image just as Webp does.
    /// </summary>
    private static byte[] Png(SKImage image)
    {
        using (image) return Picture.Png(image);
    }
}
