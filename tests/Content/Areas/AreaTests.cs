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
        Assert.Equal(Json.Write(day[0]), Json.Write(day[^1]));
        Assert.Equal((0, 1), (day[day.Length / 2].night, day[0].night));
        Assert.All(day, static moment => Assert.Equal((7, 4), (moment.sky.Length, moment.water.Length)));
    }

    [Theory]
    [InlineData("put lamp 10 20", "")]
    [InlineData("# put nothing\n\nput lamp 10 20 0.5", "")]
    [InlineData("put lamb 10 20", "Nobody has painted a \"lamb\".")]
    [InlineData("put lamp 10", "The area does not understand \"put lamp 10\".")]
    [InlineData("throw lamp 10 20", "The area does not understand \"throw lamp 10 20\".")]
    public void A_page_names_what_it_does_not_understand(string page, string fault)
    {
        var book = new AreaBook("bay") { Middle = 0, Horizon = 0, Shore = 10, Bounds = new SKRect(0, 0, 100, 100) };
        foreach (string thing in (string[])["lamp", "shadow"]) book.Thing(thing, 2, 4, 2, 0, static (_, _) => { });
        if (fault.Length == 0) Assert.Contains("bay.xml", book.Finish(page).Select(static it => it.File));
        else Assert.Equal(fault, Assert.Throws<InvalidDataException>(() => book.Finish(page)).Message);
    }
}
