/*
 * Builds what is worn on top of the plain hair: AddExtra takes one line of the page, finds its
 * place on the skull and hands it to the method for its key. Those methods make their forms from
 * locks, from balls or from a surface of their own, all given in the head's places with y
 * downwards and turned into model places by shape.Place. Tails and braids first add a chain of
 * bones and then hold their points to it through Along, so the chain has to exist before the locks
 * are swept. Buns, puffs, halos and tufts follow the head bone alone.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>Tails, braids, buns and the like.</summary>
internal sealed partial class Hair
{
    private Patch? curled;
    /// <summary>
    /// Counts extras of all kinds together, so a tail followed by a braid gives the prefixes
    /// "tail1." and "braid2.", and two braids never share the name of a chain.
    /// </summary>
    private int extras;

    /// <summary>Small arcs, light on top and dark below.</summary>
    private Patch Curled => curled ??= figure.Atlas.Add(160, 96, 20, 12, pencil =>
    {
        pencil.Canvas.Clear(hair.Colour);
        Tint[] tones = [hair.Tips.Mix(hair.Colour, 0.35f), hair.Colour.Shade.Shade, hair.Colour.Light.Mix(hair.Colour, 0.72f), hair.Colour.Shade.Shade];
        for (int i = 0; i < 70; i++)
            pencil.Stroke(Shape.Arc(new Vector2(i * 7.31f % 20, i * 4.17f % 12), 0.9f + i % 3 * 0.25f, 20 + i * 40 % 90, 170), tones[i % 4], 0.28f);
    });

    private void AddExtra(PageLine extra)
    {
        int side = extra.Has("left") ? -1 : 1;
        string name = $"{extra.Key}{++extras}.";
        float azimuth = extra.Number("at", 0), elevation = extra.Number("height", 40);
        // The pattern covers all three keys, so the test for the hat applies to each of them.
        // Braids, halos and tufts keep their places here; a halo deals with the hat itself.
        if (hat > 0 && extra.Key is "tail" or "bun" or "puff") (azimuth, elevation) = BelowBrim(azimuth, elevation);
        switch (extra.Key)
        {
            case "tail":
                AddTail(extra, name, azimuth, elevation, side);
                break;
            case "braid":
                AddBraid(extra, name, side);
                break;
            case "bun":
                {
                    float size = extra.Number("size", 18);
                    // The centre lies 0.72 of the size beyond the skull: a bun of 18 stands 12.96
                    // out and sinks about 5 into the hair, which leaves no gap beneath it.
                    AddBall(Beyond(azimuth, elevation, size * 0.72f), new Vector2(size, size * 0.92f), strands, Stuff.Hair, curls: 0.04f, waves: 7);
                    break;
                }
            case "puff":
                {
                    float size = extra.Number("size", 26);
                    AddBall(Beyond(azimuth, elevation, size * 0.62f), new Vector2(size), Curled, Stuff.Hair, curls: 0.1f, waves: 8, columns: 24, rows: 12);
                    break;
                }
            case "halo":
                AddHalo(extra.Number("size", 60));
                break;
            case "tuft":
                AddTuft(Skull(azimuth, 84, 1.02f), extra.Number("size", 1), side);
                break;
        }
    }

    /// <summary>Whoever puts on a hat ties high hair again at the nape.</summary>
    private static (float Azimuth, float Elevation) BelowBrim(float azimuth, float elevation) => elevation < 10
        ? (azimuth, elevation)
        : (azimuth == 0 ? 180 : MathF.CopySign(MathF.Max(MathF.Abs(azimuth), 128), azimuth), -8);

    /// <summary>
    /// Skull already answers with y downwards, but Polar counts y upwards, so the step outwards has
    /// to be flipped before the two are added.
    /// </summary>
    private Vector3 Beyond(float azimuth, float elevation, float far) =>
        Skull(azimuth, elevation, 1) + Ease.Polar(azimuth * Degree, elevation * Degree) * new Vector3(1, -1, 1) * far;

    private void AddTail(PageLine tail, string name, float azimuth, float elevation, int side)
    {
        float length = tail.Number("length", 80), width = tail.Number("width", 10), rise = tail.Number("rise", 14), reach = tail.Number("out", 30) * 0.75f;
        // Only an azimuth beyond 90 to either side is taken as given. Anything further forward,
        // such as the default 0, is replaced by a root at 160 and a direction of 138 on the chosen
        // side, so a tail never grows out of the face.
        bool isBehind = MathF.Abs(azimuth) > 90;
        Vector3 root = Skull(isBehind ? azimuth : side * 160, MathF.Min(elevation, 66), 1.03f), out_ = Ease.Polar((isBehind ? azimuth : side * 138) * Degree, 0);
        // The direction outwards is level, so its cross product with the vertical cannot vanish.
        // Both together span the ring on which the six locks are set.
        Vector3 aside = Vector3.Normalize(Vector3.Cross(out_, Vector3.UnitY));
        int[] chain = Chain(name, Middle(0.12f), Middle(1), 4);
        for (int i = 0; i < 6; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 6 + 0.4f);
            // Gives ends of 0.9, 0.95 and 1 in turn, so the tips don't stop at one height.
            float end = 0.9f + 0.1f * (i % 3) / 2f;
            AddLock(new Lock(t =>
            {
                // Narrow at the tie, widest near the middle and narrow again at the tip; the sine
                // starts at 0.1 and stops at 0.94 of its half turn, so the bundle never shrinks to
                // a point.
                float wide = width * 0.75f * Ease.Power(MathF.Sin(MathF.PI * (0.1f + t * 0.84f)), 0.7f);
                return Middle(t * end) + aside * (wide * cos) + out_ * (wide * sin * 0.8f);
            }, width * 1.05f, i % 2 == 0 ? 1 : -1) { Hold = at => Along(chain, NearestOn(Middle, at)), Steps = 9, Middle = Middle(0.55f), Thick = 0.42f });
        }

        if (tail.Colour("tie") is { } tie) AddBall(root + out_ * 2, new Vector2(6.5f, 5), figure.Atlas.Flat(tie), Stuff.Cloth);

        // Up and out of the tie, then down like a fountain.
        Vector3 Middle(float t)
        {
            // The way out is complete at t = 0.625. The rise peaks near t = 0.23, at 12.6 for a
            // rise of 14, and is spent by t = 0.45; from there on only the fall counts.
            float far = 1 - Ease.Power(1 - MathF.Min(1, t * 1.6f), 2), up = rise * MathF.Sin(MathF.Min(1, t * 2.2f) * MathF.PI) * 0.9f;
            return root + out_ * (reach * far + 6 * t) + new Vector3(0, length * 1.05f * Ease.Power(t, 1.5f) - up, 0);
        }
    }

    private void AddBraid(PageLine braid, string name, int side)
    {
        // The length is the height at which the braid ends, measured down from the head's middle,
        // not the distance from its root.
        float length = braid.Number("length", 90), width = braid.Number("width", 11);
        Vector3 root = Skull(side * 98, -18, 1.05f), end = new(root.X * 0.86f, length, root.Z + 16);
        int[] chain = Chain(name, Middle(0.05f), Middle(1), 4);
        // Rounded down: a length of 60 and a width of 12 give 5.5 and so 5 knots. A braid much
        // shorter than its width gets none, and the loop is skipped.
        int knots = (int)(length / width * 1.1f);
        for (int i = 0; i < knots; i++)
        {
            // The half puts each knot in the middle of its own share of the path. Lean changes
            // sign from knot to knot, for the shift and the turn alike, which makes the plait.
            float t = (i + 0.5f) / knots, lean = i % 2 == 0 ? 1 : -1;
            var turn = Matrix4x4.CreateRotationZ(lean * 0.6f);
            Vector3 at = Middle(t) + new Vector3(lean * width * 0.22f, 0, 0);
            // The hold depends on t alone, so a knot moves as one piece and does not stretch when
            // the chain swings. The fold in the texel gives u = 0 and u = 1 the same colour and
            // hides the seam.
            figure.Sweep(9, 6, (u, v) => shape.Place(at + Vector3.Transform(Round(u, v) * new Vector3(0.52f, 0.78f, 0.52f) * width, turn)),
                strands, (_, _, _) => Along(chain, t), Stuff.Hair, 0.8f, texel: (u, _) => new Vector2(0.3f + 0.4f * MathF.Abs(u * 2 - 1), 0.2f + t * 0.7f));
        }

        // The tie sits at the far end, so it must be held by the chain; left to the default it
        // would stay with the head while the braid swings away.
        if (braid.Colour("tie") is { } tie) AddBall(Middle(1), new Vector2(5.5f, 4), figure.Atlas.Flat(tie), Stuff.Cloth, hold: Along(chain, 1));
        Vector3 tip = Middle(1.02f);
        // The middle is set 20 behind the tip so that this straight lock faces forwards rather
        // than away from the skull.
        AddLock(new Lock(t => tip + new Vector3(0, t * 16, 0), 6, side) { Hold = _ => Along(chain, 1), Middle = tip + new Vector3(0, 0, -20), Steps = 5, Thick = 0.5f });

        Vector3 Middle(float t) => Vector3.Lerp(root, end, t) + new Vector3(side * 5, 0, 6) * MathF.Sin(t * MathF.PI);
    }

    private void AddTuft(Vector3 root, float size, int side)
    {
        // Rises to 15 at about t = 0.71 and then droops while it runs out to the side; the second,
        // smaller lock goes the other way. Both take a middle below the root, so their outsides
        // look upwards.
        AddLock(new Lock(t => root + new Vector3(side * (26 * t * t + 2 * t), -15 * MathF.Sin(t * 2.2f), 6 * t) * size, 5.5f * size, side)
        {
            Middle = root + new Vector3(side * 12, 16, -6), Thick = 0.4f,
        });
        AddLock(new Lock(t => root + new Vector3(side * (-13 * t * t), -11 * MathF.Sin(t * 2), 4 * t) * size, 4 * size, -side)
        {
            Middle = root + new Vector3(0, 16, -6), Thick = 0.4f,
        });
    }

    /// <summary>A cloud around the head that leaves the face free.</summary>
    private void AddHalo(float size)
    {
        // Points ahead and a little down, with y upwards as Polar has it.
        Vector3 face = Vector3.Normalize(new Vector3(0, -0.32f, 1));
        // Within 50 degrees of the face the radius is 36, less than the skull's, so the cloud
        // hides inside the head there; from 74 degrees on it has its full size, 57.6 for a size of
        // 60.
        figure.Sweep(36, 16, (u, v) =>
        {
            Vector3 way = Ease.Polar(u * MathF.Tau + MathF.PI, (0.5f - v * 0.94f) * MathF.PI);
            float full = Ease.Smooth(50, 74, MathF.Acos(Math.Clamp(Vector3.Dot(way, face), -1, 1)) / Degree);
            float curls = 1 + 0.07f * full * (MathF.Abs(MathF.Sin(u * MathF.PI * 18 + (int)(v * 10) % 2 * MathF.PI / 2)) - 0.4f);
            float r = float.Lerp(36, size * 0.96f, full) * curls * (1 - hat * 0.2f * Ease.Smooth(0.35f, 0.9f, way.Y));
            Vector3 at = way * new Vector3(r, -r * 0.94f, r * 0.86f) - new Vector3(0, 8, 5);
            // A brim presses it flat.
            return shape.Place(at with { Y = MathF.Max(at.Y, -60 + 29.5f * hat) });
        }, Curled, (_, _, _) => head, Stuff.Hair, 0.9f, texel: static (u, v) => new Vector2(MathF.Abs(u * 6 % 2 - 1), MathF.Abs(v * 4 % 2 - 1)));
    }

    /// <param name="curls">How deep the waves of its surface are.</param>
    private void AddBall(
        Vector3 at, Vector2 size, Patch patch, Stuff stuff, float curls = 0, int waves = 0, Hold? hold = null, int columns = 12, int rows = 8)
    {
        // A bun with 0.04 still counts as smooth and gets long strands and a band of light; a puff
        // with 0.1 gets the curled texture and no band.
        bool isSmooth = curls < 0.05f;
        figure.Sweep(columns, rows, (u, v) =>
        {
            // Scallops all over: each row is moved by half a curl.
            float wave = MathF.Abs(MathF.Sin(u * MathF.PI * waves + (int)(v * rows / 2f + 0.5f) % 2 * MathF.PI / 2)) - 0.5f;
            // The sine fades the waves out at both poles, where a whole row meets in one point. At
            // the middle a puff of 26 swings between 24.7 and 27.3.
            float wide = 1 + curls * MathF.Sin(v * MathF.PI) * wave;
            return shape.Place(at + Round(u, v) * new Vector3(size.X * wide, size.Y, size.X * wide));
        }, patch, (_, _, _) => hold ?? head, stuff, 0.9f,
            texel: (u, v) => isSmooth ? new Vector2(MathF.Abs(u * 6 % 2 - 1), 0.25f + v * 0.4f) : new Vector2(MathF.Abs(u * 4 % 2 - 1), MathF.Abs(v * 3 % 2 - 1)),
            shine: (_, v) => isSmooth && stuff == Stuff.Hair ? Math.Clamp(1 - MathF.Abs(v - 0.28f) / 0.11f, 0, 1) : 0);
    }

    /// <summary>A place on a ball of size 1, from its top downwards.</summary>
    private static Vector3 Round(float u, float v)
    {
        (float sin, float cos) = MathF.SinCos(u * MathF.Tau);
        (float wide, float high) = MathF.SinCos(v * MathF.PI);
        // The minus puts v = 0 at the top, since y runs downwards here.
        return new Vector3(cos * wide, -high, sin * wide);
    }

    /// <summary>
    /// Tries 21 places, so the answer comes in steps of 0.05, and of equal distances the first
    /// wins. The path runs once for each try.
    /// </summary>
    private static float NearestOn(Func<float, Vector3> path, Vector3 at) =>
        Enumerable.Range(0, 21).Select(static i => i / 20f).MinBy(t => Vector3.DistanceSquared(path(t), at));
}
