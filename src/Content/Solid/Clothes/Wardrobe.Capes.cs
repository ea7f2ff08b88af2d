/*
 * Builds cloth and gear around the neck and shoulders: capes with an optional train, hoods,
 * scarves and headphones. Each builder sweeps a surface or a tube around body.Trunk, where azimuth
 * 0 is the front and pi the back, and adds a height and a distance from the body. A cape also
 * passes through OverArms, which widens it to cover the arms, and WithArms, which lets it follow
 * them. Pieces that rest on the neck are mostly tied to one fixed hold near the chin, so they keep
 * their shape when the body bends.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>What lies over the shoulders and goes with the arms: capes, hoods, scarves.</summary>
internal sealed partial class Wardrobe
{
    private void BuildCape(PageLine cape)
    {
        // The cloth hangs from high to low, and high - low is also the height of its patch, so
        // "to" must lead to a point below the collar.
        float high = body.Chin - 4.2f, low = body.Down(cape.Number("to", 50)) - 2;
        Tint trim = cape.Colour("trim") ?? cape.Main.Shade;
        Patch cloth = figure.Atlas.Add(256, 96, 80, high - low, pencil =>
        {
            pencil.Canvas.Clear(cape.Main);
            pencil.Stroke(Shape.Curve(new Vector2(0, high - low - 2.6f), new(80, high - low - 2.6f)), trim, 0.7f, 2.2f, 1.4f);
            for (int i = 1; i < 8; i++) pencil.Brush(cape.Main.Shade, 0.9f, Taper.Start, new(i * 10, 7), new(i * 10 + 0.6f, high - low));
            pencil.Fill(Shape.Box(0, high - low - 0.4f, 80, 1), cape.Main.Line);
            pencil.Fill(Shape.Box(0, 0, 0.4f, high - low), cape.Main.Line);
            pencil.Fill(Shape.Box(79.6f, 0, 0.5f, high - low), cape.Main.Line);
        });
        // Height and texel use the same power of v. That packs more rows near the shoulders, where
        // the cloth bends most, without stretching the painted folds. The front gap grows from
        // 0.06 to 0.48 radians on each side, so the sweep is not closed into a ring.
        figure.Sweep(40, 12, (u, v) =>
        {
            // It opens below the clasp.
            float gap = 0.06f + 0.42f * Ease.Power(v, 1.4f), azimuth = gap + u * (MathF.Tau - 2 * gap);
            return OverArms(azimuth, float.Lerp(high, low, Ease.Power(v, 1.25f)), 1.5f + 1.6f * v);
        }, cloth, (_, _, at) => WithArms(at), isRound: false, inner: new Vector3(0, low, -2), bend: static (_, v, at, normal) => Vector3.Normalize(normal + new Vector3(at.X, 6, at.Z) * 0.02f),
            texel: static (u, v) => new Vector2(u, Ease.Power(v, 1.25f)));
        // The train comes before the clasp because a cape without a clasp leaves the method on the
        // next line.
        if (cape.Has("long")) BuildTrain(cape, trim, body.Shoulder - 2);
        if (cape.Colour("clasp") is not { } metal) return;
        Vector3 clasp = body.Trunk(0, high - 1.4f, 3.4f);
        figure.AddDisc(clasp, Vector3.UnitZ, 1.7f, 1.2f, figure.Atlas.Flat(metal), bones.OfTrunk(clasp));
    }

    /// <summary>Falls down the back below a cape: cloth outside, its lining inside.</summary>
    private void BuildTrain(PageLine cape, Tint trim, float high)
    {
        float low = body.Knee * 0.75f;
        Patch cloth = figure.Atlas.Add(96, 96, 60, 90, pencil =>
        {
            pencil.Canvas.Clear(cape.Main);
            for (int i = 1; i < 6; i++) pencil.Brush(cape.Main.Shade, 1.4f, Taper.Start, new(i * 10, 20), new(i * 10 + 1, 90));
            pencil.Fill(Shape.Box(0, 86, 60, 2), trim);
        });
        // Two sheets follow the same folds, the lining half a unit nearer to the body. Its inner
        // point lies far behind the back, on the other side of the sheet, so that it faces the
        // body while the cloth faces away.
        foreach (bool isLining in (bool[])[false, true])
        {
            float inside = isLining ? 0.5f : 0;
            figure.Sweep(18, 14, (u, v) =>
            {
                float azimuth = MathF.PI + (u - 0.5f) * (1.9f + 0.5f * v), y = float.Lerp(high, low, v), fold = MathF.Sin(u * MathF.Tau * 3) * v;
                // Below the hip the outline of the hip is kept, since the train hangs free there.
                // The true height y is put back in the next line.
                Vector3 at = body.Trunk(azimuth, MathF.Max(y, body.Hip), 3.2f + 7 * v - inside);
                return new Vector3(at.X * (1 + 0.1f * v), y, at.Z - 3 * v - fold);
            }, isLining ? figure.Atlas.Flat(cape.Colour("lining") ?? cape.Main.Shade) : cloth, (_, _, at) => OfTrunk(at), isRound: false,
                inner: new Vector3(0, (high + low) / 2, isLining ? -200 : 0));
        }
    }

    /// <summary>A hood that lies on the back, a thick roll behind and thin in front, with its cords.</summary>
    private void BuildHood(PageLine hood)
    {
        Patch cloth = figure.Atlas.Flat(hood.Main);
        figure.Sweep(10, 30, (u, v) =>
        {
            // The inner term is the angle from the front, 0 there and pi at the back. So behind is
            // 0 up to 0.9 radians from the front and 1 from 2.7 on.
            float azimuth = 0.2f + v * (MathF.Tau - 0.4f), behind = Ease.Smooth(0.9f, 2.7f, MathF.PI - MathF.Abs(azimuth - MathF.PI));
            // Over the first and last fourteenth of the roll the thickness grows from 0, which
            // closes both ends in a point. At the middle of the back it is 1.5 + 1.6 = 3.1.
            float end = Ease.Power(MathF.Min(1, MathF.Min(v, 1 - v) * 14), 0.5f), thick = (1.5f + 1.6f * behind) * end;
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            Vector3 ring = body.Trunk(azimuth, body.Chin - 4, 1.6f + 1.2f * behind + thick * cos);
            return ring with { Y = body.Chin - 3.9f - 3.4f * behind - 0.9f * MathF.Cos(azimuth) + thick * (1.1f + 1.5f * behind) * sin };
        }, cloth, (_, _, _) => bones.OfTrunk(new Vector3(0, body.Chin - 5.2f, 0)));
        Patch cord = figure.Atlas.Flat(hood.Colour("cord") ?? Tint.White);
        foreach (int side in (int[])[-1, 1])
        {
            // The cords lie on the trunk at both ends and bow forward by up to 0.8 between them,
            // so that they clear the chest.
            Vector3 from = body.Trunk(side * 0.32f, body.Chin - 6, 2.6f), to = body.Trunk(side * 0.34f, body.Down(48), 2.9f);
            figure.AddTube(t => Vector3.Lerp(from, to, t) + new Vector3(0, 0, 0.8f * MathF.Sin(t * MathF.PI)), 0.32f, cord, bones.OfTrunk(to), 5);
        }
    }

    private void BuildScarf(PageLine scarf)
    {
        Tint second = scarf.Colour("with") ?? scarf.Main.Shade;
        Patch wool = figure.Atlas.Add(64, 32, 6, 3, pencil =>
        {
            pencil.Canvas.Clear(scarf.Main);
            for (int i = 0; i < 6; i++) pencil.Brush(scarf.Main.Shade, 0.24f, Taper.Both, new(i, 0.4f), new(i + 0.8f, 1.6f), new(i + 1, 2.8f));
        });
        Patch striped = figure.Atlas.Add(24, 96, 6, 24, pencil =>
        {
            pencil.Canvas.Clear(scarf.Main);
            foreach (float y in (float[])[17, 20]) pencil.Fill(Shape.Box(0, y, 6, 1.4f), second);
            for (int i = 0; i < 6; i++) pencil.Fill(Shape.Box(i, 22.4f, 0.35f, 2), scarf.Main.Line);
        });
        Hold neck = bones.OfTrunk(new Vector3(0, body.Chin - 4.6f, 0));
        // Here u goes around the roll and v around the neck, so the texel swaps them to lay the
        // wool along the scarf. The cosine in Y makes the loop lie 1.7 lower in front and as much
        // higher behind.
        figure.Sweep(10, 26, (u, v) =>
        {
            float azimuth = v * MathF.Tau, thick = 2.3f + 0.35f * MathF.Cos(azimuth * 3);
            (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
            Vector3 ring = body.Trunk(azimuth, body.Chin - 3.8f, 1.7f + thick * cos);
            return ring with { Y = body.Chin - 3.6f - 1.7f * MathF.Cos(azimuth) + thick * 1.15f * sin };
        }, wool, (_, _, _) => neck, texel: static (u, v) => new Vector2(v, u));

        float far = body.Chin - 5 - body.Down(scarf.Number("to", 74));
        bool isFlying = scarf.Has("flying");
        // A resting scarf shows one end, a flying one two. For those, end * 2 - 1 gives a lean of
        // -1 and 1, which spreads them to either side of the spine.
        foreach (int end in isFlying ? (int[])[0, 1] : [0])
        {
            figure.Sweep(8, 8, (u, v) =>
            {
                (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
                float wide = 1.9f + 0.8f * v;
                // One end hangs before the chest; flying ones lie on the back, as the wind has left them.
                if (!isFlying) return body.Trunk(0.38f, body.Chin - 6.5f - far * v, 3.4f - 0.4f * v + sin * 0.5f) + new Vector3(cos * wide, 0, 0);
                float y = body.Chin - 5 - far * 1.25f * v, lean = end * 2 - 1;
                // The square of v lifts the tip far more than the root: 3.5 units further out at
                // the end, but less than 0.9 halfway down.
                return body.Trunk(MathF.PI + lean * (0.2f + 0.2f * v), y, 2.8f + 3.5f * v * v + sin * 0.5f) + new Vector3(cos * wide + lean * 2 * v, 0, 0);
            }, striped, (_, _, at) => bones.OfTrunk(at with { Y = MathF.Min(at.Y, body.Chin - 5.2f) }), texel: static (u, v) => new Vector2(MathF.Abs(u * 2 - 1), v));
        }
    }

    /// <summary>Headphones that rest around the neck.</summary>
    private void BuildEarphones(PageLine phones)
    {
        Patch shell = figure.Atlas.Flat(phones.Main), pads = figure.Atlas.Flat(phones.Colour("pads") ?? phones.Main.Shade);
        Hold neck = bones.OfTrunk(new Vector3(0, body.Chin - 5.2f, 0));
        // The bow leaves 0.7 radians open on each side of the front, and the cups below sit at
        // 0.62, just past its ends.
        figure.AddTube(t => body.Trunk(0.7f + t * (MathF.Tau - 1.4f), body.Chin - 4, 4.4f) with { Y = body.Chin - 4.6f + 1.6f * MathF.Sin(t * MathF.PI) }, 0.9f, shell, neck, 18);
        foreach (int side in (int[])[-1, 1])
        {
            // This way is not of unit length, so it is normalized before it moves the pads 1.2
            // units out of the shell.
            Vector3 at = body.Trunk(side * 0.62f, body.Chin - 6.5f, 3.6f), way = new(side * 0.35f, 0.25f, 1);
            figure.AddDisc(at, way, 3.1f, 2.4f, shell, neck, 14);
            figure.AddDisc(at + Vector3.Normalize(way) * 1.2f, way, 2.2f, 1, pads, neck, 14);
        }
    }

    /// <summary>Around the trunk and the arms together, as they hang at rest.</summary>
    private Vector3 OverArms(float azimuth, float y, float loose)
    {
        Vector3 root = body.ArmRoot, way = Body.ArmWay;
        float radius = body.ArmRadius + 1.2f, under = root.Y - y;
        // Below the arm's root this follows the slanting arm outwards by the slope of ArmWay.
        // Above it, it is half the width of a circle around the root, which shrinks to nothing at
        // one radius up.
        float arm = under > 0 ? root.X - way.X / way.Y * under + radius * 1.2f : root.X + MathF.Sqrt(MathF.Max(0, radius * radius - under * under));
        Vector3 at = body.Trunk(azimuth, y, loose);
        // Only X is stretched, by the ratio of the wanted half width to the trunk's own. With side
        // 16 and outer 24 that is 1.5 before rounding. Negating both values and the result makes
        // the soft minimum of Ease.Join a soft maximum.
        float side = body.Trunk(Quarter, y, loose).X, outer = under > -radius ? arm + loose * 0.5f : 0;
        // Cloth falls from one to the other without a corner.
        return at with { X = at.X * -Ease.Join(-side, -outer, 7) / side };
    }

    private Hold WithArms(Vector3 at)
    {
        int side = at.X > 0 ? 1 : -1;
        // The arm's share starts at 0.8 of the breadth and stops at 0.75, so even the outermost
        // cloth keeps a quarter of the trunk's movement and does not tear away from the collar.
        float share = 0.75f * Ease.Smooth(body.Breadth * 0.8f, body.Breadth * 1.25f, MathF.Abs(at.X));
        // The height is capped below the chin, so the top edge is held like the cloth on the
        // shoulders.
        return Hold.Mix(bones.OfTrunk(at with { Y = MathF.Min(at.Y, body.Chin - 5.2f) }), new Hold(bones["upperArm", side]), share);
    }
}
