using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>
/// Whoever listens: a note head with a curl like the flag of a quaver, in a coat that is painted on. All have the same form, so a costume is a picture,
/// and what is not painted has the colour of the skin. In centimetres, a hundred of them tall.
/// </summary>
internal static class AudienceFigure
{
    public const float Height = 100;

    /// <summary>
    /// In the sequence in which crowds count them. Arms grow as they rise, and what a hand holds does not: so hands hang on the body.
    /// </summary>
    private static readonly (string Name, string? Parent, Vector3 Place)[] Joints =
    [
        ("hips", null, default), ("body", "hips", new(0, 20, 0)), ("Head", "body", Neck), ("curl", "Head", new(0, 95, -3)),
        ("arm.left", "body", new(11.5f, 46, 0)), ("hand.left", "body", Wrist), ("arm.right", "body", new(-11.5f, 46, 0)), ("hand.right", "body", Wrist * new Vector3(-1, 1, 1)),
        ("leg.left", "hips", new(7.2f, 21, 0)), ("leg.right", "hips", new(-7.2f, 21, 0)),
    ];

    /// <summary>Half width, depth ahead and behind by height.</summary>
    private static readonly Table Trunk = new([56, 7.5f, 6.5f, 7], [51, 10.6f, 8.6f, 9.2f], [46, 13.2f, 10.8f, 11], [36, 15.6f, 13, 12.6f], [26, 18, 15, 14.4f], [17, 20, 16.6f, 16]);

    private static readonly Vector3 Middle = new(0, 74.5f, 0), Round = new(28.5f, 22.6f, 24);

    public static Vector3 Wrist => new(28, 28, 2.5f);

    public static Vector3 Neck => new(0, 52, -1);

    /// <param name="detail">1 is enough for whoever stands near by, a third for the last rows.</param>
    /// <param name="hasFace">From far away it is painted by the shader.</param>
    public static Figure Build(string name, AudienceCostume costume, float detail, bool hasFace = true)
    {
        Figure figure = Begin(name, costume, detail, out Patches patches);
        Skeleton bones = figure.Skeleton;
        Hold head = new(bones["Head"]), body = new(bones["body"]);
        figure.Sweep(28, 18, static (u, v) => OnHead((u * 2 - 1) * MathF.PI, (0.5f - v) * MathF.PI), patches.Skin, (_, _, _) => head, Stuff.Skin, inner: Middle, bend: Calm);
        if (hasFace) figure.Sweep(16, 12, static (u, v) => OnHead((u - 0.5f) * 1.9f, 0.4f - v * 1.25f, 0.12f), patches.Face, (_, _, _) => head, Stuff.Skin, line: 0, isRound: false, inner: Middle, bend: Calm);
        AddCurl(figure, patches.Skin);
        figure.Sweep(
            24, 12, static (u, v) => OnTrunk(u, v < 0.92f ? 56 - v / 0.92f * 39 : 17, v < 0.92f ? 1 : (1 - v) / 0.08f * 0.94f), patches.Coat,
            (_, _, at) => Hold.Mix(body, head, Ease.Smooth(48, 56, at.Y) * 0.3f), inner: new(0, 34, 0));
        foreach (int side in (int[])[1, -1])
        {
            string end = BodyBones.End(side);
            AddArm(figure, side, patches.Sleeve, patches.Skin, new Hold(bones["arm" + end]), body);
            AddLeg(figure, side, patches.Legs, patches.Shoes, new Hold(bones["leg" + end]), body);
        }

        figure.Tidy();
        return figure;
    }

    /// <summary>What somebody sees of themselves: sleeves and mittens.</summary>
    public static Figure BuildArms(string name, AudienceCostume costume)
    {
        Figure figure = Begin(name, costume, 2.4f, out Patches patches);
        foreach (int side in (int[])[1, -1])
        {
            Hold arm = new(figure.Skeleton["arm" + BodyBones.End(side)]);
            AddArm(figure, side, patches.Sleeve, patches.Skin, arm, arm);
        }

        return figure;
    }

    /// <summary>All coats have their patches in the same places, so a coat is only a picture.</summary>
    private static Figure Begin(string name, AudienceCostume costume, float detail, out Patches patches)
    {
        var figure = new Figure(name, 512, detail);
        AddBones(figure);
        Atlas atlas = figure.Atlas;
        patches = new Patches(
            atlas.Add(400, 160, 360, 100, costume.PaintCoat), atlas.Add(300, 210, 100, 70, PaintFace), atlas.Add(96, 64, 360, 100, costume.PaintSleeve), atlas.Add(8, 8, 1, 1, static _ => { }),
            atlas.Add(8, 8, 1, 1, pencil => pencil.Canvas.Clear(costume.Legs)), atlas.Add(8, 8, 1, 1, pencil => pencil.Canvas.Clear(costume.Shoes)));
        return figure;
    }

    public static void AddBones(Figure figure)
    {
        foreach ((string name, string? parent, Vector3 place) in Joints) figure.Skeleton.Add(name, parent, place);
    }

    /// <summary>A place on the head or before it. Cheeks are a little wider than the crown.</summary>
    public static Vector3 OnHead(float azimuth, float elevation, float loose = 0)
    {
        Vector3 way = Ease.Polar(azimuth, elevation);
        return Middle + (Round + new Vector3(loose)) * new Vector3(way.X * (1 - 0.07f * way.Y), way.Y < 0 ? way.Y * 0.94f : way.Y, way.Z);
    }

    private static Vector3 Calm(float u, float v, Vector3 at, Vector3 normal) => Vector3.Normalize((at - Middle) / (Round * Round) * 600 + normal * 0.2f);

