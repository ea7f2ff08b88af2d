/*
 * Checks what areas are made from: the light of a day, the page that describes one area, and what
 * the pages of several areas say of each other. A single page goes through an AreaBook, which
 * throws InvalidDataException at what it cannot take. AreaCheck instead holds the pages against
 * the master tables and gathers its lines in a Faults list.
 */
using SkiaSharp;
using Velmo.Content.Areas;
using Velmo.Engine;

namespace Velmo.Content.Tests;

public class AreaTests
{
    [Fact]
    public void A_day_ends_as_the_next_begins()
    {
        AreaMoment[] day = Json.Read<AreaMoment[]>(System.Text.Encoding.UTF8.GetString(AreaHours.Write()))!;
        // Compared as JSON text, so that the values inside count and not the identity of arrays.
        // Since the last moment repeats the first, the day starts over without a jump.
        Assert.Equal(Json.Write(day[0]), Json.Write(day[^1]));
        Assert.Equal((0, 1), (day[day.Length / 2].night, day[0].night));
        Assert.All(day, static moment => Assert.Equal((7, 4), (moment.sky.Length, moment.water.Length)));
    }

    /// <summary>
    /// An empty fault means that the page is taken, as with a remark, a blank line and a third
    /// number after the name.
    /// </summary>
    [Theory]
    [InlineData("put lamp 10 20", "")]
    [InlineData("# put nothing\n\nput lamp 10 20 0.5", "")]
    [InlineData("put lamb 10 20", "Nobody has painted a \"lamb\".")]
    [InlineData("put lamp 10", "The area does not understand \"put lamp 10\". Elsewhere it says \"put ")]
    [InlineData("throw lamp 10 20", "The area does not understand \"throw lamp 10 20\". docs/")]
    [InlineData("spot point_01 10 200", "point_01 at 10 200 lies beyond the edge")]
    [InlineData("door 200 10 to 1 from 9", "The door to area 1 at 200 10 lies beyond the edge")]
    [InlineData("door 60 10 to 1 from 9", "The door to area 1 at 60 10 lies under the signs of home.")]
    public void A_page_names_what_it_does_not_understand(string page, string fault)
    {
        // With bounds of 100 by 100, 10 200 and 200 10 lie outside. 60 10 lies inside and is
        // refused for another reason, the signs of home.
        var book = new AreaBook("bay") { Middle = 0, Horizon = 0, Shore = 10, Bounds = new SKRect(0, 0, 100, 100) };
        foreach (string thing in (string[])["lamp", "shadow"]) book.Thing(thing, 2, 4, 2, 0, static (_, _) => { });
        if (fault.Length == 0) Assert.Contains("bay.xml", book.Finish(page).Select(static it => it.File));
        else Assert.StartsWith(fault, Assert.Throws<InvalidDataException>(() => book.Finish(page)).Message);
    }

    [Theory]
    [InlineData("door 1 1 to 2 from 5\nspot point_01 3 3", "door 1 1 to 1 from 5", null)]
    [InlineData("door 1 1 to 9 from 5\nspot point_01 3 3", "", "areas/quay.txt: the door to area 9 leads nowhere")]
    [InlineData("door 1 1 to 2 from 5\nspot point_01 3 3", "", "areas/hill.txt: no door leads back to area 1")]
    [InlineData("", "", "areas/quay.txt: there is no spot point_01 for what one buys there")]
    [InlineData("spot point_01 3 3", "spot point_07 3 3", "areas/hill.txt: nothing can be bought for spot point_07")]
    [InlineData("spot point_01 3 3\nway 0 5, 9 5 crowd 33, 99 x2", "", "areas/quay.txt: nobody in Small/Crowd has the number 99, to walk with the crowd")]
    public void Doors_and_spots_lead_somewhere(string quay, string hill, string? fault)
    {
        var faults = new Faults();
        MasterArea[] areas = [new() { id = 1, assetbundleName = "quay" }, new() { id = 2, assetbundleName = "hill" }, new() { id = 3, assetbundleName = "unpainted" }];
        // The area item belongs to point_01 in area 1, so quay needs that spot. 33 is a known
        // walker and 99 is not.
        MaserDataAll tables = new() { areas = areas, areaItems = [new() { areaId = 1, spawnPoint = "point_01" }], shops = [], character2ds = [new() { id = 33 }] };
        AreaCheck.Run(tables, [], area => area switch { "quay" => quay, "hill" => hill, _ => null }, faults);
        // The whole list is compared, so one mistake must give one line: a door to area 9 is not
        // blamed a second time for lacking a way back. The third area has no page, which is no
        // fault.
        Assert.Equal(fault is null ? [] : [fault], faults.Lines);
    }
}
