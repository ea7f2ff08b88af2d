/*
 * Turns the hat line of an outfit into meshes that follow the head bone. BuildHat picks one
 * builder by the words on the line, then adds a badge if one is named. Most builders stack lathe
 * profiles through Turn, while peaks, the rain brim, the night cap, balls and feathers sweep
 * surfaces of their own. Sizes are hundredths of a head until Place or Turn scales them, and a
 * profile's heights count from the foot point given beside it. Parts of one hat overlap on
 * purpose, so a changed radius or height has to be checked against its neighbours.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>Hats, by the words of their pages. Hair lies flat under them.</summary>
internal sealed partial class Headwear
{
    /// <summary>
    /// The words are tried in order and the first match wins, so a line with both "top" and "cap"
    /// gives a top hat, and a line with none of them gives the sailor cap. A new kind needs a
    /// branch here and, unless a badge at (0, 40, 40) suits it, one in BuildBadge.
    /// </summary>
    private void BuildHat(PageLine hat)
    {
        Tint band = hat.Colour("band") ?? hat.Main.Shade;
        Patch cloth = figure.Atlas.Flat(hat.Main), around = figure.Atlas.Flat(band);
        switch (hat)
        {
            case var _ when hat.Has("top"): BuildTopHat(hat.Main, band); break;
            case var _ when hat.Has("cap"): BuildPeakedCap(hat, cloth, around); break;
            case var _ when hat.Has("beret"): BuildBeret(hat, cloth); break;
            case var _ when hat.Has("knit"): BuildKnitCap(hat); break;
            case var _ when hat.Has("straw"): BuildStrawHat(cloth, around); break;
            case var _ when hat.Has("rain"): BuildRainHat(hat.Main); break;
            case var _ when hat.Has("pill"): BuildKepi(hat, cloth, around); break;
            case var _ when hat.Has("night"): BuildNightCap(hat); break;
            default: BuildSailorCap(cloth, around); break;
        }

        if (hat.Word("badge") is { } badge) BuildBadge(badge, hat);
    }

    private void BuildTopHat(Tint main, Tint band)
    {
        var at = new Vector3(0, 33, -4);
        // The band is painted from 0.02 to 0.32 down the patch. The row function below divides v
        // by 0.72, so that stretch covers v up to 0.23. Of seven profile steps this is 1.6, which
        // ends the band about 11 above the foot. From v 0.7 on the row stays at 0.97, in the plain
        // colour.
        Patch cloth = figure.Atlas.Add(96, 64, 1, 1, pencil =>
        {
            pencil.Canvas.Clear(main);
            pencil.Fill(Shape.Box(0, 0.02f, 1, 0.3f), band);
        });
        Turn([(38, -1), (37.5f, 6), (37, 14), (37, 28), (38.5f, 42), (40, 50), (39, 52), (0.1f, 52.5f)], at, 0.06f, 0.05f, cloth, static v => MathF.Min(v / 0.72f, 0.97f));
        // The brim's profile runs out to 58 on the upper side and back to 36 on the lower one,
        // which gives it thickness and a face seen from below. It begins inside the crown, whose
        // radius is about 38 there, so no gap shows.
        Turn([(36, 1), (48, 2.6f), (56, 3), (58, 1.4f), (56, -0.6f), (48, -1.6f), (36, -2)], at, 0.06f, 0.05f, figure.Atlas.Flat(main));
    }

    /// <summary>A firm band and a soft crown that is wider.</summary>
    private void BuildSailorCap(Patch cloth, Patch band)
    {
        var at = new Vector3(0, 29, -4);
        Turn([(40, -2), (41.8f, -1), (42.3f, 5), (42.2f, 11), (40, 12)], at, 0.05f, 0.14f, band);
        // The crown starts at radius 41 and height 10, inside the band, which is 42.2 wide at 11.
        // That hides the seam between the two.
        Turn([(41, 10), (47, 12), (50.5f, 17), (50, 22), (45, 27), (32, 31), (16, 32.5f), (0.1f, 33)], at, 0.05f, 0.14f, cloth, isSoft: true);
    }

    private void BuildPeakedCap(PageLine hat, Patch cloth, Patch band)
    {
        var at = new Vector3(0, 26, -4);
        Turn([(40.5f, -2), (42.4f, -1), (42.8f, 5), (42.4f, 9), (40, 10)], at, 0.03f, 0.1f, band);
        Turn([(41, 8), (49, 12), (53, 18), (50, 25), (40, 31), (22, 35), (0.1f, 36)], at, 0.03f, 0.1f, cloth, isSoft: true);
        // Two steps of shade set the peak off from the band, which by default takes one. The
        // radius of 41.5 less the 2 that BuildPeak takes off roots the peak inside the band.
        BuildPeak(at, hat.Colour("peak") ?? hat.Main.Shade.Shade, 41.5f, 17);
    }

    /// <summary>A small drum that sits high, with a short peak.</summary>
    private void BuildKepi(PageLine hat, Patch cloth, Patch band)
    {
        var at = new Vector3(0, 31, -3);
        Turn([(38, -1), (39.5f, 0), (39, 6), (37, 7)], at, 0.05f, 0.08f, band);
        Turn([(38, 5), (37.5f, 14), (36.5f, 26), (36, 29), (30, 30.5f), (0.1f, 31)], at, 0.05f, 0.08f, cloth);
        BuildPeak(at, hat.Colour("peak") ?? hat.Main.Shade.Shade, 38.5f, 12);
    }

    /// <summary>It stands out over the brow and slopes down a little.</summary>
    private void BuildPeak(Vector3 foot, Tint main, float radius, float deep) => figure.Sweep(16, 6, (u, v) =>
    {
        // The peak spans 1.15 radians to each side of the front. The edge factor is 1 in the
        // middle and falls to 0 at both ends, so the peak narrows into the band.
        float azimuth = (u - 0.5f) * 2.3f, edge = Ease.Power(MathF.Cos((u - 0.5f) * MathF.PI), 0.55f);
        // Out along the upper side, back along the lower one.
        float way = MathF.Sin(v * MathF.PI), reach = radius - 2 + deep * way * edge;
        (float sin, float cos) = MathF.SinCos(azimuth);
        // With v at 0.5 in the middle of a peaked cap, reach is 41.5 - 2 + 17 = 56.5 and the
        // height 26 + 1 - 7 = 20. The last term of the height keeps the upper and lower sides 1.6
        // apart at the root and lets them meet at the rim.
        return Place(sin * reach * (1 - 0.1f * way), foot.Y + 1 - 7 * way * way * edge + (0.5f - v) * 1.6f, foot.Z + cos * reach * 1.04f);
    }, figure.Atlas.Flat(main), (_, _, _) => hold, isRound: false, inner: Place(0, foot.Y - 2, 48), line: 0.8f);

    private void BuildBeret(PageLine hat, Patch cloth)
    {
        float aside = hat.Has("left") ? -0.24f : 0.24f;
        var at = new Vector3(0, 31, -5);
        Turn([(38, -2), (40.5f, -1), (41, 1), (50, 5), (56, 11), (55, 17), (44, 22), (22, 25), (0.1f, 26)], at, aside, 0.16f, cloth, isSoft: true);
        // The stalk must start where the leaning crown ends. A point 26 above the foot, tipped
        // 0.16 back and 0.24 aside, comes to about (6.1, 55.9, -9.1). Change the lean or the
        // profile and these numbers have to follow.
        figure.AddRod(Place(aside * 26, 56, -9), Place(aside * 30, 62, -10), 0.5f, cloth, hold);
    }

    private void BuildKnitCap(PageLine hat)
    {
        Tint light = hat.Colour("band") ?? hat.Main.Light;
        var at = new Vector3(0, 24, -4);
        Turn([(41, 6), (43.6f, 14), (42, 24), (35, 34), (22, 41), (0.1f, 44)], at, 0, 0.12f, Ribbed(hat.Main), isSoft: true);
        Turn([(41, -3), (45, -2), (46.5f, 3), (45.6f, 9), (42, 10)], at, 0, 0.12f, Ribbed(light));
        // The crown's tip leans to about height 68 and depth -9. A ball of radius 11 centred at 73
        // sinks into it and so looks sewn on.
        BuildBall(new Vector3(0, 73, -10), 11, light);
    }

    private void BuildStrawHat(Patch cloth, Patch band)
    {
        var at = new Vector3(0, 31, -5);
        Turn([(38.5f, 5), (38, 14), (35, 24), (26, 30), (0.1f, 32)], at, 0, 0.1f, cloth);
        Turn([(38, 0), (40, 0.5f), (39.6f, 8), (37.6f, 9)], at, 0, 0.1f, band);
        Turn([(36, 1), (52, 1.6f), (68, -0.6f), (72, -2.4f), (68, -3), (52, -1.6f), (36, -2)], at, 0, 0.1f, cloth);
    }

    /// <summary>The brim is long behind, so that rain runs down the coat.</summary>
    private void BuildRainHat(Tint main)
    {
        // Six units wide, one for each part. Seven strokes are drawn because the first and the
        // last are each half outside the patch and together make the seam where it closes.
        Patch cloth = figure.Atlas.Add(96, 48, 6, 1, pencil =>
        {
            pencil.Canvas.Clear(main);
            // The seams of its six parts.
            for (int i = 0; i < 7; i++) pencil.Fill(Shape.Box(i - 0.03f, 0, 0.06f, 1), main.Shade);
        });
        var at = new Vector3(0, 27, -4);
        Turn([(42, -1), (43, 6), (41.5f, 16), (35, 27), (21, 34), (0.1f, 36.5f)], at, 0, 0.06f, cloth, isSoft: true);
        figure.Sweep(36, 6, (u, v) =>
        {
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau + MathF.PI);
            // The value behind is 0 over the front and 1 straight back, so the brim reaches 41 +
            // 13 = 54 ahead and 41 + 30 = 71 behind, while its drop grows from 5 to 20.
            float behind = Ease.Smooth(0.5f, -1, cos), way = MathF.Sin(v * MathF.PI), reach = 41 + (13 + 17 * behind) * way;
            // The bend given below leaves normals alone on the upper half and points them straight
            // down on the lower one, so the underside is lit as one flat face.
            return Place(sin * reach, at.Y + 1 - (5 + 15 * behind) * way * way + (0.5f - v) * 1.8f, at.Z + cos * reach * 1.04f);
        }, figure.Atlas.Flat(main), (_, _, _) => hold, inner: Place(0, at.Y - 8, 0), line: 0.9f, bend: static (_, v, _, normal) => v < 0.5f ? normal : -Vector3.UnitY);
    }

    /// <summary>Its tail falls to one side, with a ball at its end.</summary>
    private void BuildNightCap(PageLine hat)
    {
        Tint stripe = hat.Colour("with") ?? hat.Main.Light;
        int side = hat.Has("left") ? -1 : 1;
        var at = new Vector3(0, 25, -4);
        Patch cloth = figure.Atlas.Add(16, 96, 1, 12, pencil =>
        {
            pencil.Canvas.Clear(hat.Main);
            // Odd rows take the stripe, so the opening is plain and the twelfth row, at the tail's
            // tip, has the ball's colour.
            for (int i = 1; i < 12; i += 2) pencil.Fill(Shape.Box(0, i, 1, 1), stripe);
        });
        Vector3[] middle = [new(0, at.Y + 4, -4), new(0, 52, -6), new(side * 16, 72, -10), new(side * 42, 72, -14), new(side * 58, 50, -16), new(side * 62, 22, -16)];
        figure.Sweep(18, 20, (u, v) =>
        {
            // The direction comes from two samples around v, and Along clamps both, so at either
            // end they still differ and can be normalized. Crossing with the Z axis needs a spine
            // that never runs straight along Z, which the points above keep to.
            Vector3 spine = Along(v), way = Vector3.Normalize(Along(v + 0.01f) - Along(v - 0.01f)), across = Vector3.Normalize(Vector3.Cross(way, Vector3.UnitZ)), ahead = Vector3.Cross(across, way);
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            // The radius goes from 43 at the opening to 2.5 at the tip, by way of about 29
            // halfway. The second term keeps the tail from ending in a point.
            float r = 43 * Ease.Power(1 - v, 0.62f) + 2.5f * v;
            Vector3 place = spine + (across * cos + ahead * sin) * r;
            return Place(place.X, place.Y, place.Z);
        }, cloth, (_, _, _) => hold);
        Turn([(41, -3), (45, -2), (46, 3), (45, 8), (42, 9)], at, 0, 0.1f, figure.Atlas.Flat(stripe));
        // The spine ends at height 22. A ball of radius 9 centred at 14 reaches up to 23 and
        // covers the open end.
        BuildBall(middle[^1] with { Y = 14 }, 9, stripe);

        Vector3 Along(float v)
        {
            float place = Math.Clamp(v, 0, 1) * (middle.Length - 1);
            int i = Math.Clamp((int)place, 0, middle.Length - 2);
            // Mixes an eased step with a plain one, so the spine passes through every point but
            // slows near each, which softens the corners. For v = 0.5 the place is 2.5, halfway
            // between the third and fourth points.
            return Vector3.Lerp(middle[i], middle[i + 1], Ease.Smooth(0, 1, place - i) * 0.35f + (place - i) * 0.65f);
        }
    }

    private Patch Ribbed(Tint main) => figure.Atlas.Add(96, 12, 32, 1, pencil =>
    {
        pencil.Canvas.Clear(main);
        for (int i = 0; i < 32; i++) pencil.Fill(Shape.Box(i, 0, 0.35f, 1), main.Shade);
    });

    /// <summary>Of wool.</summary>
    private void BuildBall(Vector3 at, float radius, Tint main) => figure.Sweep(14, 8, (u, v) =>
    {
        Vector3 way = Ease.Polar(u * MathF.Tau, (0.5f - v) * MathF.PI);
        // Lumps of up to 7 percent make it look like wool: a radius of 11 varies between about
        // 10.2 and 11.8. The seven waves around must stay a whole number, or the surface would not
        // meet itself at u = 1.
        float r = radius * (1 + 0.07f * MathF.Cos(u * MathF.Tau * 7) * MathF.Cos(v * 14));
        return Place(at.X + way.X * r, at.Y + way.Y * r, at.Z + way.Z * r);
    }, figure.Atlas.Flat(main), (_, _, _) => hold);

    /// <summary>Aside on tall and wide hats, above the brow on caps.</summary>
    private void BuildBadge(string badge, PageLine hat)
    {
        (Vector3 at, Vector3 way) = hat switch
        {
            _ when hat.Has("top") => (new Vector3(-21, 44.5f, 31.5f), new Vector3(-0.5f, 0, 0.9f)),
            _ when hat.Has("straw") => (new Vector3(-24, 36, 28), new Vector3(-0.6f, 0.1f, 0.8f)),
            _ when hat.Has("beret") => (new Vector3(hat.Has("left") ? 20 : -20, 38, 36), new Vector3(0, 0.3f, 1)),
            _ when hat.Has("pill") => (new Vector3(0, 48, 37), Vector3.UnitZ),
            _ when hat.Has("cap") => (new Vector3(0, 41, 48), new Vector3(0, 0.25f, 1)),
            _ => (new Vector3(0, 40, 40), Vector3.UnitZ),
        };
        Tint metal = hat.Colour("metal") ?? Tint.Of("#ffcf5a");
        Patch shine = figure.Atlas.Flat(metal);
        if (badge == "feather")
        {
            figure.Sweep(8, 8, (u, v) =>
            {
                (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
                // A feather is 1.7 wide at its quill, widest a little before the middle, and
                // closes to nothing at the tip.
                float wide = 5.5f * Ease.Power(MathF.Sin(MathF.PI * (0.06f + 0.94f * v)), 0.7f);
                return Place(at.X - 4 - 16 * v * v + cos * wide * 0.5f, at.Y - 4 + 38 * v, at.Z - 4 - 14 * v + sin * 0.8f + cos * wide * 0.6f);
            }, shine, (_, _, _) => hold, line: 0.7f);
            return;
        }

        // Stars and flowers get a petalled disc in metal, and any other word a round white one.
        // The second disc lies 2 hundredths further ahead: a yellow centre for a flower, a
        // petalled metal mark for the rest. A star stays a single disc.
        figure.AddDisc(Place(at.X, at.Y, at.Z), way, 2.1f, 0.9f, badge is "star" or "flower" ? shine : figure.Atlas.Flat(Tint.White), hold, 15, petals: badge is "star" or "flower" ? 0.22f : 0);
        Vector3 front = Vector3.Normalize(way) * 4;
        if (badge != "star")
            figure.AddDisc(Place(at.X + front.X * 0.5f, at.Y + front.Y * 0.5f, at.Z + front.Z * 0.5f), way, 1.1f, 0.9f, badge == "flower" ? figure.Atlas.Flat(Tint.Of("#ffd45a")) : shine, hold, 10, petals: badge == "flower" ? 0 : 0.2f);
    }

    /// <summary>A lathe around an axis that leans aside and back.</summary>
    /// <param name="row">How far down the patch a part of the profile lies.</param>
    /// <param name="isSoft">The profile is a curve without corners.</param>
    private void Turn((float Radius, float High)[] profile, Vector3 at, float aside, float back, Patch patch, Func<float, float>? row = null, bool isSoft = false)
    {
        // The backward lean is applied first, then the one aside. Positive values move the top
        // towards +X and -Z, and the foot stays in place because it is added after the turn.
        Quaternion lean = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -aside) * Quaternion.CreateFromAxisAngle(Vector3.UnitX, -back);
        Vector3 root = Place(at.X, at.Y, at.Z);
        Table curve = new([.. profile.Select(static (it, i) => new float[] { i, it.Radius, it.High })]);
        // Hard profiles get one row a step, so that corners fall on rows. Soft ones get two: the
        // eight points of the sailor crown make 14 rows.
        figure.Sweep(36, (profile.Length - 1) * (isSoft ? 2 : 1), (u, v) =>
        {
            float place = Math.Clamp(v, 0, 1) * (profile.Length - 1);
            // Stops one short of the last point, so v = 1 reads the last step at its full length
            // instead of an index past the end. A profile therefore needs two points or more.
            int i = Math.Min((int)place, profile.Length - 2);
            float r = float.Lerp(profile[i].Radius, profile[i + 1].Radius, place - i), y = float.Lerp(profile[i].High, profile[i + 1].High, place - i);
            if (isSoft) (r, y) = (curve.At(place)[0], curve.At(place)[1]);
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau + MathF.PI);
            // Heads are deeper than wide, hence 1.04 on Z. The half turn added to u puts the
            // patch's seam at the back.
            return root + Vector3.Transform(new Vector3(sin * r, y, cos * r * 1.04f) * Body.Unit, lean);
        }, patch, (_, _, _) => hold, texel: (u, v) => new Vector2(u, row?.Invoke(v) ?? v));
    }
}