    private static Vector3 OnTrunk(float u, float height, float wide)
    {
        float[] ring = Trunk.At(height);
        (float sin, float cos) = MathF.SinCos((u * 2 - 1) * MathF.PI);
        return new Vector3(ring[0] * sin * wide, height, (cos > 0 ? ring[1] : ring[2]) * cos * wide);
    }

    /// <summary>Whoever stands behind somebody reads it as the flag of a note.</summary>
    private static void AddCurl(Figure figure, Patch patch)
    {
        int head = figure.Skeleton["Head"], curl = figure.Skeleton["curl"];
        figure.Sweep(8, 12, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            Vector3 at = Along(v), way = Vector3.Normalize(Along(v + 0.01f) - Along(v - 0.01f)), side = Vector3.Normalize(Vector3.Cross(way, Vector3.UnitZ));
            float wide = v < 0.02f ? 3.4f : 3 + 2.6f * MathF.Sin(MathF.Pow(v, 1.3f) * MathF.PI);
            wide *= Ease.Power((1 - v) * 1.6f, 0.6f) is var tip && tip < 1 ? tip : 1;
            return at + side * (cos * wide) + Vector3.UnitZ * (sin * wide * 0.62f);
        }, patch, (_, v, _) => Hold.Between(head, curl, Ease.Smooth(0.1f, 0.6f, v)), Stuff.Hair, line: 0.9f, inner: new Vector3(-7, 106, -4));

        static Vector3 Along(float t)
        {
            float s = 1 - t;
            return s * s * s * new Vector3(3, 93, -3) + 3 * s * s * t * new Vector3(4, 112, -4) + 3 * s * t * t * new Vector3(-8, 124, -5) + t * t * t * new Vector3(-25, 104, -5);
        }
    }

    private static void AddArm(Figure figure, int side, Patch sleeve, Patch skin, Hold arm, Hold body)
    {
        Vector3 from = Body.Mirror(new(9, 47.5f, 0), side), to = Body.Mirror(Wrist, side), way = Vector3.Normalize(to - from), across = Vector3.Normalize(Vector3.Cross(way, Vector3.UnitZ)), up = Vector3.Cross(across, way);
        float length = Vector3.Distance(from, to);
        figure.Sweep(10, 6, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            float r = v > 0.93f ? 3 : float.Lerp(5.6f, 5.9f, v) * Ease.Power(MathF.Min(1, v * 5 + 0.25f), 0.5f);
            return from + way * (MathF.Min(v, 0.93f) / 0.93f * length) + (across * cos + up * sin) * r;
        }, sleeve, (_, v, _) => Hold.Mix(body, arm, Ease.Smooth(-0.1f, 0.22f, v)), inner: (from + to) / 2);
        Hold hand = new(figure.Skeleton["arm" + BodyBones.End(side)]);
        figure.Sweep(10, 7, (u, v) => to + way * 2.4f + Ease.Polar(u * MathF.Tau, (0.5f - v) * MathF.PI) * 4.9f, skin, (_, _, _) => hand, Stuff.Skin);
    }

    private static void AddLeg(Figure figure, int side, Patch legs, Patch shoes, Hold leg, Hold body)
    {
        float x = 7.4f * side;
        figure.Sweep(8, 3, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            return new Vector3(x + sin * 5, 24 - v * 19, cos * 5);
        }, legs, (_, _, at) => Hold.Mix(leg, body, Ease.Smooth(17, 24, at.Y)), inner: new(x, 12, 0));
        figure.Sweep(12, 8, (u, v) =>
        {
            Vector3 way = Ease.Polar(u * MathF.Tau, (0.5f - v) * MathF.PI);
            return new Vector3(x + way.X * 6.6f, MathF.Max(0, 4.4f + way.Y * (5.6f - way.Z * 0.9f)), 2.4f + way.Z * 9.2f);
        }, shoes, (_, _, _) => leg, inner: new(x, 4, 2));
    }

    /// <summary>Two eyes like ink drops, a small mouth and warm cheeks: nobody takes this for one of the singers.</summary>
    private static void PaintFace(Pencil pencil)
    {
        Tint ink = Tint.Of("#33284f");
        foreach (int side in (int[])[-1, 1])
        {
            float x = 50 + side * 20.5f;
            pencil.Fill(Shape.Oval(x + side * 9, 40.5f, 7.4f, 4.6f), Tint.Of("#ff5a7a").Fade(0.32f));
            pencil.Fill(Shape.Oval(x, 26, 5.4f, 9.4f), ink);
            pencil.Fill(Shape.Oval(x, 30.5f, 3.9f, 4.2f), Tint.Of("#7a5fc0").Fade(0.75f));
            pencil.Fill(Shape.Oval(x - 1.5f, 21.4f, 2.3f, 3.1f), SKColors.White);
            pencil.Fill(Shape.Oval(x + 1.9f, 31.4f, 1.1f, 1.5f), SKColors.White.WithAlpha(210));
        }

        pencil.Fill(Shape.Pieces([new(43.5f, 38.5f), new(46, 41), new(54, 41), new(56.5f, 38.5f)], [new(56.5f, 38.5f), new(56, 48), new(44, 48), new(43.5f, 38.5f)]), Tint.Of("#8a2f52"));
        pencil.Fill(Shape.Oval(50, 45, 3.3f, 1.7f), Tint.Of("#ff8a9a"));
    }

    private readonly record struct Patches(Patch Coat, Patch Face, Patch Sleeve, Patch Skin, Patch Legs, Patch Shoes);
}
