using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;
using Velmo.Engine;

namespace Velmo.Content.Areas;

/// <summary>
/// Reads what stands, floats and flies in an area, a line for each: a word, then numbers. Places are those of the painted area, sizes 1 as
/// painted.
/// </summary>
internal sealed class AreaPage(AreaBook book, IReadOnlyDictionary<string, AreaThing> things)
{
    private const string Behind = "AreaBG", Among = "AreaObject", Near = "Velmo/Area", Far = "far";
    private const int UnderAll = -5000;

    /// <exception cref="InvalidDataException">Names the line that it does not understand.</exception>
    public IEnumerable<XElement> Read(string page) =>
        from line in page.Split('\n')
        let words = line.Split(' ', StringSplitOptions.RemoveEmptyEntries)
        where words.Length > 0 && words[0][0] != '#'
        select Place(line, words);

    private XElement Place(string line, string[] words)
    {
        float[] n = [.. words.Select(static word => float.TryParse(word, CultureInfo.InvariantCulture, out float number) ? number : float.NaN).Where(static it => !float.IsNaN(it))];
        return (words[0], n) switch
        {
            ("put", [var x, var y]) => Stand(words[1], x, y, AreaBook.SizeAt(y)),
            ("put", [var x, var y, var size]) => Stand(words[1], x, y, size),
            ("float", [var x, var y, var speed, var size, .. var way]) => Afloat(words[1], x, y, speed, size, way is [var drift] ? drift : 0),
            ("gulls", [var count, var x, var y]) => book.Slide("gulls", 0.6f, Enumerable.Range(0, (int)count).Select(i => Gull(i, x + i * 130, y + i % 3 * 46))),
            ("cable", [var x, var y, var toX, var toY, var sag, var count]) => book.Slide("cable", 0.45f, Cable(new Vector2(x, y), new Vector2(toX, toY), sag, (int)count)),
            ("wash", [var x, var y, var toX, var toY]) => new XElement(
                "AreaWashing", AreaBook.Word("position", AreaBook.Numbers(x, -y, 0)), AreaBook.Word("end", AreaBook.Numbers(toX - x, y - toY)), Order(Behind, 900, Near),
                AreaBook.Word("cloths", string.Join(", ", things.Keys.Where(static it => it.StartsWith("wash", StringComparison.Ordinal)).Select(static it => $"things/{it}")))),
            ("steam", [var x, var y, var size]) => new XElement("AreaSteam", AreaBook.Word("position", AreaBook.Numbers(x, -y, 0)), AreaBook.Word("size", AreaBook.Numbers(size)), AreaBook.Word("puff", "things/puff"), Order(Behind, 910, Near)),
            ("beam", [var x, var y, var speed]) => book.Slide("beam", speed, new XElement("AreaBeam", AreaBook.Word("position", AreaBook.Numbers(x, -y, 0)), AreaBook.Word("glow", "things/glow"), Order(Behind, 25, "Velmo/Add"))),
            ("shine", [var x, var y]) => new XElement("AreaShine", AreaBook.Word("position", AreaBook.Numbers(x, -y, 0)), Order(Behind, 6, Far)),
            ("hang", [var x, var y, var order]) => Moving("AreaSway", words[1], x, y, 1, Among, (int)order),
            ("cat", [var x, var y, var size, var order]) => Cat(x, y, size, (int)order),
            ("clock", [var x, var y, var radius, var speed]) => book.Slide("clock", speed, new XElement(
                "AreaClockHands", AreaBook.Word("position", AreaBook.Numbers(x, -y, 0)), AreaBook.Word("radius", AreaBook.Numbers(radius)), Order(Behind, 62, Far))),
            _ => throw new InvalidDataException($"The area does not understand \"{line.Trim()}\"."),
        };
    }

