using System.Globalization;
using System.Xml.Linq;
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Stages;

namespace Velmo.Content.Areas.Map;

/// <summary>The sign of an area on the map: large, and to be known by its shape. While the area is closed it sleeps in mist.</summary>
/// <param name="At">Its foot on the map.</param>
/// <param name="Room">What it takes around its foot.</param>
internal sealed record MapPlace(int Area, Vector2 At, SKRect Room, Action<Scenery, LightBook> Draw)
{
    private const string Layer = "AreaOverlay";
    private const float PlateWidth = 400, PlateHeight = 64;

    public static readonly MapPlace[] All =
    [
        new(1, new(800, 1056), new SKRect(-240, -250, 300, 90), MapSigns.Harbour) { Name = new(40, 96), Balloon = new(0, -214) },
        new(2, new(640, 1320), new SKRect(-190, -150, 190, 60), MapSigns.Ferry) { Name = new(0, 66), Balloon = new(-80, -120) },
        new(3, new(1640, 1196), new SKRect(-290, -230, 290, 170), MapGarden.Draw) { Name = new(-270, 66), Balloon = new(-80, -160) },
        new(4, new(1592, 655), new SKRect(-150, -250, 150, 80), MapSigns.Roofs) { Name = new(50, 86), Balloon = new(20, -214) },
        new(5, new(1270, 930), new SKRect(-210, -230, 210, 30), MapSigns.LampRow) { Name = new(0, 56), Balloon = new(0, -190) },
        new(6, new(897, 478), new SKRect(-90, -390, 110, 30), MapSigns.Workshop) { Name = new(0, 100), Balloon = new(120, -190) },
        new(13, new(1914, 900), new SKRect(-190, -190, 190, 50), MapSigns.Market) { Name = new(-26, 76), Balloon = new(0, -150) },
    ];

    /// <summary>From here a usual window sees the whole town.</summary>
    private static readonly Vector2 Middle = new(1150, 880);

    /// <summary>Its name, from its foot.</summary>
    public required Vector2 Name { get; init; }

    /// <summary>Who is there, from its foot.</summary>
    public required Vector2 Balloon { get; init; }

    /// <summary>Where the map opens for somebody who is here: a little nearer to it, and most of the town in sight.</summary>
    private Vector2 View => Middle + (At - Middle) * new Vector2(0.1f, 0.3f);

    private string Awake => string.Create(CultureInfo.InvariantCulture, $"place{Area:00}");

    private string Asleep => Awake + "_closed";

    public void Paint(AreaBook book)
    {
        AreaThing awake = book.Thing(Awake, -Room.Left, -Room.Top, Room.Right, Room.Bottom, Draw).Value;
        AreaThing asleep = book.Thing(Asleep, -Room.Left, -Room.Top, Room.Right, Room.Bottom, (scene, _) => PaintAsleep(scene)).Value;
        book.Add(Container(awake, asleep));
    }

    private void PaintAsleep(Scenery scene)
    {
        // Colours sink into the mist: half of them are left, and all of them are pale.
        using SKColorFilter pale = SKColorFilter.CreateColorMatrix(
        [
            0.30f, 0.22f, 0.08f, 0, 0.36f,
            0.14f, 0.36f, 0.08f, 0, 0.39f,
            0.12f, 0.20f, 0.24f, 0, 0.50f,
            0, 0, 0, 1, 0,
        ]);
        using var paint = new SKPaint { ColorFilter = pale };
        scene.Canvas.SaveLayer(paint);
        Draw(scene, new LightBook(Asleep));
        scene.Canvas.Restore();
        for (int i = 0; i < 9; i++)
        {
            float x = float.Lerp(Room.Left * 0.7f, Room.Right * 0.7f, i / 8f), size = scene.Next(30, 52);
            scene.Pencil.Haze(new Vector2(x, -10 + scene.Next(-14, 14)), size * 1.9f, size, Tint.White.Fade(0.85f));
        }
    }

    private XElement Container(AreaThing awake, AreaThing asleep)
    {
        XElement place = StageFiles.Part("WorldMapAreaContainer", Awake, ("areaId", AreaElement.Numbers(Area)), ("position", AreaElement.Place(View.X, View.Y)));
        SKRect touch = Room;
        touch.Inflate(-Room.Width / 8, -Room.Height / 8);
        touch.Union(new SKRect(Name.X - PlateWidth / 2, Name.Y - PlateHeight / 2, Name.X + PlateWidth / 2, Name.Y + PlateHeight / 2)); // Fingers also tap the name.
        touch.Offset(At.X - View.X, At.Y - View.Y);
        place.Add(
            Sign("enableObject", Awake, awake), Sign("disableObject", Asleep, asleep),
            StageFiles.Part("BoxCollider", "collider", ("class", "EventSystemGestureHandler PassedByKeys"), ("center", AreaElement.Place(touch.MidX, touch.MidY)), ("BoxCollider.size", AreaElement.Numbers(touch.Width, touch.Height, 1))),
            Anchor("hudIconRoot", new Vector2(0, Room.Top / 3)), Anchor("hudNameRoot", Name), Anchor("hudBalloonRoot", Balloon), Anchor("currentIconRoot", default));
        return place;
    }

    private XElement Sign(string name, string thing, AreaThing it)
    {
        XElement sign = Anchor(name, default);
        sign.Add(AreaElement.Pictures(thing, it, null, Layer, (int)At.Y));
        return sign;
    }

    /// <param name="at">From its foot.</param>
    private XElement Anchor(string name, Vector2 at)
    {
        Vector2 place = At - View + at;
        return StageFiles.Part("Part", name, ("position", AreaElement.Place(place.X, place.Y)));
    }
}
