/*
 * Builds the list of pictures that "look" can write, each a path-like name with a function that
 * draws it. People, cards, units, places, songs and pages are enumerated while All builds its
 * list, whereas the drawing stays in the functions handed to Exhibit.Of. Most entries lead to the
 * sheet classes or a painter; the private methods here compose those that need cuts, hours or
 * layers put together.
 */
using SkiaSharp;
using Velmo.Content.Music;
using Velmo.Content.Stills;

namespace Velmo.Content.Drawing;

/// <summary>What "look" writes of people, cards and places.</summary>
internal static class DrawingExhibits
{
    /// <summary>
    /// CutsOf crosses these three with untrained and trained, 3 x 2 = 6 cells, which fill its six
    /// columns so that each row is one cut. Another ground needs more columns there.
    /// </summary>
    private static readonly SKColor[] Grounds = [SKColors.White, SKColors.Black, new(0xFF, 0x9C, 0xC4)];

    public static IEnumerable<Exhibit> All() =>
    [
        Exhibit.Of("people/everyone", () => PeopleSheets.All("day")),
        Exhibit.Of("people/side by side", PeopleSheets.SideBySide),
        Exhibit.Of("people/stage", () => PeopleSheets.All("stage")),
        Exhibit.Of("people/faces", PeopleSheets.Faces),
        Exhibit.Of("people/angles", PeopleSheets.Angles),
        Exhibit.Of("people/nods", PeopleSheets.Nods),
        Exhibit.Of("people/clothes", PeopleSheets.Clothes),
        Exhibit.Of("people/alike", PeopleSheets.Alike),
        Exhibit.Of("people/sides", PeopleSheets.Sides),
        Exhibit.Of("people/grips", PeopleSheets.Grips),
        Exhibit.Of("people/silhouettes", PeopleSheets.Silhouettes),
        .. TraitsReader.All.Values.Select(person => Exhibit.Of($"people/{person.Id:00} {person.FullName}", () => PeopleSheets.One(person))),
        .. CardReader.All.Select(card => Exhibit.Of($"cards/{card.Name}_normal", () => card.Draw(isTrained: false))),
        .. CardReader.All.Select(card => Exhibit.Of($"cards/{card.Name}_after_training", () => card.Draw(isTrained: true))),
        .. CardReader.All.Select(card => Exhibit.Of($"cuts/{card.Name}", () => CutsOf(card))),
        .. CardReader.All.Select(card => card.Person.Unit).Distinct().Select(unit => Exhibit.Of($"hands/{unit}", () => HandSheets.Of(unit))),
        .. PlaceBook.Names.Select(name => Exhibit.Of($"places/{name}", () => HoursOf(name))),
        .. SongReader.ReadAll().Select(song => Exhibit.Of($"jackets/{song.Name}", () => JacketPainter.Draw(song, 740))),
        .. PicturePage.ReadAll().Concat(StillPages.All()).Select(page => Exhibit.Of($"pictures/{page.Name.Replace('/', '_')}", () => ScenePicture.Draw(page))),
        Exhibit.Of("pictures/title", DrawTitle),
        Exhibit.Of("pictures/logos", () => Sheet.Of(
            2, 960, 288, [.. ColorUtility.UNIT_SHADOW_COLORS.Keys.Select(unit => Sheet.Fit(
                () => UnitLogo.Draw(unit, 288, isOutlined: true), 960, 288, Tint.Of("#a59ce4")))])),
    ];

    /// <summary>Each cut on white, black and pink, before and after training.</summary>
    private static SKImage CutsOf(Card card) => Sheet.Of(6, 400, 400,
    [
        .. from cut in Cut.All
           from isTrained in new[] { false, true }
           from ground in Grounds
           select Sheet.Fit(() => card.Draw(isTrained, cut), 400, 400, ground),
    ], SKColors.Gray);

    /// <summary>
    /// Sheet has already moved and clipped the canvas, so the scenery paints straight into its
    /// cell, without a picture in between.
    /// </summary>
    private static SKImage HoursOf(string place) => Sheet.Of(2, 1600, 986, [.. Hour.Names.Select(hour => (Action<SKCanvas>)(canvas =>
    {
        // What Before paints has to come after Draw, since it lies over the place; a place without
        // it is finished after Draw.
        var scene = new Scenery(canvas, Hour.Of(hour), place);
        PlaceBook.Of(place).Draw(scene);
        PlaceBook.Of(place).Before?.Invoke(scene);
    }))]);

    /// <summary>
    /// Both pictures are needed only until they are copied here, so they are released when the
    /// callback ends.
    /// </summary>
    private static SKImage DrawTitle() => Picture.Draw(1920, 1080, canvas =>
    {
        using SKImage town = TitlePicture.DrawTown(), radio = TitlePicture.DrawRadio();
        // The town goes first because it is the ground; drawn second, it could cover the radio.
        canvas.DrawImage(town, 0, 0, SKSamplingOptions.Default);
        canvas.DrawImage(radio, 1304, 700, SKSamplingOptions.Default);
    });
}