    /// <summary>With a soft shadow on the ground, under everybody.</summary>
    private XElement Stand(string thing, float x, float y, float size)
    {
        XElement standing = Moving("AreaObjectStatic", thing, x, y, size, Among, 0);
        float reach = things[thing].Bounds.Width / 3;
        XElement shadow = AreaBook.PictureOf("things/shadow", null, new SKRect(-reach, -reach / 5, reach, reach / 5), Among, 0);
        shadow.SetAttributeValue("baseColor", "#3D2E6B/50");
        shadow.SetAttributeValue("orderInLayerOffset", AreaBook.Numbers(UnderAll));
        standing.AddFirst(shadow);
        standing.SetAttributeValue("class", "AreaObjectStaticView");
        return standing;
    }

    /// <summary>A thing whose object lies at its foot, so that it can turn and grow there.</summary>
    private XElement Moving(string tag, string thing, float x, float y, float size, string layer, int order, string? material = null)
    {
        AreaThing it = things.GetValueOrDefault(thing) ?? throw new InvalidDataException($"Nobody has painted a \"{thing}\".");
        var moving = new XElement(
            tag, AreaBook.Word("name", thing), AreaBook.Word("position", AreaBook.Numbers(x, -y, 0)), AreaBook.Word("scale", AreaBook.Numbers(size, size, 1)),
            AreaBook.PictureOf($"things/{thing}", material, it.Bounds, layer, order));
        if (it.Light is null) return moving;
        XElement light = AreaBook.PictureOf($"things/{thing}_lights", "Velmo/AreaLight", it.Bounds, layer, order);
        light.SetAttributeValue("class", "AreaSpriteRenderer AreaLight");
        moving.Add(light);
        return moving;
    }

    private XElement Afloat(string boat, float x, float y, float speed, float size, float drift)
    {
        XElement hull = Moving("AreaBoat", boat, x, y, size, Behind, 100 + (int)y - 486, Far);
        hull.SetAttributeValue("drift", AreaBook.Numbers(drift));
        return book.Slide(boat, speed, hull);
    }

    private XElement Gull(int i, float x, float y)
    {
        XElement gull = Moving("AreaGull", "gull1", x, y, i == 0 ? 0.86f : 0.42f + i % 3 * 0.1f, i == 0 ? "AreaOverlay" : Behind, i == 0 ? 0 : 500, Far);
        gull.SetAttributeValue("wings", "things/gull0, things/gull1, things/gull2, things/gull3");
        gull.SetAttributeValue("turn", AreaBook.Numbers(i));
        return gull;
    }

    private IEnumerable<XElement> Cable(Vector2 from, Vector2 to, float sag, int count)
    {
        XElement cable = new("AreaCable", AreaBook.Word("position", AreaBook.Numbers(from.X, -from.Y, 0)), AreaBook.Word("end", AreaBook.Numbers(to.X - from.X, from.Y - to.Y)), AreaBook.Word("sag", AreaBook.Numbers(sag)), Order(Behind, 600, Far));
        cable.Add(Enumerable.Range(0, count).Select(_ => Moving("Part", "cabin", 0, 0, 0.5f, Behind, 601, Far)));
        return [cable];
    }

    private XElement Cat(float x, float y, float size, int order)
    {
        XElement cat = Moving("AreaObjectStatic", "cat", x, y, size, Among, 0);
        cat.AddFirst(Moving("AreaSway", "tail", 18, 5, 1, Among, 0));
        cat.SetAttributeValue("class", "AreaObjectStaticView");
        // It sits on something that stands nearer.
        cat.SetAttributeValue("orderOffset", AreaBook.Numbers(order - y));
        return cat;
    }

    private static XAttribute[] Order(string layer, int order, string material) =>
    [
        AreaBook.Word("sortingLayer", SortingLayers.Find(layer).ToString(CultureInfo.InvariantCulture)),
        AreaBook.Word("sortingOrder", order.ToString(CultureInfo.InvariantCulture)), AreaBook.Word("sharedMaterial", material),
    ];
}
