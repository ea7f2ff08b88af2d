using System.Globalization;
using System.Text;
using System.Xml.Linq;
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Stages;
using Velmo.Engine;

namespace Velmo.Content.Areas;

/// <summary>
/// All pictures of an area and the template that tells where they lie. Everything is painted once, in plain light: the game gives it the colours
/// of the hour. Places count to the right and down, in units of the interface.
/// </summary>
internal sealed class AreaBook(string name)
{
    /// <summary>Where the camera stands at first. There all layers fit together.</summary>
    public required float Middle { get; init; }

    /// <summary>What people can see and walk through.</summary>
    public required SKRect Bounds { get; init; }

    /// <summary>Where sea and sky meet.</summary>
    public required float Horizon { get; init; }

    /// <summary>Where sea and land meet.</summary>
    public required float Shore { get; init; }

    /// <summary>Where people can walk.</summary>
    public required AreaGridData Ground { get; init; }

    private const string Things = "things", Pools = "pools";
    private const float ThingScale = 1.25f, PoolScale = 1 / 12f;
    private const int SheetWidth = 2048, SheetGap = 4;

    private static readonly Hour Plain = Hour.Of("day") with { Lit = 0, Ambient = Vector3.One, Lamp = Vector3.One };

    private readonly List<(string File, byte[] Data)> files = [];
    private readonly List<XElement> parts = [];
    private readonly Dictionary<string, AreaThing> things = [];

    /// <param name="speed">How fast it passes by: 0 the sky, 1 the ground that people walk on, more right before the viewer.</param>
    /// <param name="fog">The share of the air's colour before it.</param>
    /// <param name="sortingLayer">"AreaBG" behind all people, "AreaOverlay" before them.</param>
    /// <param name="blur">In units: what is too close to be sharp.</param>
    /// <param name="edge">The edge of the window to which it keeps, however much that shows.</param>
    public void Layer(
        string layer, float speed, float fog, string sortingLayer, int order, SKRect bounds, float scale, Action<Scenery, LightBook> paint, float blur = 0, AreaEdge edge = AreaEdge.None)
    {
        var lights = new LightBook($"{name} {layer}");
        SKImage picture = Picture.Draw((int)(bounds.Width * scale), (int)(bounds.Height * scale), canvas => Picture.Soften(canvas, blur * scale, () =>
        {
            canvas.Scale(scale);
            canvas.Translate(-bounds.Left, -bounds.Top);
            paint(new Scenery(canvas, Plain, $"{name} {layer}"), lights);
        }));
        Keep(layer, picture);
        files.Add(StageFiles.Material(layer, "Velmo/Area", Value("_Fog", fog), Value("_IsFar", speed == 1 ? 0 : 1)));
        List<XElement> pictures = [PictureOf(layer, layer, bounds, sortingLayer, order)];
        if (!lights.IsEmpty)
        {
            string lit = layer + "_lights";
            Keep(lit, lights.Paint(bounds, scale / 2));
            files.Add(StageFiles.Material(lit, "Velmo/AreaLights", Value("_Fog", fog)));
            pictures.Add(PictureOf(lit, lit, bounds, sortingLayer, order + 1));
        }

        parts.Add(Slide(layer, speed, edge == AreaEdge.None ? pictures : [new XElement("AreaForeground", Word("edge", edge.ToString()), pictures)]));
    }

    /// <summary>Something that can stand in many places, painted around the middle of its foot.</summary>
    public void Thing(string thing, float left, float up, float right, float down, Action<Scenery, LightBook> paint)
    {
        var bounds = new SKRect(-left, -up, right, down);
        var lights = new LightBook(thing);
        SKImage picture = Picture.Draw((int)(bounds.Width * ThingScale), (int)(bounds.Height * ThingScale), canvas =>
        {
            canvas.Scale(ThingScale);
            canvas.Translate(left, up);
            paint(new Scenery(canvas, Plain, thing), lights);
        });
        things.Add(thing, new AreaThing(bounds, picture, lights.IsEmpty ? null : lights.PaintLight(bounds, ThingScale)));
    }

    /// <summary>The light that lamps throw on all that stands or walks near them.</summary>
    public void Lamps(IEnumerable<LampPool> pools)
    {
        int half = (int)(Bounds.Height * PoolScale);
        Keep(Pools, Picture.Draw((int)(Bounds.Width * PoolScale), half * 2, canvas =>
        {
            canvas.Clear(SKColors.Black);
            foreach (bool isLight in (bool[])[true, false])
            {
                canvas.Save();
                canvas.Translate(0, isLight ? 0 : half);
                canvas.ClipRect(new SKRect(0, isLight ? 0 : LightBook.Seam, Bounds.Width, isLight ? half : half - LightBook.Seam));
                canvas.Scale(PoolScale);
                canvas.Translate(-Bounds.Left, -Bounds.Top);
                foreach (LampPool pool in pools) pool.Paint(canvas, isLight);
                canvas.Restore();
            }
        }));
    }

