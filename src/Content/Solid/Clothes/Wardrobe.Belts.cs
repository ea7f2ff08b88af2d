/*
 * Adds the worn pieces that hang on the trunk: a belt, a slanting strap with an optional bag, and
 * a large key on the back. BuildBelts looks each one up in the outfit and skips what it does not
 * find. The builders turn body measurements into surfaces, discs, slabs and rods, take their
 * colours from the figure's atlas and tie them to bones, so body, bones and atlas must be ready
 * before the first call.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

internal sealed partial class Wardrobe
{
    private void BuildBelts()
    {
        if (outfit.Find("belt") is { } belt) BuildBelt(belt);
        if (outfit.Find("strap") is { } strap)
        {
            BuildStrap(strap);
            // The strap crosses the shoulder at positive X for "right", else at negative X. The
            // bag takes the opposite sign, so it hangs where the ring is lowest.
            if (strap.Colour("bag") is { } bag) BuildBag(bag, strap.Has("right") ? -1 : 1, strap.Colour("buckle") ?? Tint.White);
        }

        if (outfit.Find("key") is { } key) BuildKey(figure.Atlas.Flat(key.Main), key.Has("left") ? 1 : -1);
    }

    private void BuildBelt(PageLine belt)
    {
        bool isOnSkirt = outfit.Find("skirt") is not null;
        // Over a skirt the belt keeps to the waist, whatever "at" says, and stands one unit
        // further out to clear the cloth.
        float y = isOnSkirt ? body.Waist - 0.8f : body.Down(belt.Number("at", 94)) - 1, wide = isOnSkirt ? 3.1f : 2.1f;
        figure.Sweep(
            28, 4, (u, v) => body.Trunk(u * MathF.Tau, y, wide + 0.5f * MathF.Sin(v * MathF.PI)) with { Y = y + 1.7f - 3.4f * v }, figure.Atlas.Flat(belt.Main),
            (_, _, at) => bones.OfTrunk(at));
        Vector3 buckle = body.Trunk(0, y, wide + 1);
        figure.AddDisc(buckle, Vector3.UnitZ, 2, 1.2f, figure.Atlas.Flat(Tint.Of("#ffe08a")), bones.OfTrunk(buckle), 4, 0);
    }

    /// <summary>A ring that leans: over one shoulder and under the other arm.</summary>
    public void BuildStrap(PageLine strap)
    {
        int side = strap.Has("right") ? 1 : -1;
        // It lies on cloth of its own colour: lines tell it apart.
        Patch band = figure.Atlas.Add(6, 24, 1, 3.4f, pencil =>
        {
            pencil.Canvas.Clear(strap.Main.Line);
            pencil.Fill(Shape.Box(0, 0.45f, 1, 2.5f), strap.Main);
        });
        figure.Sweep(48, 3, (u, v) =>
        {
            // The way comes from points on both sides of u. Up to the shoulder out_ is level, and
            // above it points steeply up, so the band lies flat there instead of standing on its
            // edge.
            Vector3 at = Middle(u), way = Middle(u + 0.01f) - Middle(u - 0.01f), out_ = at with { Y = MathF.Max(0, (at.Y - body.Shoulder) * 6) };
            return at + Vector3.Normalize(Vector3.Cross(way, out_)) * ((v - 0.5f) * 3.4f);
        }, band, (_, _, at) => bones.OfTrunk(at), inner: new Vector3(0, body.Waist + 10, -1));

        Vector3 Middle(float u)
        {
            float azimuth = u * MathF.Tau, lean = MathF.Sin(azimuth) * side, over = MathF.Max(0, lean);
            // Both branches give Down(60) at a lean of 0, so the ring has no step where it passes
            // from the shoulder half to the lower half.
            float y = lean > 0 ? float.Lerp(body.Down(60), body.Chin - 6.4f, Ease.Power(lean, 0.85f)) : float.Lerp(body.Down(60), body.Down(100), -lean);
            // On the shoulder it lies close to the neck.
            Vector3 at = body.Trunk(azimuth, y, 3.9f - 0.7f * over);
            return new Vector3(at.X * (1 - 0.24f * over * over), at.Y + 1.9f * over, at.Z);
        }
    }

    /// <summary>At the hip, where its strap ends.</summary>
    private void BuildBag(Tint leather, int side, Tint buckle)
    {
        Patch front = figure.Atlas.Add(64, 64, 2, 2, pencil =>
        {
            pencil.Canvas.Clear(leather.Mix(leather.Shade, 0.5f));
            pencil.Part(Shape.Pieces([new(-0.1f, -0.1f), new(2.1f, -0.1f)], [new(2.1f, -0.1f), new(2, 1), new(1, 1.35f), new(0, 1), new(-0.1f, -0.1f)]), leather, 0.05f);
            pencil.Dot(new Vector2(1, 1.2f), 0.13f, buckle);
        });
        Vector3 at = body.Trunk(side * Quarter, body.Hip, 3.9f) with { Y = body.Down(112) };
        // The first edge changes sign with the side, so its cross product with the upward edge
        // points away from the body on either hip.
        figure.AddSlab(at, new Vector3(0, 0, -side * 7.4f), new Vector3(0, 5.6f, 0), 4.4f, front, new Hold(bones["hips"]), Forms.Board);
    }

    /// <summary>The great key of the town clock, carried on the back.</summary>
    private void BuildKey(Patch metal, int side)
    {
        float far = body.Trunk(MathF.PI, body.Shoulder - 4).Z - 5;
        // Both ends share one Z, so the shaft lies in a plane behind the back, and across is
        // simply way turned by a quarter within it.
        Vector3 ring = new(side * 15, body.Shoulder + 6, far), foot = new(-side * 13, body.Hip + 4, far), way = Vector3.Normalize(foot - ring), across = new(-way.Y, way.X, 0);
        Hold back = bones.OfTrunk(new Vector3(0, body.Shoulder - 8, 0));
        figure.AddRod(ring, foot, 1.5f, metal, back, 9);
        foreach (Vector3 middle in (Vector3[])[ring + across * 5, ring - across * 5, ring - way * 6]) figure.AddTube(t =>
        {
            (float sin, float cos) = MathF.SinCos(t * MathF.Tau);
            return middle + new Vector3(cos, sin, 0) * 4.4f;
        }, 1.2f, metal, back, 16, isClosed: true);
        foreach (float along in (float[])[3, 8]) figure.AddRod(foot - way * along, foot - way * along + across * 6, 1.3f, metal, back, 8);
    }
}
