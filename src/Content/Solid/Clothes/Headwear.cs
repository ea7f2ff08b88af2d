/*
 * Builds all that an outfit puts on a head and tells whether there is anything and what to call
 * it. Build looks up each piece in the outfit and hands its line to a builder, which reads colours
 * and numbers from it and adds surfaces to the figure. They share one hold on the head bone, and
 * Place, which takes hundredths of a head to model space. Offsets added after Place are in model
 * units, so the two must not be mixed.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>What is worn on a head: hats, headphones, glasses, bands and pins. Each hangs on the head's bone alone, so that it fits everybody.</summary>
internal sealed partial class Headwear(Figure figure, Body body, Outfit outfit)
{
    /// <summary>What can be worn there, the most striking first, as players read it.</summary>
    private static readonly (string Piece, string Name)[] Kinds =
    [
        ("hat", "hat"), ("headphones", "headphones"), ("goggles", "goggles"), ("glasses", "glasses"), ("ribbon", "ribbon"), ("band", "headband"), ("pin", "pins"),
        ("earrings", "earrings"),
    ];

    /// <summary>
    /// Runs when an instance is made, so the bone is asked for before Build and before any surface
    /// refers to it.
    /// </summary>
    private readonly Hold hold = new(figure.Skeleton.Add("Head", null, body.HeadJoint));

    public static bool IsWorn(Outfit outfit) => Kinds.Any(kind => outfit.Find(kind.Piece) is not null);

    /// <summary>
    /// Takes the first match in the order of Kinds, so a hat worn with glasses is called "hat".
    /// With nothing on the head First throws, so ask IsWorn before.
    /// </summary>
    public static string NameOf(Outfit outfit) => Kinds.First(kind => outfit.Find(kind.Piece) is not null).Name;

    public void Build()
    {
        PageLine? hat = outfit.Find("hat");
        if (hat is not null) BuildHat(hat);
        if (outfit.Find("headphones") is { } phones) BuildHeadphones(phones);
        if (outfit.Find("glasses") is { } glasses) BuildGlasses(glasses);
        // Goggles, bands, pins and ribbons lie where a hat would be, so a hat leaves them out.
        // Headphones, glasses and earrings are built either way.
        if (hat is null)
        {
            if (outfit.Find("goggles") is { } goggles) BuildGoggles(goggles);
            if (outfit.Find("band") is { } band) BuildBand(band);
            foreach (PageLine pin in outfit.All("pin")) BuildPin(pin);
            foreach (PageLine ribbon in outfit.All("ribbon")) BuildRibbon(ribbon);
        }

        // This return ends the method for outfits without earrings, so a new piece has to be built
        // above it.
        if (outfit.Find("earrings") is not { } rings) return;
        foreach (int side in (int[])[-1, 1]) figure.AddDisc(Place(side * 42, -23, -1), Vector3.UnitX, 1.5f, 0.5f, figure.Atlas.Flat(rings.Main), hold);
    }

    /// <summary>From hundredths of a head, y upwards, to the model.</summary>
    private Vector3 Place(float x, float y, float z) => body.Head + new Vector3(x, y, z) * Body.Unit;

    private void BuildHeadphones(PageLine phones)
    {
        Patch shell = figure.Atlas.Flat(phones.Main), pads = figure.Atlas.Flat(phones.Colour("pads") ?? phones.Main.Shade);
        // Bow runs from 9 degrees below one side to 9 below the other, not just half a circle, so
        // the ends come down to about -5 and vanish in the shells centred at -7. The bend gives
        // normals of a round section, although the bow is an ellipse of 49.5 by 55.5.
        figure.Sweep(7, 18, (u, v) =>
        {
            (Vector3 way, float sin, float cos) = Bow(u, v);
            Vector3 at = way * new Vector3(49.5f, 55.5f, 0) * (1 + cos * 0.045f);
            return Place(at.X, 4 + at.Y, -1 + sin * 5);
        }, shell, (_, _, _) => hold, inner: Place(0, 30, 0), bend: static (u, v, _, _) =>
        {
            (Vector3 way, float sin, float cos) = Bow(u, v);
            return way * cos + Vector3.UnitZ * sin;
        });
        foreach (int side in (int[])[-1, 1])
        {
            figure.AddDisc(Place(side * 46, -7, -1), new Vector3(side, 0, 0), 3.9f, 3, shell, hold, 16);
            // The smaller disc sits further out than the shell, 51.5 against 46, so the "pads"
            // colour shows on the outer face.
            figure.AddDisc(Place(side * 51.5f, -7, -1), new Vector3(side, 0, 0), 2.8f, 1.4f, pads, hold, 16);
        }

        // From ear to ear, and around the bow itself.
        static (Vector3 Way, float Sin, float Cos) Bow(float u, float v)
        {
            (float up, float across) = MathF.SinCos((v * 1.1f - 0.05f) * MathF.PI);
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            return (new Vector3(across, up, 0), sin, cos);
        }
    }

    private void BuildGlasses(PageLine glasses)
    {
        const float Apart = 19.8f, Low = -9, Front = 42;
        Patch frame = figure.Atlas.Flat(glasses.Main);
        float corner = glasses.Has("square") ? 0.5f : 1;
        foreach (int side in (int[])[-1, 1])
        {
            figure.AddTube(u =>
            {
                (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
                float x = side * Apart + Ease.Bulge(cos, corner) * 14.5f;
                // The front curves back with the square of the distance from the nose. At the
                // outer edge x is 34.3, which takes 4.9 off and leaves a depth of about 37. The
                // side pieces below start at 34 and 36.5 to meet it.
                return Place(x, Low + Ease.Bulge(sin, corner) * 13, Front - x * x * 0.0042f);
            }, 0.27f, frame, hold, 22, isClosed: true);
            figure.AddTube(t => Place(side * float.Lerp(34, 42.5f, Ease.Power(t, 0.5f)), Low + 3 - t * 3, float.Lerp(36.5f, -4, t)), 0.25f, frame, hold, 6);
        }

        // Spans 5.6 to each side, while the rims begin at 5.3, so its ends run into them.
        figure.AddTube(t => Place((t - 0.5f) * 11.2f, Low + 3.4f - (t - 0.5f) * (t - 0.5f) * 8, Front + 0.6f), 0.25f, frame, hold, 5);
    }

    /// <summary>Pushed up over the brow.</summary>
    private void BuildGoggles(PageLine goggles)
    {
        Patch rim = figure.Atlas.Flat(goggles.Colour("rim") ?? Tint.Of("#f4c33c")), glass = figure.Atlas.Flat(goggles.Colour("glass") ?? Tint.Of("#bfe4f6"));
        // At 36 degrees and radius 51 the middle of the strap comes to about height 37 and depth
        // 37.5. The discs below sit at 39 and 41.5, just ahead of it, so these values belong
        // together.
        Ring(goggles.Main, 36, 3.2f, 51);
        foreach (int side in (int[])[-1, 1])
        {
            var way = new Vector3(side * 0.36f, 0.42f, 0.9f);
            Vector3 at = Place(side * 16, 39, 41.5f);
            figure.AddDisc(at, way, 3.9f, 2, rim, hold, 16);
            // The position has already been through Place, so 0.75 is in model units. It lifts the
            // glass out of the wider rim.
            figure.AddDisc(at + Vector3.Normalize(way) * 0.75f, way, 3, 1.1f, glass, hold, 16);
        }
    }

    /// <summary>
    /// Ring takes half the breadth, so the default width of 4 becomes 3 to each side of the middle
    /// line.
    /// </summary>
    private void BuildBand(PageLine band) => Ring(band.Main, band.Number("height", 50), band.Number("width", 4) * 0.75f, 50);

    /// <summary>Around the hair from ear to ear, and over the brow at an elevation.</summary>
    private void Ring(Tint main, float elevation, float wide, float radius)
    {
        (float up, float ahead) = MathF.SinCos(float.DegreesToRadians(elevation));
        figure.Sweep(8, 28, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            (float over, float across) = MathF.SinCos(v * MathF.PI);
            var way = new Vector3(across, over * up, over * ahead);
            // The second vector is square to the plane of the ring, so the cosine gives thickness
            // and the sine breadth. An elevation of 0 would lead the ring level around the front,
            // and 90 straight over the top.
            Vector3 at = way * (radius + cos * 1.1f) + new Vector3(0, ahead, -up) * (sin * wide);
            return Place(at.X * 0.96f, 7 + at.Y, -2.5f + at.Z * 0.97f);
        }, figure.Atlas.Flat(main), (_, _, _) => hold, inner: Place(0, 8, -2));
    }

    private void BuildRibbon(PageLine ribbon)
    {
        float size = ribbon.Number("size", 1), azimuth = float.DegreesToRadians(ribbon.Number("at", 50)), height = float.DegreesToRadians(ribbon.Number("height", 44));
        Vector3 way = Ease.Polar(azimuth, height);
        bool isBehind = ribbon.Has("back");
        // At the back the height and depth are fixed, and the angles only shift the bow sideways.
        // Elsewhere it follows the angles over an ellipsoid around the hair.
        Vector3 at = isBehind ? Place(way.X * 30, 52, -26) : Place(way.X * 50, 9 + way.Y * 54, way.Z * 50 - 2);
        figure.AddBow(at, size * 1.15f, ribbon.Main, hold, hasEnds: isBehind);
    }

    private void BuildPin(PageLine pin)
    {
        Vector3 way = Ease.Polar(float.DegreesToRadians(pin.Number("at", 40)), float.DegreesToRadians(pin.Number("height", 44)));
        Vector3 at = Place(way.X * 47.5f, 9 + way.Y * 50.5f, way.Z * 49 - 2);
        // Given in hundredths of a head and scaled here, because AddDisc gets it without passing
        // through Place.
        float size = pin.Number("size", 10) * Body.Unit;
        bool isLeaf = pin.Word("shape") == "leaf";
        figure.AddDisc(at, way, size, 1, figure.Atlas.Flat(pin.Main), hold, 20, petals: isLeaf ? 0 : 0.22f);
        // A leaf is one plain disc. Other shapes have petals and need this small centre, moved out
        // so that it isn't buried in them.
        if (!isLeaf) figure.AddDisc(at + way * 0.5f, way, size * 0.4f, 0.9f, figure.Atlas.Flat(Tint.Of("#ffd45a")), hold, 8, 0.2f);
    }
}
