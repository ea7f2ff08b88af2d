/*
 * Builds the hats, glasses, ears and other things that avatars wear, as figures held by the bone
 * of the head. All pairs each asset's name with the method that shapes it; both public builders
 * pass such a method to the private Build, which prepares bones and a hold for it. The shaping
 * methods take flat colours from the figure's atlas and add rods, discs, slabs and swept surfaces,
 * mostly at places that AudienceFigure.OnHead gives for an azimuth, an angle upwards and a
 * distance off the head. Ring, Band and Dome are shapes that several of them share.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>What the audience wears on its heads and holds in its hands. The curl comes out of every hat.</summary>
internal static class AudienceThings
{
    /// <summary>As the table of avatars' things calls them.</summary>
    public static readonly IReadOnlyList<(string Asset, Action<Figure, Hold> Build)> All =
    [
        ("avatar_accessory01", GullCap), ("avatar_accessory02", MothWings), ("avatar_accessory03", FernCrown), ("avatar_accessory04", Glasses), ("avatar_accessory05", Stars),
        ("avatar_accessory06", Headphones), ("avatar_accessory07", Wreath), ("avatar_accessory08", Woollen), ("avatar_accessory09", Cat), ("avatar_accessory10", Bow),
    ];

    /// <summary>A thing by itself, seen from the joint of the head.</summary>
    public static Figure Build(string name, Action<Figure, Hold> build) => Build(name, build, static figure => figure.Skeleton.Add("Head", null, AudienceFigure.Neck));

    /// <summary>The same for crowds, whose things follow the poses of their bodies.</summary>
    public static Figure BuildForCrowd(string name, Action<Figure, Hold> build, float detail) => Build(name, build, AudienceFigure.AddBones, detail);

    /// <summary>
    /// The order matters: addBones has to bring a bone called "Head" before the hold looks it up,
    /// and Tidy comes once all shapes are in. The figure belongs to the caller, who disposes it.
    /// </summary>
    private static Figure Build(string name, Action<Figure, Hold> build, Action<Figure> addBones, float detail = 1)
    {
        var figure = new Figure(name, 128, detail);
        addBones(figure);
        build(figure, new Hold(figure.Skeleton["Head"]));
        figure.Tidy();
        return figure;
    }

    private static void Glasses(Figure figure, Hold head)
    {
        Patch rim = figure.Atlas.Flat(Tint.Of("#3b2f63"));
        // The difference between two places at the same angles, 4 and 1 off the head, gives the
        // way straight out of it; other things find their directions likewise.
        foreach (int side in (int[])[1, -1]) Ring(figure, AudienceFigure.OnHead(side * 0.4f, 0.0f, 1.2f), AudienceFigure.OnHead(side * 0.4f, 0, 4) - AudienceFigure.OnHead(side * 0.4f, 0, 1), 8.2f, 0.95f, rim, head);
        figure.AddRod(AudienceFigure.OnHead(-0.07f, 0.03f, 1.6f), AudienceFigure.OnHead(0.07f, 0.03f, 1.6f), 0.9f, rim, head, 5);
    }

    private static void Stars(Figure figure, Hold head)
    {
        Patch rose = figure.Atlas.Flat(Tint.Of("#ff5f98")), dark = figure.Atlas.Flat(Tint.Of("#5a2a6a"));
        foreach (int side in (int[])[1, -1])
        {
            Vector3 at = AudienceFigure.OnHead(side * 0.41f, 0.02f, 1.6f), way = AudienceFigure.OnHead(side * 0.34f, 0, 4) - AudienceFigure.OnHead(side * 0.34f, 0, 1);
            Star(at, way, 11.5f, 1.6f, rose);
            // Smaller and 0.7 further out, so the rose star stays visible as a rim around the dark
            // one.
            Star(at + Vector3.Normalize(way) * 0.7f, way, 8, 1.2f, dark);
        }

        figure.AddRod(AudienceFigure.OnHead(-0.1f, 0.05f, 1.6f), AudienceFigure.OnHead(0.1f, 0.05f, 1.6f), 0.9f, rose, head, 5);

        void Star(Vector3 at, Vector3 way, float size, float thick, Patch patch)
        {
            way = Vector3.Normalize(way);
            // Two directions across the way, square to each other: for a way along z they are x
            // and y. A way straight up or down would give a cross product of zero and no
            // direction.
            Vector3 right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, way)), up = Vector3.Cross(way, right);
            figure.AddSlab(at, right * size, up * size, thick, patch, head, static angle =>
            {
                // Runs from 1 at a tip to 0 at a notch, five times around. The remainder keeps the
                // sign of a negative number, hence the 1 added before the second one. At a quarter
                // turn it is 1, a tip pointing up with radius 1; 36 degrees on it is 0, a notch
                // with radius 0.5; at angle 0 it is 0.5, which gives 0.75.
                float point = MathF.Abs(((angle - MathF.PI / 2) / MathF.Tau * 5 % 1 + 1) % 1 - 0.5f) * 2;
                (float sin, float cos) = MathF.SinCos(angle);
                return new Vector2(cos, sin) * (0.5f + 0.5f * point);
            }, 20);
        }
    }

    private static void Headphones(Figure figure, Hold head)
    {
        Patch shell = figure.Atlas.Flat(Tint.Of("#19c4b2")), pads = figure.Atlas.Flat(Tint.Of("#fffaf2"));
        Band(figure, head, shell, -0.05f, 2.1f, 2.6f, 1.2f);
        foreach (int side in (int[])[1, -1])
        {
            // The side both places the disc and points it outwards, so one line serves both ears.
            // The smaller pad sits 3 further out on the shell.
            figure.AddDisc(new(side * 30, 73, -1), new(side, 0, 0), 9.4f, 6, shell, head, 16);
            figure.AddDisc(new(side * 33, 73, -1), new(side, 0, 0), 6.2f, 3, pads, head, 14);
        }
    }

    /// <summary>A white cap with a beak for a visor, and a wing at each side.</summary>
    private static void GullCap(Figure figure, Hold head)
    {
        Patch cloth = figure.Atlas.Flat(Tint.Of("#fbfbff")), visor = figure.Atlas.Flat(Tint.Of("#f9b233")), wing = figure.Atlas.Flat(Tint.Of("#bcc8de")), eye = figure.Atlas.Flat(Tint.Of("#3b2f63"));
        Dome(figure, head, cloth, 0.42f, 1.3f);
        foreach (int side in (int[])[1, -1])
        {
            // The cap lies 1.3 off the head and the eye 1.6, so the cloth does not swallow it.
            figure.AddDisc(AudienceFigure.OnHead(side * 0.42f, 0.72f, 1.6f), AudienceFigure.OnHead(side * 0.42f, 0.72f, 4) - AudienceFigure.OnHead(side * 0.42f, 0.72f), 2.2f, 1.4f, eye, head, 10);
            Vector3 foot = AudienceFigure.OnHead(side * 1.75f, 0.62f, 1.5f);
            figure.AddSlab(foot + new Vector3(side * 5, 4, -2), new Vector3(side * 8, 3, -3), new Vector3(0, 5, -1), 2, wing, head, static angle =>
            {
                (float sin, float cos) = MathF.SinCos(angle);
                // Fuller towards the outer end: the height is multiplied by 0.87 at 45 degrees,
                // but by only 0.23 at 135.
                return new Vector2(cos, sin * (0.55f + 0.45f * cos));
            }, 16);
        }

        figure.Sweep(14, 5, static (u, v) =>
        {
            // From -1 to 1 across the visor, which spans 0.95 radians to each side of the face.
            float side = u * 2 - 1, azimuth = side * 0.95f;
            // At v = 0 it follows the head; at v = 1 it reaches 15 ahead in the middle and nothing
            // at the ends, a half ellipse. The middle drops by 2.5, the ends by 1.75. Max keeps a
            // rounding error from putting a negative number under the root.
            return AudienceFigure.OnHead(azimuth, 0.43f, 1.4f) + new Vector3(0, -v * 2.5f * (1 - side * side * 0.3f), v * 15 * MathF.Sqrt(MathF.Max(0, 1 - side * side)));
        }, visor, (_, _, _) => head, isRound: false, inner: new(0, 60, 10));
    }

    /// <summary>It sits behind the ears, and its wings stand off like a coat's collar.</summary>
    private static void MothWings(Figure figure, Hold head)
    {
        Patch upper = figure.Atlas.Flat(Tint.Of("#c8b4f4")), lower = figure.Atlas.Flat(Tint.Of("#a08ae6")), gold = figure.Atlas.Flat(Tint.Of("#f9c440")), dark = figure.Atlas.Flat(Tint.Of("#4a4f86"));
        foreach (int side in (int[])[1, -1])
        {
            AddWing(new(side * 24, 60, -25), new(side * 18, 4, -7), new(0, 15, -2), upper);
            AddWing(new(side * 19, 40, -23), new(side * 13, -5, -4), new(side * 3, 10, -2), lower);
            // Both faces of the wing get a spot. The dark disc lies 0.7 further out than the gold
            // one on either face, so it stays on top.
            foreach (int face in (int[])[1, -1])
            {
                figure.AddDisc(new(side * 29, 63, -27 + face * 1.4f), new(side * 0.35f, 0, face), 5.2f, 1.4f, gold, head, 14);
                figure.AddDisc(new(side * 29, 63, -27 + face * 2.1f), new(side * 0.35f, 0, face), 2.3f, 1.4f, dark, head, 10);
            }

            Vector3 root = AudienceFigure.OnHead(side * 0.5f, 1.05f, 0.5f);
            figure.AddRod(root, root + new Vector3(side * 6, 13, 3), 0.8f, dark, head, 5);
            figure.AddDisc(root + new Vector3(side * 6, 13, 3), Vector3.UnitZ, 2.2f, 4, gold, head, 8);
        }

        void AddWing(Vector3 at, Vector3 right, Vector3 up, Patch patch) => figure.AddSlab(at, right, up, 2, patch, head, static angle =>
        {
            (float sin, float cos) = MathF.SinCos(angle);
            // An oval set aslant: the radius is 1 at 0.6 radians and at the opposite point, and
            // falls to 0.64 halfway between.
            return new Vector2(cos, sin) * (0.82f + 0.18f * MathF.Cos(angle * 2 - 1.2f));
        }, 20);
    }

    private static void FernCrown(Figure figure, Hold head)
    {
        Patch[] leaves = [figure.Atlas.Flat(Tint.Of("#58c08a")), figure.Atlas.Flat(Tint.Of("#3a9a6a"))];
        // An even count, so the two greens still alternate where the last leaf meets the first.
        for (int i = 0; i < 16; i++)
        {
            float azimuth = i / 16f * MathF.Tau;
            Vector3 at = AudienceFigure.OnHead(azimuth, 0.55f, 1.6f), way = Vector3.Normalize(AudienceFigure.OnHead(azimuth, 0.55f, 4) - at), along = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, way));
            // Mostly upwards, leaning along the crown and a little away from the head, so that the
            // leaves overlap in one direction.
            Vector3 tip = Vector3.Normalize(along * 0.7f + Vector3.UnitY * 0.9f + way * 0.25f);
            // The leaf reaches 8.5 to either side of a centre 5 along its tip, so it runs from 3.5
            // behind its place on the head to 13.5 ahead of it.
            figure.AddSlab(at + tip * 5, Vector3.Normalize(Vector3.Cross(tip, way)) * 3.1f, tip * 8.5f, 1.4f, leaves[i % 2], head, static angle =>
            {
                (float sin, float cos) = MathF.SinCos(angle);
                // Narrows faster than an ellipse towards both ends.
                return new Vector2(cos * (1 - 0.45f * MathF.Abs(sin)), sin);
            }, 12);
        }

        Patch berry = figure.Atlas.Flat(Tint.Of("#ff6ba0"));
        // Three at the front, 3 off the head where the leaves start from 1.6.
        foreach (float azimuth in (float[])[-0.35f, 0, 0.35f]) figure.AddDisc(AudienceFigure.OnHead(azimuth, 0.5f, 3), Vector3.UnitZ, 2.6f, 4, berry, head, 10);
    }

    private static void Wreath(Figure figure, Hold head)
    {
        Patch leaf = figure.Atlas.Flat(Tint.Of("#3fae7a"));
        Patch[] petals = [figure.Atlas.Flat(Tint.Of("#ff7aa8")), figure.Atlas.Flat(Tint.Of("#fffaf2")), figure.Atlas.Flat(Tint.Of("#ffc23a"))];
        for (int i = 0; i < 12; i++)
        {
            float azimuth = i / 12f * MathF.Tau;
            Vector3 at = AudienceFigure.OnHead(azimuth, 0.62f, 1.2f), way = Vector3.Normalize(AudienceFigure.OnHead(azimuth, 0.62f, 4) - at);
            // Flowers at even places and leaves at odd ones, so that twelve places close the
            // circle without two of a kind side by side.
            if (i % 2 == 0) figure.AddDisc(at + way, way, 6.4f, 3, petals[i / 2 % 3], head, 20, petals: 0.16f);
            else figure.AddDisc(at, way, 4.6f, 2.6f, leaf, head, 8);
            // The heart takes the colour two further on among three, so it never matches its
            // petals: the first flower is rose with a gold heart.
            if (i % 2 == 0) figure.AddDisc(at + way * 2.2f, way, 2, 1.6f, petals[(i / 2 + 2) % 3], head, 8);
        }
    }

    private static void Woollen(Figure figure, Hold head)
    {
        Patch wool = figure.Atlas.Flat(Tint.Of("#ff7d5c")), rim = figure.Atlas.Flat(Tint.Of("#fffaf2"));
        Dome(figure, head, wool, 0.36f, 2.2f);
        figure.Sweep(28, 6, static (u, v) =>
        {
            float azimuth = u * MathF.Tau, turn = v * MathF.Tau;
            // A roll around the head: v goes round its section, between 0.7 and 4.5 off the head
            // and 0.11 radians up and down. Dome's lower edge at 0.36 ends inside that range, so
            // the roll covers it.
            Vector3 at = AudienceFigure.OnHead(azimuth, 0.38f + 0.11f * MathF.Sin(turn), 2.6f + 1.9f * MathF.Cos(turn));
            return at;
        }, rim, (_, _, _) => head, inner: null, bend: static (u, v, at, _) => Vector3.Normalize((at - new Vector3(0, 82, 0)) * new Vector3(1, 1.4f, 1)));
    }

    private static void Cat(Figure figure, Hold head)
    {
        Patch dark = figure.Atlas.Flat(Tint.Of("#4a3f7a")), rose = figure.Atlas.Flat(Tint.Of("#ff8ab4"));
        Band(figure, head, dark, -0.02f, 1.4f, 1.8f, 0.9f);
        foreach (int side in (int[])[1, -1])
        {
            Ear(1, 0, dark);
            // The inner ear: smaller and 1.1 ahead of the dark one. Its foot is 0.57 higher and
            // its tip about 6 lower, so dark shows all round.
            Ear(0.62f, 1.1f, rose);

            void Ear(float size, float ahead, Patch patch) => figure.Sweep(10, 5, (u, v) =>
            {
                (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
                Vector3 foot = new(side * 15.5f, 93 + (1 - size) * 1.5f, -1 + ahead), tip = foot + new Vector3(side * 5.5f, 17, 0) * size;
                float r = 8.4f * size * Ease.Power(1 - v, 0.8f);
                // v climbs from foot to tip while u goes round; the depth is only 0.42 of the
                // width, which makes the ear flat.
                return Vector3.Lerp(foot, tip, v) + new Vector3(cos * r, 0, sin * r * 0.42f);
            }, patch, (_, _, _) => head, line: ahead > 0 ? 0 : 1);
        }
    }

    private static void Bow(Figure figure, Hold head)
    {
        Patch silk = figure.Atlas.Flat(Tint.Of("#ffc23a")), knot = figure.Atlas.Flat(Tint.Of("#f29a1e"));
        Vector3 middle = AudienceFigure.OnHead(1.0f, 0.95f, 2.5f);
        foreach (int side in (int[])[1, -1])
        {
            figure.Sweep(12, 6, (u, v) =>
            {
                (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
                // The loop is widest near v = 0.79. From 0.86 on, end falls evenly from 1 to 0,
                // being 0.5 at 0.93, and draws the loop shut at its outer edge.
                float wide = 1.6f + 8 * MathF.Sin(MathF.Min(1, v * 1.02f) * MathF.PI * 0.62f), end = v > 0.86f ? (1 - v) / 0.14f : 1;
                // The height also changes with the side, so one loop hangs 5 lower at its end and
                // the other rises by 5: the bow sits aslant.
                return middle + new Vector3(side * v * 15, side * v * -5 + cos * wide * end, sin * 3.2f * end);
            }, silk, (_, _, _) => head);
        }

        // Its radius of 4 hides the inner ends of both loops, which are 1.6 there.
        figure.AddDisc(middle + new Vector3(0, 0, 1), Vector3.UnitZ, 4, 6, knot, head, 10);
    }

    private static void Ring(Figure figure, Vector3 at, Vector3 way, float radius, float thick, Patch patch, Hold head)
    {
        // Has to come before the functions below, which use this variable for the tube's thickness
        // and count on a length of 1.
        way = Vector3.Normalize(way);
        Vector3 right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, way)), up = Vector3.Cross(way, right);
        figure.Sweep(20, 5, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            (float s, float c) = MathF.SinCos(v * MathF.Tau);
            // u goes round the ring and v round its tube: a radius of 8.2 with a thickness of 0.95
            // reaches from 7.25 to 9.15.
            return at + (right * cos + up * sin) * (radius + c * thick) + way * (s * thick);
        }, patch, (_, _, _) => head, line: 0.4f, bend: (u, v, place, _) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            // From the middle line of the tube to the place itself, so it points out of the tube
            // on every side.
            return place - (at + (right * cos + up * sin) * radius);
        });
    }

    private static void Band(Figure figure, Hold head, Patch patch, float z, float loose, float wide, float thick) => figure.Sweep(22, 6, (u, v) =>
    {
        (float sin, float cos) = MathF.SinCos(v * MathF.Tau);
        // The section is an ellipse: thick measures away from the head and wide measures from
        // front to back.
        return Middle(u, loose + cos * thick) + new Vector3(0, 0, sin * wide);
    }, patch, (_, _, _) => head, isRound: false, inner: new(0, 74, 0), bend: (u, v, place, _) =>
    {
        (float sin, float cos) = MathF.SinCos(v * MathF.Tau);
        // Two distances at the same u give the way off the head, which is then turned round the
        // section together with v.
        return Vector3.Normalize(Middle(u, 10) - Middle(u, 0)) * cos + Vector3.UnitZ * sin;
    });

    private static Vector3 Middle(float u, float loose)
    {
        // From ear to ear over the top, with u = 0.5 at the crown. 1.62 is slightly more than a
        // quarter turn, so the ends come out about 0.05 radians below level.
        float angle = (u * 2 - 1) * 1.62f;
        // The azimuth only picks the side and the rest of the angle is height: u = 0.25 gives
        // -0.81, which is the negative side at 0.76 radians up.
        return AudienceFigure.OnHead(angle < 0 ? -MathF.PI / 2 : MathF.PI / 2, MathF.PI / 2 - MathF.Abs(angle), loose);
    }

    /// <summary>
    /// Starts at the crown with v = 0 and comes down to the angle from at v = 1, so a smaller from
    /// makes a deeper hat.
    /// </summary>
    private static void Dome(Figure figure, Hold head, Patch patch, float from, float loose) => figure.Sweep(
        24, 8, (u, v) => AudienceFigure.OnHead(u * MathF.Tau, float.Lerp(MathF.PI / 2, from, v), loose), patch, (_, _, _) => head, inner: new(0, 74, 0));
}
