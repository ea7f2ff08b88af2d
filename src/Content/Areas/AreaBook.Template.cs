using System.Text;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Stages;
using Velmo.Engine;

namespace Velmo.Content.Areas;

/// <content>The template, and the sheet of all things.</content>
internal sealed partial class AreaBook
{
    private const float BaseLine = 778, Growth = 0.0012f;

    /// <summary>In degrees: of a ground that is seen from above, one corner ahead.</summary>
    public static readonly Vector3 GroundTurn = new(60, 0, -45);

    /// <summary>How far down the camera looks at first, and always in a side view.</summary>
    public const float FirstHeight = 540;

    /// <summary>How large something is whose foot stands so far down: people and things grow as they come nearer.</summary>
    public static float SizeAt(float y) => 1 + (y - BaseLine) * Growth;

    /// <summary>All files, with what the area's page puts into it.</summary>
    public IEnumerable<(string File, byte[] Data)> Finish(string page)
    {
        string template = Template(new AreaPage(this, things).Read(page)).ToString();
        PaintLamps();
        return
        [
            .. files, .. ThingSheet.Write(UsedIn(template)), StageFiles.Material("far", "Velmo/Area", "_IsFar 1"), ("hours.json", AreaHours.Write()),
            ("grid.json", Encoding.UTF8.GetBytes(Json.Write(Ground.Grid))), ($"{name}.xml", Encoding.UTF8.GetBytes(template)),
        ];
    }

    /// <summary>Lets something move with the camera as things do that pass by at this speed. Its places are those of the camera's first look.</summary>
    public XElement Slide(string part, float speed, params IEnumerable<XElement> content)
    {
        if (speed == 1) return AreaElement.Part(part, content);
        XElement sliding = StageFiles.Part("PanoramaAreaMultiScroller", part, ("scrollValue", AreaElement.Numbers(speed - 1)));
        sliding.Add(new XElement("Part", new XAttribute("position", AreaElement.Place(Middle * (speed - 1), 0)), content));
        return sliding;
    }

    private XElement Template(IEnumerable<XElement> places)
    {
        ILookup<string, XElement> parts = places.ToLookup(static it => it.Name.LocalName switch
        {
            "AreaObjectStatic" or "AreaClockHands" or "AreaRailway" => "StaticObjects",
            "AreaObjectAreaItem" => "AreaItems",
            "AreaIconAreaChange" => "Icon",
            "PanoramaAreaWalkPathData" => "WalkPaths",
            _ => "View",
        });
        bool isFromAbove = Ground.View == AreaViewType.quarter_view;
        XElement ground = AreaElement.Part("Pers", Holding("StaticObjects"), Holding("AreaItems"), Holding("DynamicObjects"), Holding("WalkPaths"));
        if (isFromAbove)
        {
            ground.SetAttributeValue("position", AreaElement.Place(Origin.X, Origin.Y));
            ground.SetAttributeValue("rotation", AreaElement.Numbers(GroundTurn.X, GroundTurn.Y, GroundTurn.Z));
        }

        XElement template = StageFiles.Part(
            "AreaDataController", name, ("areaViewType", Ground.View.ToString()), ("grid", "grid"), ("defaultPosition", AreaElement.Numbers(Middle, MiddleHeight)),
            ("scrollMin", AreaElement.Numbers(Bounds.Left, Bounds.Top)), ("scrollMax", AreaElement.Numbers(Bounds.Right, Bounds.Bottom)),
            ("sideViewParamater", AreaElement.Numbers(BaseLine, Growth)), ("class", Classes));
        template.Add(
            StageFiles.Part("AreaHour", "Hour", ("moments", "hours"), ("between", AreaElement.Numbers(Hours.Earliest, Hours.Latest))),
            StageFiles.Part("AreaLamps", "Lamps", ("picture", Pools), ("area", AreaElement.Numbers(Bounds.Left, -Bounds.Bottom, Bounds.Width, Bounds.Height))),
            AreaElement.Part("BackGround", [.. HasSky ? isFromAbove ? [Water()] : [Sky(), Sea()] : (XElement[])[], .. layers, .. others]),
            ground, Holding("View"), Holding("Icon"));
        return template;

        XElement Holding(string part) => AreaElement.Part(part, parts[part]);
    }

    private XElement Sky() => AreaElement.Painter(
        "AreaSky", 0, 0, 0, null, ("horizon", AreaElement.Numbers(-Horizon)), ("sun", "things/sun"), ("moon", "things/moon"), ("glow", "things/glow"),
        ("star", "things/star"), ("clouds", "things/cloud0, things/cloud1, things/cloud2, things/cloud3"));

    private static XElement Water() => AreaElement.Painter("AreaWater", 0, 0, 0, null);

    private XElement Sea() => AreaElement.Painter(
        "AreaSea", 0, 0, 5, null, ("horizon", AreaElement.Numbers(-Horizon)), ("shore", AreaElement.Numbers(-Shore)), ("flow", AreaElement.Numbers(SeaFlow)));

    /// <summary>All things that the template names.</summary>
    private IEnumerable<KeyValuePair<string, AreaThing>> UsedIn(string template) =>
        from thing in things
        where thing.Value.IsValueCreated || Regex.IsMatch(template, $@"{ThingSheet.Name}/{thing.Key}\b")
        select KeyValuePair.Create(thing.Key, thing.Value.Value);
}
