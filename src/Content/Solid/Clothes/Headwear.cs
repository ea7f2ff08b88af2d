using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>What is worn on a head: hats, headphones, pins and earrings. Each hangs on the head's bone alone, so that it fits everybody.</summary>
internal sealed class Headwear(Figure figure, Body body, Outfit outfit)
{
    private readonly Hold hold = new(figure.Skeleton.Add("Head", null, body.HeadJoint));

    /// <summary>What can be worn there, the most striking first, as players read it.</summary>
    private static readonly (string Piece, string Name)[] Kinds =
        [("hat", "hat"), ("headphones", "headphones"), ("pin", "pins"), ("earrings", "earrings")];

    public static bool IsWorn(Outfit outfit) => Kinds.Any(kind => outfit.Find(kind.Piece) is not null);

    public static string NameOf(Outfit outfit) => Kinds.First(kind => outfit.Find(kind.Piece) is not null).Name;

    public void Build()
    {
        PageLine? hat = outfit.Find("hat");
        if (hat is not null) BuildHat(hat);
        if (outfit.Find("headphones") is { } phones) BuildHeadphones(phones);
        foreach (PageLine pin in outfit.All("pin"))
            if (hat is null) BuildPin(pin);
        if (outfit.Find("earrings") is not { } rings) return;
        foreach (int side in (int[])[-1, 1]) figure.AddDisc(Place(side * 42, -23, -1), Vector3.UnitX, 1.5f, 0.5f, figure.Atlas.Flat(rings.Main), hold);
    }

    /// <summary>From hundredths of a head, y upwards, to the model.</summary>
    private Vector3 Place(float x, float y, float z) => body.Head + new Vector3(x, y, z) * Body.Unit;

    private void BuildHat(PageLine hat)
    {
        Tint band = hat.Colour("band") ?? hat.Main.Shade;
        if (hat.Has("top")) BuildTopHat(hat.Main, band, hat.Colour("metal") ?? Tint.Of("#ffcf5a"));
        else BuildSailorCap(hat.Main, band);
    }

    private void BuildTopHat(Tint main, Tint band, Tint metal)
    {
        var at = new Vector3(0, 33, -4);
        Patch cloth = figure.Atlas.Add(96, 64, 1, 1, pencil =>
        {
            pencil.Canvas.Clear(main);
            pencil.Fill(Shape.Box(0, 0.02f, 1, 0.3f), band);
        });
        Turn([(38, -1), (37.5f, 6), (37, 14), (37, 28), (38.5f, 42), (40, 50), (39, 52), (0.1f, 52.5f)], at, 0.06f, 0.05f, cloth, static v => MathF.Min(v / 0.72f, 0.97f));
        Turn([(36, 1), (48, 2.6f), (56, 3), (58, 1.4f), (56, -0.6f), (48, -1.6f), (36, -2)], at, 0.06f, 0.05f, figure.Atlas.Flat(main));
        figure.AddDisc(Place(-21, 44.5f, 31.5f), new Vector3(-0.5f, 0, 0.9f), 2.1f, 0.9f, figure.Atlas.Flat(metal), hold, 15, petals: 0.22f);
    }

    /// <summary>A firm band and a soft crown that is wider.</summary>
    private void BuildSailorCap(Tint main, Tint band)
    {
        var at = new Vector3(0, 29, -4);
        Turn([(40, -2), (41.8f, -1), (42.3f, 5), (42.2f, 11), (40, 12)], at, 0.05f, 0.14f, figure.Atlas.Flat(band));
        Turn([(41, 10), (47, 12), (50.5f, 17), (50, 22), (45, 27), (32, 31), (16, 32.5f), (0.1f, 33)], at, 0.05f, 0.14f, figure.Atlas.Flat(main), isSoft: true);
        figure.AddDisc(Place(0, 40, 40), Vector3.UnitZ, 2, 0.9f, figure.Atlas.Flat(Tint.White), hold, 14);
        figure.AddDisc(Place(0, 40, 41.2f), Vector3.UnitZ, 1.2f, 0.9f, figure.Atlas.Flat(band), hold, 10, petals: 0.2f);
    }

    /// <summary>A lathe around an axis that leans aside and back.</summary>
    /// <param name="row">How far down the patch a part of the profile lies.</param>
    /// <param name="isSoft">The profile is a curve without corners.</param>
    private void Turn((float Radius, float High)[] profile, Vector3 at, float aside, float back, Patch patch, Func<float, float>? row = null, bool isSoft = false)
    {
        Quaternion lean = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -aside) * Quaternion.CreateFromAxisAngle(Vector3.UnitX, -back);
        Vector3 root = Place(at.X, at.Y, at.Z);
        Table curve = new([.. profile.Select(static (it, i) => new float[] { i, it.Radius, it.High })]);
        figure.Sweep(36, (profile.Length - 1) * (isSoft ? 2 : 1), (u, v) =>
        {
            float place = Math.Clamp(v, 0, 1) * (profile.Length - 1);
            int i = Math.Min((int)place, profile.Length - 2);
            float r = float.Lerp(profile[i].Radius, profile[i + 1].Radius, place - i), y = float.Lerp(profile[i].High, profile[i + 1].High, place - i);
            if (isSoft) (r, y) = (curve.At(place)[0], curve.At(place)[1]);
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau + MathF.PI);
            return root + Vector3.Transform(new Vector3(sin * r, y, cos * r * 1.04f) * Body.Unit, lean);
        }, patch, (_, _, _) => hold, texel: (u, v) => new Vector2(u, row?.Invoke(v) ?? v));
    }

    private void BuildHeadphones(PageLine phones)
    {
        Patch shell = figure.Atlas.Flat(phones.Main), pads = figure.Atlas.Flat(phones.Colour("pads") ?? phones.Main.Shade);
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

    private void BuildPin(PageLine pin)
    {
        Vector3 way = Ease.Polar(float.DegreesToRadians(pin.Number("at", 40)), float.DegreesToRadians(pin.Number("height", 44)));
        Vector3 at = Place(way.X * 47.5f, 9 + way.Y * 50.5f, way.Z * 49 - 2);
        float size = pin.Number("size", 10) * Body.Unit;
        bool isLeaf = pin.Word("shape") == "leaf";
        figure.AddDisc(at, way, size, 1, figure.Atlas.Flat(pin.Main), hold, 20, petals: isLeaf ? 0 : 0.22f);
        if (!isLeaf) figure.AddDisc(at + way * 0.5f, way, size * 0.4f, 0.9f, figure.Atlas.Flat(Tint.Of("#ffd45a")), hold, 8, 0.2f);
    }
}
