using System.Xml.Linq;
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Stages;

namespace Velmo.Content.Areas;

/// <summary>
/// All pictures of an area and the template that tells where they lie. Everything is painted once, in plain light: the game gives it the colours
/// of the hour. Places count to the right and down, in units of the interface.
/// </summary>
internal sealed partial class AreaBook(string name)
{
    private const string Pools = "pools";
    private const float PoolScale = 1 / 12f;

    /// <summary>Half of what the camera sees at least and at most, from side to side. From above one can go farther away.</summary>
    private const float NarrowView = 610, WideView = 1390, WidestView = 1810;

    /// <summary>In which everything is painted.</summary>
    public static readonly Hour Plain = Hour.Of("day") with { Lit = 0, Ambient = Vector3.One, Lamp = Vector3.One };

    private readonly List<(string File, byte[] Data)> files = [];
    private readonly List<XElement> layers = [];
    private readonly Dictionary<string, Lazy<AreaThing>> things = [];
    private readonly List<LampPool> pools = [];
    private readonly List<XElement> others = [];

    /// <summary>Where the camera stands at first. There all layers fit together.</summary>
    public required float Middle { get; init; }

    /// <inheritdoc cref="Middle"/>
    public float MiddleHeight { get; init; } = FirstHeight;

    /// <summary>The far corner of the ground in an area that is seen from above.</summary>
    public Vector2 Origin { get; init; }

    /// <summary>What people can see and walk through.</summary>
    public required SKRect Bounds { get; init; }

    /// <summary>Where sea and sky meet.</summary>
    public required float Horizon { get; init; }

    /// <summary>Where sea and land meet.</summary>
    public required float Shore { get; init; }

    /// <summary>How fast the water passes by: 1 for a bay, more from a ship.</summary>
    public float SeaFlow { get; init; } = 1;

    /// <summary>Where people can walk.</summary>
    public AreaGround Ground { get; } = AreaGround.Of(name);

    /// <summary>Rooms have neither sky nor sea.</summary>
    public bool HasSky { get; init; } = true;

    /// <summary>Above 0: it is never another time there, and the light goes to and fro between these hours.</summary>
    public (float Earliest, float Latest) Hours { get; init; }

    /// <summary>Further classes of its root.</summary>
    public string Classes { get; init; } = "";

    /// <summary>The bounds of a layer that reaches from edge to edge, wherever the camera stands and however wide the window is.</summary>
    public SKRect Across(float speed, float top, float bottom)
    {
        (float left, float right) = (float.MaxValue, float.MinValue);
        foreach (float half in (float[])[NarrowView, Ground.View == AreaViewType.quarter_view ? WidestView : WideView])
        {
            left = MathF.Min(left, Middle + speed * (Bounds.Left + half - Middle) - half);
            right = MathF.Max(right, Middle + speed * (Bounds.Right - half - Middle) + half);
        }

        return new SKRect(MathF.Floor(left) - 4, top, MathF.Ceiling(right) + 4, bottom);
    }

    public void Layer(AreaLayer layer, Action<Scenery, LightBook> paint)
    {
        (SKRect bounds, float scale) = (layer.Bounds, layer.Scale);
        var lights = new LightBook($"{name} {layer.Name}");
        Keep(layer.Name, Picture.Draw((int)(bounds.Width * scale), (int)(bounds.Height * scale), canvas => Picture.Soften(canvas, layer.Blur * scale, () =>
        {
            canvas.Scale(scale);
            canvas.Translate(-bounds.Left, -bounds.Top);
            paint(new Scenery(canvas, Plain, $"{name} {layer.Name}"), lights);
        })), hasSoftEdges: layer.Blur > 0);
        string fog = $"_Fog {AreaElement.Numbers(layer.Fog)}";
        files.Add(StageFiles.Material(layer.Name, "Velmo/Area", fog, layer.Speed == 1 ? "_IsFar 0" : "_IsFar 1"));
        List<XElement> pictures = [AreaElement.Picture(layer.Name, layer.Name, bounds, layer.SortingLayer, layer.Order)];
        if (!lights.IsEmpty)
        {
            string lit = layer.Name + "_lights";
            Keep(lit, lights.Paint(bounds, scale / 2));
            files.Add(StageFiles.Material(lit, "Velmo/AreaLights", fog));
            pictures.Add(AreaElement.Picture(lit, lit, bounds, layer.SortingLayer, layer.Order + 1));
        }

        if (layer.Edge != AreaEdge.None) pictures = [new XElement("AreaForeground", new XAttribute("edge", layer.Edge), pictures)];
        layers.Add(Slide(layer.Name, layer.Speed, pictures));
    }

    /// <summary>Something that can stand in many places, painted around the middle of its foot. Only what is used is painted.</summary>
    public Lazy<AreaThing> Thing(string thing, float left, float up, float right, float down, Action<Scenery, LightBook> paint) =>
        things[thing] = new Lazy<AreaThing>(() => AreaThing.Paint(thing, new SKRect(-left, -up, right, down), paint));

    /// <summary>A part of the template that no line of the page can tell of.</summary>
    public void Add(XElement part) => others.Add(part);

    /// <summary>Adds to the light that falls on all that stands or walks near. The lamps on the area's page bring their own.</summary>
    public void Lamps(params IEnumerable<LampPool> pools) => this.pools.AddRange(pools);

    private void PaintLamps() => Keep(Pools, LightBook.PaintHalves(Bounds, PoolScale, (canvas, isLight) =>
    {
        if (isLight)
        {
            foreach (LampPool pool in pools) pool.PaintLight(canvas);
            return;
        }

        foreach (bool isSoft in (bool[])[false, true])
            foreach (LampPool pool in pools.OrderByDescending(static it => it.Turn)) pool.PaintTurn(canvas, isSoft);
    }));

    private void Keep(string file, SKImage picture, bool hasSoftEdges = false)
    {
        using (picture) files.Add(hasSoftEdges ? (file + ".webp", Picture.Webp(picture)) : (file + ".png", Picture.Png(picture)));
    }
}
