/*
 * Turns the page of an area, a text with a line for each thing, into the XML elements that stand
 * for them. Read skips blank lines, comments and the "cells" line and hands the rest to Place,
 * which picks a case by the first word and by how many numbers follow. Most cases end in Thing,
 * which looks up a painted thing, or in a painter element that draws itself. Some also change the
 * book on the way, through Slide or Lamps. Read is a lazy query, so this work and its exceptions
 * come only while the result is walked through, and walking it twice does the work twice.
 */
using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;
using Velmo.Content.Stages;

namespace Velmo.Content.Areas;

/// <summary>Reads what stands, floats and flies in an area, a line for each: a word, perhaps a thing, then numbers.</summary>
internal sealed partial class AreaPage(AreaBook book, IReadOnlyDictionary<string, Lazy<AreaThing>> things)
{
    /// <summary>
    /// Sorting layers. Behind and Before are spelt as AreaLayer.SortingLayer spells them, so that
    /// things and painted layers share them; a change must be made in both places.
    /// </summary>
    private const string Behind = "AreaBG", Among = "AreaObject", Before = "AreaOverlay";

    /// <summary>Materials: in the light of lamps, too far away for them, and light itself.</summary>
    private const string Near = "Velmo/Area", Far = "far", Light = "Velmo/Add";

    /// <summary>Shadows lie under everybody.</summary>
    private const int UnderAll = -5000;

