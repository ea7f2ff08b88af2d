using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;
using Velmo.Content.Stages;
using Velmo.Engine;

namespace Velmo.Content.Areas;

/// <summary>Writes the parts of an area's template. Places are those of the painted area, where Y counts downwards.</summary>
internal static class AreaElement
{
    /// <summary>A picture that fills its bounds.</summary>
    /// <param name="material">None is that of all things in the light of lamps.</param>
    public static XElement Picture(string sprite, string? material, SKRect bounds, string sortingLayer, int order, params (string, string)[] more) => StageFiles.Part(
        "SpriteRenderer", sprite[(sprite.LastIndexOf('/') + 1)..],
        [
            ("class", "AreaSpriteRenderer"), ("sprite", sprite), ("sizeType", "Manual"), ("pixcelSize", Numbers(bounds.Width, bounds.Height)),
            ("position", Place(bounds.MidX, bounds.MidY)), ("sortingLayerName", sortingLayer), ("AreaSpriteRenderer.sortingOrder", Numbers(order)),
            .. material is null ? ((string, string)[])[] : [("defaultMaterial", "Manual"), ("sharedMaterial", material)], .. more,
        ]);

    /// <summary>A thing around its foot, and the light that it gives.</summary>
    /// <param name="material">None is that of all things in the light of lamps.</param>
    public static IEnumerable<XElement> Pictures(string thing, AreaThing it, string? material, string sortingLayer, int order)
    {
        yield return Picture($"things/{thing}", material, it.Bounds, sortingLayer, order);
        if (it.Light is null) yield break;
        XElement light = Picture($"things/{thing}_lights", "Velmo/AreaLight", it.Bounds, sortingLayer, order);
        light.SetAttributeValue("class", "AreaSpriteRenderer AreaLight");
        yield return light;
    }

    /// <summary>Something behind all people that draws itself.</summary>
    public static XElement Painter(string kind, float x, float y, int order, string? material, params (string, string)[] more) =>
        Painter("AreaBG", kind, x, y, order, material, more);

    /// <summary>The same among people: before those whose feet are farther up.</summary>
    public static XElement Among(string kind, float x, float y, int order, string? material, params (string, string)[] more) =>
        Painter("AreaObject", kind, x, y, order, material, more);

    private static XElement Painter(string layer, string kind, float x, float y, int order, string? material, (string, string)[] more) => StageFiles.Part(
        kind, kind,
        [
            ("position", Place(x, y)), ("sortingLayer", Numbers(SortingLayers.Find(layer))), ("sortingOrder", Numbers(order)),
            .. material is null ? ((string, string)[])[] : [("sharedMaterial", material)], .. more,
        ]);

    public static XElement Part(string name, params IEnumerable<XElement> content) => new("Part", new XAttribute("name", name), content);

    public static string Place(float x, float y) => Numbers(x, -y, 0);

    public static string Numbers(params ReadOnlySpan<float> numbers) =>
        string.Join(' ', numbers.ToArray().Select(static it => it.ToString("0.####", CultureInfo.InvariantCulture)));
}