    /// <summary>All files, with what the area's page puts into it.</summary>
    public IEnumerable<(string File, byte[] Data)> Finish(string page)
    {
        AddThings();
        ILookup<bool, XElement> places = new AreaPage(this, things).Read(page).ToLookup(static it => it.Name == "AreaObjectStatic");
        var template = new XElement(
            "AreaDataController", Word("areaViewType", "side_view"), Word("grid", "grid"), Word("defaultPosition", Numbers(Middle, 540)),
            Word("scrollMin", Numbers(Bounds.Left, Bounds.Top)), Word("scrollMax", Numbers(Bounds.Right, Bounds.Bottom)),
            new XElement("AreaHour", Word("name", "Hour"), Word("moments", "hours")),
            new XElement("AreaLamps", Word("name", "Lamps"), Word("picture", Pools), Word("area", Numbers(Bounds.Left, -Bounds.Bottom, Bounds.Width, Bounds.Height))),
            new XElement("Part", Word("name", "BackGround"), Sky(), Sea(), parts),
            new XElement("Part", Word("name", "Pers"), new XElement("Part", Word("name", "StaticObjects"), places[true]), new XElement("Part", Word("name", "DynamicObjects"))),
            new XElement("Part", Word("name", "View"), places[false]));
        files.Add(StageFiles.Material("far", "Velmo/Area", "_IsFar 1"));
        files.Add(("grid.json", Encoding.UTF8.GetBytes(Json.Write(Ground))));
        files.Add(("hours.json", AreaHours.Write()));
        files.Add(($"{name}.xml", Encoding.UTF8.GetBytes(template.ToString())));
        return files;
    }

    /// <summary>Lets something move with the camera as things do that pass by at this speed. Its places are those of the camera's first look.</summary>
    public XElement Slide(string part, float speed, params IEnumerable<XElement> content) => speed == 1
        ? new XElement("Part", Word("name", part), content)
        : new XElement("PanoramaAreaMultiScroller", Word("name", part), Word("scrollValue", Numbers(speed - 1)),
            new XElement("Part", Word("position", Numbers(Middle * (speed - 1), 0, 0)), content));

    /// <summary>How large something is whose foot stands so far down: people and things grow as they come nearer.</summary>
    public static float SizeAt(float y) => 1 + (y - 778) * 0.0012f;

    /// <summary>A picture of the area, from edge to edge of its bounds.</summary>
    public static XElement PictureOf(string sprite, string? material, SKRect bounds, string sortingLayer, int order)
    {
        var picture = new XElement(
            "SpriteRenderer", Word("class", "AreaSpriteRenderer"), Word("name", sprite[(sprite.LastIndexOf('/') + 1)..]), Word("sprite", sprite), Word("sizeType", "Manual"),
            Word("pixcelSize", Numbers(bounds.Width, bounds.Height)), Word("position", Numbers(bounds.MidX, -bounds.MidY, 0)),
            Word("sortingLayerName", sortingLayer), Word("AreaSpriteRenderer.sortingOrder", Numbers(order)));
        if (material is not null) picture.Add(Word("defaultMaterial", "Manual"), Word("sharedMaterial", material));
        return picture;
    }

    public static XAttribute Word(string word, string value) => new(word, value);

    public static string Numbers(params ReadOnlySpan<float> numbers) =>
        string.Join(' ', numbers.ToArray().Select(static it => it.ToString("0.###", CultureInfo.InvariantCulture)));

    private static string Value(string word, float value) => $"{word} {Numbers(value)}";

    private XElement Sky() => new(
        "AreaSky", Word("horizon", Numbers(-Horizon)), Word("sun", "things/sun"), Word("moon", "things/moon"), Word("glow", "things/glow"), Word("star", "things/star"),
        Word("clouds", "things/cloud0, things/cloud1, things/cloud2, things/cloud3"), Word("sortingLayer", "1"), Word("sortingOrder", "0"));

    private XElement Sea() => new("AreaSea", Word("horizon", Numbers(-Horizon)), Word("shore", Numbers(-Shore)), Word("sortingLayer", "1"), Word("sortingOrder", "5"));

    private void AddThings()
    {
        (string Name, SKImage Image)[] pictures =
            [.. things.SelectMany(static it => (IEnumerable<(string, SKImage?)>)[(it.Key, it.Value.Picture), (it.Key + "_lights", it.Value.Light)]).Where(static it => it.Item2 is not null).Select(static it => (it.Item1, it.Item2!))];
        var skyline = new Skyline(SheetWidth, SheetGap);
        SKPointI[] places = skyline.Place([.. pictures.Select(static it => it.Image.Info.Size)]);
        var areas = new List<(string, PixelArea, int)>();
        Keep(Things, Picture.Draw(SheetWidth, skyline.Height, canvas =>
        {
            for (int i = 0; i < pictures.Length; i++)
            {
                using SKImage image = pictures[i].Image;
                canvas.DrawImage(image, places[i], SKSamplingOptions.Default);
                areas.Add((pictures[i].Name, new PixelArea(places[i].X, skyline.Height - places[i].Y - image.Height, image.Width, image.Height), 0));
            }
        }));
        files.Add((Things + SpriteAtlasFile.Extension, SpriteAtlasFile.Write(1, areas, mipmapLevels: 2)));
    }

    private void Keep(string file, SKImage picture)
    {
        using (picture) files.Add((file + ".png", Picture.Png(picture)));
    }
}
