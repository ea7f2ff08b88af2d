using System.Xml.Linq;
using SkiaSharp;
using Velmo.Content.Stages;
using Velmo.Engine;

namespace Velmo.Content.Areas;

/// <content>What stands on the ground. In an area that is seen from above the page says in which cell.</content>
internal sealed partial class AreaPage
{
    /// <summary>Lamps seen from above, so that people stand out beside them.</summary>
    private const float LowLamp = 0.7f;

    /// <summary>As much of both ends as the signs of home cover, however far one goes there.</summary>
    private const float LeftSigns = 270, RightSigns = 810;

    /// <summary>Lets things stand upright on a ground that is turned away from the viewer.</summary>
    private static readonly Vector3 Upright = Angles.FromQuaternion(Quaternion.Inverse(Angles.ToQuaternion(AreaBook.GroundTurn)));

    private bool IsFromAbove => book.Ground.View == AreaViewType.quarter_view;

    private Vector2 CellSize => book.Ground.Grid.CellSize;

    /// <summary>In units of the ground.</summary>
    private string OnGround(float x, float y) => IsFromAbove ? AreaElement.Place(x * CellSize.X, y * CellSize.Y) : AreaElement.Place(x, y);

    private Vector2 OnPicture(float x, float y) => IsFromAbove ? new Iso(null!, book.Origin).At(x, y) : new Vector2(x, y);

    /// <summary>With a soft shadow on the ground.</summary>
    private XElement Stand(string thing, float x, float y, float size)
    {
        XElement standing = Thing("AreaObjectStatic", thing, x, y, size, Among, 0, null, ("class", "AreaObjectStaticView"));
        standing.SetAttributeValue("position", OnGround(x, y));
        if (IsFromAbove) standing.SetAttributeValue("rotation", AreaElement.Numbers(Upright.X, Upright.Y, Upright.Z));
        float reach = things[thing].Value.Bounds.Width / 3;
        standing.AddFirst(AreaElement.Picture(
            "things/shadow", null, new SKRect(-reach, -reach / 5, reach, reach / 5), Among, 0, ("baseColor", "#3D2E6B/50"), ("orderInLayerOffset", AreaElement.Numbers(UnderAll))));
        return standing;
    }

    /// <summary>A street lamp, and what it lights.</summary>
    /// <param name="turn">When it comes on.</param>
    private XElement Lamp(float x, float y, float turn)
    {
        float size = IsFromAbove ? LowLamp : AreaBook.SizeAt(y);
        Vector2 foot = OnPicture(x, y);
        book.Lamps(LampPool.Of(foot.X, foot.Y, turn, size));
        XElement lamp = Stand("lamp", x, y, size);
        lamp.Elements().Last().SetAttributeValue("turn", AreaElement.Numbers(turn));
        return lamp;
    }

    /// <param name="order">The foot of what it sits on.</param>
    private XElement Cat(float x, float y, float size, float order)
    {
        XElement cat = IsFromAbove
            ? Thing("Part", "cat", x, y, size, Among, (int)order)
            : Thing("AreaObjectStatic", "cat", x, y, size, Among, 0, null, ("class", "AreaObjectStaticView"), ("orderOffset", AreaElement.Numbers(order - y)));
        cat.AddFirst(Thing("AreaSway", "tail", 18, 5, 1, Among, IsFromAbove ? (int)order : 0));
        return cat;
    }

    private XElement Spot(string name, float x, float y)
    {
        CheckSeen(name, x, y);
        return StageFiles.Part("AreaObjectAreaItem", name, ("position", OnGround(x, y)));
    }

    /// <returns>Where it is on the picture.</returns>
    private Vector2 CheckSeen(string what, float x, float y)
    {
        Vector2 at = OnPicture(x, y);
        return book.Bounds.Contains(at.X, at.Y) ? at : throw new InvalidDataException($"{what} at {x} {y} lies beyond the edge of the picture.");
    }

    private XElement Door(float x, float y, float area, float from, float fromHeight)
    {
        Vector2 at = CheckSeen($"The door to area {area}", x, y);
        (float first, float last) = (book.Bounds.Left + LeftSigns, book.Bounds.Right - RightSigns);
        if (!IsFromAbove && (x < first || x > last)) throw new InvalidDataException($"The door to area {area} at {x} {y} lies under the signs of home. Doors go between {first} and {last}.");
        return StageFiles.Part(
            "AreaIconAreaChange", AreaElement.Numbers(area), ("position", AreaElement.Place(at.X, at.Y)), ("nextAreaId", AreaElement.Numbers(area)),
            ("nextAreaCameraPosition", AreaElement.Numbers(from, fromHeight)));
    }

    private XElement Railway(string[] wagons, float x, float y, float toX, float toY)
    {
        XElement railway = StageFiles.Part("AreaRailway", "rails", ("position", OnGround(x, y)), ("room", AreaElement.Numbers((toX - x) * CellSize.X, (toY - y) * CellSize.Y)));
        foreach (string wagon in wagons)
        {
            XElement made = Thing("AreaObjectStaticView", wagon, 0, 0, 1, Among, 0);
            made.SetAttributeValue("rotation", AreaElement.Numbers(Upright.X, Upright.Y, Upright.Z));
            railway.Add(made);
        }

        return railway;
    }

    /// <summary>Something that draws itself over a cell, before what stands in it.</summary>
    private XElement Above(string kind, float x, float y, float height, params (string, string)[] more)
    {
        Vector2 at = OnPicture(x, y);
        return AreaElement.Among(kind, at.X, at.Y - height, (int)(CellSize.X * (x + y - 1)) + 40, Near, more);
    }
}
