/*
 * Builds the lower body: bare or covered legs, socks, shorts under a skirt, trousers and the
 * pelvis that joins them. BuildLegs picks the material for the legs, then the skirt or else the
 * trousers, and adds socks and shoes last. Nearly all of it goes through LegTubes, which sweeps
 * one tube for each leg around body.Leg with a given radius; BuildPelvis closes the gap between
 * them. Both pass their normals through SoftHip and their shadow through Under, so legs and hips
 * shade as one body. jacketEnd and skirtEnd must be set before, since the shadows and the shorts
 * read them.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

internal sealed partial class Wardrobe
{
    private void BuildLegs()
    {
        PageLine? tights = outfit.Find("tights");
        Patch legs = tights is null ? skin : figure.Atlas.Flat(tights.Main);
        Stuff stuff = tights is null ? Stuff.Skin : Stuff.Cloth;
        // The skirt is asked for first, so an outfit that names both gets no trousers.
        if (outfit.Find("skirt") is { } skirt)
        {
            BuildLegs(body.Hip + 2, legs, 15, stuff, hasCap: true);
            BuildShorts(tights, skirt);
            BuildSkirt(skirt);
        }
        else if (outfit.Find("trousers") is { } trousers)
        {
            BuildTrousers(trousers, legs, stuff);
        }

        if (outfit.Find("socks") is { } socks) LegTubes(SocksEnd(socks), body.Ankle - 3, y => body.LegRadius(y) + 0.4f, figure.Atlas.Flat(socks.Main), 12);
        if (outfit.Find("shoes") is { } shoes) BuildShoes(shoes);
    }

    private float SocksEnd(PageLine socks) => socks.Has("high") ? body.Knee + 5 : body.Knee * 0.6f;

    /// <summary>What socks cover is left out: a knee that bends would show through.</summary>
    private void BuildLegs(float top, Patch legs, int rows, Stuff stuff, bool hasCap)
    {
        // The count is taken before the tubes are added, so that Hide reaches the new corners and
        // not those of earlier parts. Skin is hidden from one unit below the sock's edge, which
        // leaves an overlap without a gap.
        int first = figure.Corners.Count;
        LegTubes(top, body.Ankle - 3, body.LegRadius, legs, rows, stuff, hasCap);
        if (outfit.Find("socks") is { } socks) figure.Hide(first, at => at.Y < SocksEnd(socks) - 1);
    }

    /// <summary>
    /// Everybody dances: under a skirt there are always shorts or tights, whatever the page of traits says. They are dark, but under a skirt beyond the
    /// knees, which a leg may touch, they are as long as that and look like its folds.
    /// </summary>
    private void BuildShorts(PageLine? tights, PageLine skirt)
    {
        bool isLong = skirtEnd < body.Knee;
        Patch cloth = figure.Atlas.Flat(tights?.Main ?? (isLong ? skirt.Main.Shade : Tint.Of("#3a3a56")));
        // Tights already cover the legs, so only the pelvis is added then. Long shorts stop 6
        // units above the skirt's hem and get twice the rows, as they bend with the knee.
        if (tights is null) LegTubes(body.Hip + 3, isLong ? skirtEnd + 6 : body.Knee + 7, y => body.LegRadius(y) + 0.8f, cloth, isLong ? 14 : 7, hasCap: true);
        BuildPelvis(cloth, 0.4f);
    }

    private void BuildTrousers(PageLine trousers, Patch legs, Stuff stuff)
    {
        bool areShorts = trousers.Has("shorts");
        // Shorts win over cropped. The fits below are tried in order, so "wide" shorts take the
        // wide measures, not those of plain shorts.
        float end = areShorts ? body.Knee + 11 : trousers.Has("cropped") ? body.Ankle + 10 : body.Ankle - 2.5f;
        (float knee, float hem) = trousers switch
        {
            _ when trousers.Has("wide") => (6.6f, 8),
            _ when trousers.Has("flared") => (5.1f, 7.4f),
            _ when trousers.Has("slim") => (4.9f, 3.9f),
            _ when areShorts => (8.4f, 8.4f),
            _ => (5.5f, 5.3f),
        };
        // Radius by height, from hip to hem. For shorts the knee entry moves up to Knee + 11,
        // which is also their end, and the 0.1 keeps the last two heights apart.
        var cut = new Table(
            [body.Hip + 5, body.HipWidth * 0.38f], [body.Hip + 1, body.HipWidth * 0.485f], [body.Hip - 3, body.HipWidth * 0.525f], [body.Hip - 10, body.HipWidth * 0.515f],
            [body.Knee + (areShorts ? 11 : 0), knee], [end - 0.1f, hem]);
        Patch cloth = figure.Atlas.Add(128, 192, 40, 90, pencil =>
        {
            pencil.Canvas.Clear(trousers.Main);
            // A stripe down the outer seam, and the crease.
            if (trousers.Colour("trim") is { } stripe)
            {
                // The outer seam is where the patch begins and ends, so half of the stripe is
                // painted at each edge and they meet at 0 and 40. The crease at 10, a quarter of
                // the way around, lies in front.
                pencil.Fill(Shape.Box(-1.3f, 0, 2.6f, 90), stripe);
                pencil.Fill(Shape.Box(38.7f, 0, 2.6f, 90), stripe);
                pencil.Fill(Shape.Box(0, 86.5f, 40, 4), stripe);
            }

            pencil.Brush(trousers.Main.Shade.Fade(0.7f), 0.9f, Taper.Both, new(10, 18), new(10, 60), new(10, 86));
        });
        // The leg's radius plus 0.6 is the least, so a slim cut does not let the skin through.
        LegTubes(body.Hip + 5, end, y => MathF.Max(body.LegRadius(y) + 0.6f, cut.One(y)), cloth, 15, hasCap: true);
        // Only shorts and cropped trousers end high enough to show the leg. It begins 5 units up
        // inside the cloth, so the hem hides its open top.
        if (end > body.Ankle + 5) BuildLegs(end + 5, legs, 14, stuff, hasCap: false);
        BuildPelvis(figure.Atlas.Flat(trousers.Main), 0.75f);
    }

    private void LegTubes(float top, float bottom, Func<float, float> radius, Patch patch, int rows, Stuff stuff = Stuff.Cloth, bool hasCap = false)
    {
        foreach (int side in (int[])[1, -1]) figure.Sweep(12, rows, (u, v) =>
        {
            float y = float.Lerp(top, bottom, v), r = radius(y);
            // Within 4 units of the top the radius shrinks like a dome: 0 at the top, half one
            // unit below, full from 4 on. This closes the tube.
            if (hasCap) r *= MathF.Sqrt(Math.Clamp((top - y) / 4, 0, 1));
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            // Thighs are deeper than wide.
            return body.Leg(side, y) + new Vector3(side * cos * r, 0, sin * r * (1 + 0.12f * Ease.Smooth(body.Knee, body.Hip, y)));
        }, patch, (_, _, at) => bones.OfLeg(side, at), stuff, bend: (_, _, at, normal) => SoftHip(at, normal), dark: (_, v) => Under(float.Lerp(top, bottom, v)));
    }

    /// <summary>From the hips on it slips inside the legs, and closes as a soft arch between them.</summary>
    private void BuildPelvis(Patch cloth, float loose)
    {
        figure.Sweep(22, 10, (u, v) =>
        {
            // The closing starts at about v = 0.72. The lower limit 0.0004 leaves 0.02 of the
            // width after the root, so the last ring does not shrink to a single point.
            float y = Height(v), inside = 1 - 0.24f * Ease.Smooth(body.Hip - 1, body.Hip - 11, y), close = inside * MathF.Sqrt(Math.Clamp((1 - v) * 3.6f, 0.0004f, 1));
            Vector3 at = body.Trunk(u * MathF.Tau, MathF.Max(y, body.Hip - 8), loose);
            return new Vector3(at.X * close, y, (at.Z + 0.6f) * close - 0.6f);
        }, cloth, (_, _, at) => bones.OfTrunk(at), line: 0.7f, bend: (_, _, at, normal) => SoftHip(at, normal), dark: (_, v) => Under(Height(v)));

        // The sine packs the rows towards the bottom, where the arch bends most.
        float Height(float v) => float.Lerp(body.Waist + 1, body.Hip - 11, MathF.Sin(v * MathF.PI / 2));
    }

    /// <summary>What hangs over a height throws a shadow there.</summary>
    private float Under(float y)
    {
        // The darker of the two shadows counts, not their sum, so a jacket over a skirt does not
        // darken a place twice.
        return MathF.Max(Band(jacketEnd, 4.5f), Band(skirtEnd, 9));

        // The shadow is full from 6 above the edge to 0.6 of its depth below, then fades. For a
        // skirt that is full down to 5.4 below the hem and gone at 9.
        float Band(float edge, float deep) => edge == Nowhere || y > edge + 6 ? 0 : Ease.Smooth(edge - deep, edge - deep * 0.6f, y);
    }

    /// <summary>Hips and legs share their shading, too.</summary>
    private Vector3 SoftHip(Vector3 at, Vector3 normal)
    {
        float near = 1 - Ease.Smooth(5, 11, MathF.Abs(at.Y - body.Hip + 4));
        // The blend is full within 5 units of Hip - 4 and gone at 11. Near the middle, where Field
        // changes from one leg to the other, the own normal stays.
        return near <= 0 || MathF.Abs(at.X) < 1.5f ? normal : Vector3.Lerp(normal, Ease.Slope(Field, at), near);

        float Field(Vector3 p)
        {
            float high = MathF.Max(p.Y, body.Hip - 5), under = MathF.Max(0, body.Hip - 5 - p.Y);
            float wide = body.Trunk(Quarter, high).X, ahead = body.Trunk(0, high).Z, behind = body.Trunk(MathF.PI, high).Z;
            // Roughly the distance to an ellipse through the trunk's side, front and back. Below
            // Hip - 5 the outline is frozen and the depth is added, so the trunk gives way to the
            // legs.
            float trunk = (new Vector2(p.X / wide, (p.Z - (ahead + behind) / 2) / ((ahead - behind) / 2)).Length() - 1) * wide * 0.8f + under * 0.8f;
            Vector3 middle = body.Leg(p.X > 0 ? 1 : -1, MathF.Min(p.Y, body.Hip));
            // The soft minimum of leg and trunk rounds the crease between them, and its slope is
            // the shared normal.
            return Ease.Join(new Vector2(p.X - middle.X, p.Z - middle.Z).Length() - body.HipWidth * 0.5f, trunk, 5);
        }
    }
}