    /// <exception cref="InvalidDataException">Names the line that it does not understand.</exception>
    public IEnumerable<XElement> Read(string page) =>
        from line in page.Split('\n')
        let words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries)
        where words.Length > 0 && words[0][0] != '#' && words[0] != "cells"
        select Place(line, words);

    /// <summary>
    /// The count of numbers is part of the choice, so one word can have several forms. "petals 3 4"
    /// takes a cell and goes through Above, while "petals 300 400 900" takes a place on the picture
    /// and an order. Names are no numbers and are fetched by position, as words[1], so a name that
    /// reads as a number would shift the count. "way" gets the whole line, since AreaWay parses it
    /// by itself. Where a line gives an end, it is passed on as the distance from the start with y
    /// turned round: from 100 300 to 500 200 becomes 400 100.
    /// </summary>
    private XElement Place(string line, string[] words) => (words[0], NumbersIn(words)) switch
    {
        ("way", _) => AreaWay.Read(line, book.Ground),
        ("put", [var x, var y]) => Stand(words[1], x, y, IsFromAbove ? 1 : AreaBook.SizeAt(y)),
        ("put", [var x, var y, var size]) => Stand(words[1], x, y, size),
        ("spot", [var x, var y]) => Spot(words[1], x, y),
        ("door", [var x, var y, var area, var from]) => Door(x, y, area, from, AreaBook.FirstHeight),
        ("door", [var x, var y, var area, var from, var fromHeight]) => Door(x, y, area, from, fromHeight),
        ("lamp", [var x, var y, var turn]) => Lamp(x, y, turn),
        ("cat", [var x, var y, var size, var order]) => Cat(x, y, size, order),
        ("hang", [var x, var y, var order]) => Thing("AreaSway", words[1], x, y, 1, Among, (int)order),
        ("float", [var x, var y, var speed, var size]) => Boat(words[1], x, y, speed, size, 0),
        ("float", [var x, var y, var speed, var size, var drift]) => Boat(words[1], x, y, speed, size, drift),
        ("gulls", [var count, var x, var y]) => book.Slide("gulls", 0.6f, Enumerable.Range(0, (int)count).Select(i => Gull(i, x, y))),
        ("cable", [var x, var y, var toX, var toY, var sag, var count]) => book.Slide("cable", 0.45f, Cable(x, y, toX, toY, sag, (int)count)),
        ("cable", [var x, var y, var toX, var toY, var sag, var count, var size]) => AreaElement.Part("cable", Cable(x, y, toX, toY, sag, (int)count, size, Before)),
        ("cable", [var x, var y, var toX, var toY, var sag, var count, var size, var speed]) => book.Slide("cable", speed, Cable(x, y, toX, toY, sag, (int)count, size)),
        ("cross", [var x, var y, var toX, var toY, var size, var seconds]) => Thing(
            "AreaCrossing", words[1], x, y, size, Behind, 100 + (int)y, Near, ("end", AreaElement.Numbers(toX - x, y - toY)), ("seconds", AreaElement.Numbers(seconds))),
        ("wash", [var x, var y, var toX, var toY]) => AreaElement.Painter(
            "AreaWashing", x, y, 900, Near, ("end", AreaElement.Numbers(toX - x, y - toY)), ("cloths", SpritesOf("wash"))),
        ("steam", [var x, var y, var size]) => AreaElement.Painter("AreaSteam", x, y, 910, Near, ("size", AreaElement.Numbers(size)), ("puff", "things/puff")),
        ("clock", [var x, var y, var radius, var speed]) => book.Slide(
            "clock", speed, AreaElement.Painter("AreaClockHands", x, y, 62, Far, ("radius", AreaElement.Numbers(radius)))),
        ("beam", [var x, var y, var speed]) => book.Slide("beam", speed, AreaElement.Painter("AreaBeam", x, y, 25, Light, ("glow", "things/glow"))),
        ("shine", [var x, var y]) => AreaElement.Painter("AreaShine", x, y, 6, Far),
        ("glitter", [var x, var y, var width, var speed]) => book.Slide(
            "glitter", speed, AreaElement.Painter("AreaGlitter", x, y, 22, Far, ("span", AreaElement.Numbers(width)))),
        ("pass", [var x, var y, var toX, var toY, var seconds, var halt, var pause, var size]) => Passing(words[1], x, y, toX, toY, (seconds, halt, pause), size, Among, (int)y),
        ("pass", [var x, var y, var toX, var toY, var seconds, var halt, var pause, var size, var order]) => Passing(
            words[1], x, y, toX, toY, (seconds, halt, pause), size, Behind, (int)order),
        ("turn", [var x, var y, var size, var seconds, var speed]) => book.Slide(
            words[1], speed, Thing("AreaTurn", words[1], x, y, size, Behind, speed == 1 ? 905 : 63, speed == 1 ? null : Far, ("seconds", AreaElement.Numbers(seconds)))),
        ("leap", [var x, var y, var way, var seconds]) => Thing(
            "AreaLeap", words[1], x, y, 0.7f, Behind, 90, Far, ("way", AreaElement.Numbers(way)), ("seconds", AreaElement.Numbers(seconds))),
        ("surf", [var y]) => AreaElement.Painter("AreaSurf", 0, y, 796, Far),
        ("fire", [var x, var y]) => AreaElement.Among("AreaFire", x, y, (int)y + 6, null, ("glow", "things/glow")),
        ("flag", [var x, var y, var size]) => AreaElement.Painter(
            "AreaFlag", x, y, 904, Near, ("cloth", $"things/{words[1]}"), ("size", AreaElement.Numbers(size))),
        ("petals", [var x, var y]) => Above("AreaPetals", x, y, 210, ("fall", "210")),
        ("wings", [var x, var y, var count]) => Above("AreaWings", x, y, 46, ("count", AreaElement.Numbers(count))),
        ("dial", [var x, var y, var radius]) => AreaElement.Painter(
            "AreaClockHands", x * CellSize.X, y * CellSize.Y, 2390, Near, ("radius", AreaElement.Numbers(radius * CellSize.X))),
        ("rails", [var x, var y, var toX, var toY]) => Railway(words[5..], x, y, toX, toY),
        ("swing", [var x, var y, var seconds]) => Thing("AreaPendulum", words[1], x, y, 1, Behind, 2410, null, ("seconds", AreaElement.Numbers(seconds))),
        ("fountain", [var x, var y]) => Above("AreaFountain", x, y, 0),
        ("petals", [var x, var y, var order]) => AreaElement.Among("AreaPetals", x, y, (int)order, Near),
        ("wings", [var x, var y, var count, var order]) => AreaElement.Among("AreaWings", x, y, (int)order, Near, ("count", AreaElement.Numbers(count))),
        ("mist", [var x, var y, var width, var order]) => AreaElement.Among(
            "AreaMist", x, y, (int)order, Far, ("span", AreaElement.Numbers(width)), ("puff", "things/puff")),
        ("fireworks", [var x, var y, var width]) => book.Slide(
            "fireworks", 0.05f, AreaElement.Painter("AreaFireworks", x, y, 4, Light, ("width", AreaElement.Numbers(width)), ("glow", "things/glow"))),
        ("rise", [var x, var y, var width, var height, var count, var size]) => AreaElement.Painter(
            "AreaRising", x, y, 870, null, ("thing", $"things/{words[1]}"), ("glow", "things/glow"), ("width", AreaElement.Numbers(width)), ("height", AreaElement.Numbers(height)),
            ("count", AreaElement.Numbers(count)), ("size", AreaElement.Numbers(size))),
        ("rain", [var ground, var end]) => AreaElement.Among("AreaRain", 0, 0, 3000, Light, ("ground", AreaElement.Numbers(-ground, -end))),
        ("loudness", [var x, var y, var width, var height]) => book.Slide(
            "loudness", 0.2f, AreaElement.Painter("AreaLoudness", x, y, 15, Light, ("width", AreaElement.Numbers(width)), ("height", AreaElement.Numbers(height)))),
        ("spot", [var x, var y, var reach]) => AreaElement.Among("AreaSpot", x, y, 2900, Light, ("reach", AreaElement.Numbers(reach))),
        _ => throw new InvalidDataException($"The area does not understand \"{line.Trim()}\".{Example(words[0])}"),
    };

    /// <summary>How other areas say the like.</summary>
    private static string Example(string word) =>
        EmbeddedText.Pages("areas/").SelectMany(static page => page.Text.Split('\n')).FirstOrDefault(line => line.StartsWith(word + " ", StringComparison.Ordinal)) is { } other
            ? $" Elsewhere it says \"{other.Trim()}\"."
            : " docs/town-places.md tells what it knows.";

    /// <summary>
    /// Collects the numbers of a line in their order and passes over the other words without
    /// complaint. "put lamp 10 5" gives 10 and 5. A mistyped number therefore only lowers the count
    /// by which Place chooses, and the line falls to another form of the word or to the exception.
    /// </summary>
    private static float[] NumbersIn(string[] words)
    {
        List<float> numbers = [];
        // The invariant culture makes "0.5" the same number whatever language the machine is set
        // to.
        foreach (string word in words)
            if (float.TryParse(word, CultureInfo.InvariantCulture, out float number)) numbers.Add(number);
        return [.. numbers];
    }

    /// <summary>
    /// Lists what has been painted in several variants, such as "things/gull1, things/gull2". Only
    /// the keys are read, so this makes none of the lazy things. The ordinal sort keeps the list
    /// the same whatever the order of the dictionary; without a match the text is empty.
    /// </summary>
    private string SpritesOf(string start) =>
        string.Join(", ", things.Keys.Where(it => it.StartsWith(start, StringComparison.Ordinal)).Order(StringComparer.Ordinal).Select(static it => $"things/{it}"));

    /// <summary>
    /// The order grows with the distance below the horizon, so that a nearer boat covers one
    /// farther out: 40 below it gives 140, on the horizon itself 100.
    /// </summary>
    private XElement Boat(string boat, float x, float y, float speed, float size, float drift) =>
        book.Slide(boat, speed, Thing("AreaBoat", boat, x, y, size, Behind, 100 + (int)(y - book.Horizon), Far, ("drift", AreaElement.Numbers(drift))));

    /// <summary>The first of a flock flies right before the viewer.</summary>
    private XElement Gull(int i, float x, float y) => Thing(
        "AreaGull", "gull1", x + i * 130, y + i % 3 * 46, i == 0 ? 0.86f : 0.42f + i % 3 * 0.1f, i == 0 ? Before : Behind, i == 0 ? 0 : 500, Far,
        ("wings", SpritesOf("gull")), ("turn", AreaElement.Numbers(i)));

    /// <summary>
    /// The way is relative to the start, with y turned round. Place calls this with the foot y as
    /// order among the people, or, when the line ends with an order of its own, with that order in
    /// the layer behind them.
    /// </summary>
    private XElement Passing(string thing, float x, float y, float toX, float toY, (float Way, float Halt, float Pause) seconds, float size, string layer, int order) => Thing(
        "AreaPassing", thing, x, y, size, layer, order, null, ("way", AreaElement.Numbers(toX - x, y - toY)), ("seconds", AreaElement.Numbers(seconds.Way)),
        ("halt", AreaElement.Numbers(seconds.Halt)), ("pause", AreaElement.Numbers(seconds.Pause)));

    /// <summary>
    /// Place uses the defaults for six numbers. A seventh sets the size of the cabins and moves
    /// them to the layer before the people, without a slide; with an eighth they stay behind and
    /// the whole slides at that speed.
    /// </summary>
    private XElement Cable(float x, float y, float toX, float toY, float sag, int count, float size = 0.5f, string layer = Behind)
    {
        XElement cable = AreaElement.Painter("AreaCable", x, y, 600, Far, ("end", AreaElement.Numbers(toX - x, y - toY)), ("sag", AreaElement.Numbers(sag)));
        // The cabins all start at 0 0 of the cable, and their order 601 is one above the 600 of
        // the cable. A count of 0 leaves the bare cable, a negative one throws.
        cable.Add(Enumerable.Range(0, count).Select(_ => Thing("Part", "cabin", 0, 0, size, layer, 601, Far)));
        return cable;
    }

    /// <summary>A thing whose object lies at its foot, so that it can turn and grow there.</summary>
    private XElement Thing(string tag, string thing, float x, float y, float size, string layer, int order, string? material = null, params (string, string)[] more)
    {
        // The lazy value is made at its first use and kept, so a thing that stands in many places
        // is made once. An unknown name stops the page here.
        AreaThing it = things.GetValueOrDefault(thing)?.Value ?? throw new InvalidDataException($"Nobody has painted a \"{thing}\".");
        XElement placed = StageFiles.Part(tag, thing, [("position", AreaElement.Place(x, y)), ("scale", AreaElement.Numbers(size, size, 1)), .. more]);
        // The pictures come last among the children. Lamp relies on this when it sets the turn on
        // the last element, and Stand and Cat therefore put shadow and tail in at the front.
        placed.Add(AreaElement.Pictures(thing, it, material, layer, order));
        return placed;
    }
}
