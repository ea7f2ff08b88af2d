/*
 * Makes a head of hair as swept surfaces on a figure: a cap on the skull, then locks at the back,
 * the sides and the front, then the extras. The constructor paints the shared patches, and Build
 * runs the parts in order. Skull turns angles into places of the head, Fall and the fringe string
 * such places into paths, and AddLock sweeps a blade along each path. Longer hair also gets chains
 * of swinging bones, and Along shares a point out between them. Angles are in degrees, heights
 * grow downwards.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>Hair from locks: blades that start at the parting, lie on the skull, and fall from where it turns inwards.</summary>
internal sealed partial class Hair
{
    /// <summary>
    /// Radians in one degree: multiply to get radians, divide to get degrees.
    /// </summary>
    private const float Degree = MathF.PI / 180;

    private readonly Figure figure;
    private readonly HeadShape shape;
    private readonly HairTraits hair;
    /// <summary>
    /// The hold for whatever has no chain, and the upper end from which the chains blend.
    /// </summary>
    private readonly Hold head;
    private readonly Patch strands, under;

    /// <summary>How far a hat presses the hair down: 0 or 1.</summary>
    private readonly float hat;

    /// <summary>
    /// The hat becomes 0 or 1 so that formulas can use it as a factor.
    /// </summary>
    public Hair(Figure figure, HeadShape shape, HairTraits hair, bool isUnderHat)
    {
        (this.figure, this.shape, this.hair, hat) = (figure, shape, hair, isUnderHat ? 1 : 0);
        head = new Hold(figure.Skeleton["Head"]);
        strands = figure.Atlas.Add(96, 224, 2, 1, pencil => PaintLock(pencil, hair.Colour, hair.Tips));
        // For the lower layer at the back. The clamp keeps the upper 0.4 in plain shade before it
        // runs towards the tips.
        under = figure.Atlas.Add(24, 96, 2, 1, pencil => pencil.Fill(Shape.Box(0, 0, 2, 1), SKShader.CreateLinearGradient(
            new SKPoint(0, 0.4f), new SKPoint(0, 1), [hair.Colour.Shade.Shade, hair.Colour.Mix(hair.Tips, 0.7f).Shade], SKShaderTileMode.Clamp)));
    }

    /// <summary>The outlines of the locks before the face, as seen from the front.</summary>
    public List<Vector2[]> Shadow { get; } = [];

    /// <summary>
    /// Meant to run once: Shadow is filled by the sides and the fringe, so it is complete only
    /// afterwards, and another run would add the same outlines again.
    /// </summary>
    public void Build()
    {
        BuildCap();
        BuildBack();
        foreach (int side in (int[])[-1, 1]) BuildSide(side);
        BuildFringe();
        foreach (PageLine extra in hair.Extras) AddExtra(extra);
    }

    private static void PaintLock(Pencil pencil, Tint colour, Tint tips)
    {
        using SKShader fade = SKShader.CreateLinearGradient(
            new SKPoint(0, 0), new SKPoint(0, 1), [colour, colour, colour.Mix(tips, 0.5f), tips], [0, 0.45f, 0.74f, 1], SKShaderTileMode.Clamp);
        pencil.Fill(Shape.Box(0, 0, 2, 1), fade);
        // From here on y runs to 2, as x does. The fill above needs the old scale, so it has to
        // come first.
        pencil.Canvas.Scale(1, 0.5f);
        // x from 0 to 2 across, y from 0 to 2 along.
        Tint middle = colour.Mix(tips, 0.3f);
        pencil.Brush(middle.Shade.Fade(0.75f), 0.16f, Taper.Both, new(0.62f, 0.5f), new(0.58f, 1.2f), new(0.8f, 1.9f));
        pencil.Brush(colour.Mix(tips, 0.6f).Shade.Fade(0.6f), 0.1f, Taper.Both, new(1.5f, 0.9f), new(1.46f, 1.4f), new(1.2f, 1.95f));
        pencil.Brush(middle.Light.Fade(0.4f), 0.1f, Taper.Both, new(1.2f, 0.4f), new(1.22f, 1), new(1.12f, 1.7f));
        SKColor line = colour.Mix(tips, 0.35f).Line.Fade(0.8f);
        pencil.Brush(line, 0.12f, Taper.Start, new(0.02f, 0.5f), new(0.02f, 1.2f), new(0.05f, 2));
        pencil.Brush(line, 0.12f, Taper.Start, new(1.98f, 0.5f), new(1.98f, 1.2f), new(1.95f, 2));
    }

    /// <summary>A place over the skull: azimuth 0 ahead, elevation 0 at the brow.</summary>
    private Vector3 Skull(float azimuth, float elevation, float lift)
    {
        // Under a hat nothing stands off.
        if (hat > 0 && elevation > 20) lift = float.Lerp(lift, 1 + (lift - 1) * 0.45f, Ease.Smooth(16, 34, elevation));
        // Straight ahead at elevation 0 with lift 1 this gives (0, -9, 40): the brow lies 9 above
        // the head's middle. A greater elevation lowers y, which means higher up.
        Vector3 way = Ease.Polar(azimuth * Degree, elevation * Degree);
        return new Vector3(way.X * 41.2f * lift, -9 - way.Y * 44.5f * lift, way.Z * 42.5f * lift - 2.5f);
    }

    /// <summary>The elevation at which the skull is so low.</summary>
    private static float ElevationOf(float height) => MathF.Asin(Math.Clamp((height + 9) / -46f, -0.98f, 0.98f)) / Degree;

    /// <summary>
    /// Full at 44 degrees and gone 15 away on either side, so 50 gives 0.6. Cap and locks share it,
    /// and the band of light runs on from one to the other.
    /// </summary>
    private static float Shine(float elevation) => Math.Clamp(1 - MathF.Abs(elevation - 44) / 15, 0, 1);

    private void BuildCap()
    {
        // The edge at the neck follows the length of the back, but stops at -52: a back of 20
        // gives about -30, while a back of 60 would go lower and is held.
        float nape = MathF.Max(-52, ElevationOf(hair.Back - 6));
        // u starts and ends at the back of the head, where the seam lies under the locks; v runs
        // from the crown to the hairline. The lift sinks from 1.035 to 1.015, so the edge lies
        // closer to the skull.
        figure.Sweep(24, 7, (u, v) =>
        {
            float azimuth = u * 360 - 180;
            return shape.Place(Skull(azimuth, float.Lerp(90, Hairline(azimuth), v), 1.035f - 0.02f * v * v));
        }, figure.Atlas.Flat(hair.Colour), (_, _, _) => head, Stuff.Hair, 0.9f,
            shine: (u, v) => Shine(float.Lerp(90, Hairline(u * 360 - 180), v)), dark: static (_, v) => 0.25f * v);

        // High in front, over the ears, down into the neck.
        float Hairline(float azimuth) => MathF.Abs(azimuth) switch
        {
            < 26 => 35,
            < 84 and var away => float.Lerp(35, -12, Ease.Smooth(26, 84, away)),
            var away => float.Lerp(-12, nape, Ease.Smooth(84, 130, away)),
        };
    }

    private void BuildBack()
    {
        // Up to 46 there are no bones, and the empty chain makes Along answer with the head.
        int[] chain = hair.Back > 46 ? Chain("hairBack", Skull(180, -10, 1.05f), new Vector3(0, hair.Back, -46), hair.Back > 90 ? 3 : 2) : [];
        for (int layer = 0; layer < 2; layer++)
        {
            int count = layer == 0 ? 8 : 9;
            for (int i = 0; i < count; i++)
            {
                // Runs from 94 over the nape to 266, so away is 1 at the ears and 0 at 180. With 8
                // locks below and 9 above, the upper ones don't lie exactly over the lower.
                float azimuth = 94 + 172f * i / (count - 1), away = MathF.Abs(azimuth - 180) / 86;
                // Every second lock is shorter, and more so in long hair. For a back of 90, the
                // second lock of the upper layer loses 7.5 for that and 3.75 for its place, and
                // ends at 78.75.
                float length = hair.Back + (layer == 0 ? -6 : 0) + (i % 2 == 0 ? 0 : -5) * (0.5f + hair.Back / 90) - 5 * away * (hair.Back > 60 ? 1 : 0.3f);
                Func<float, Vector3> path = Fall(azimuth, length, layer == 0 ? 1.005f : 1.065f, hair.Spread * 0.8f, hair.Curl);
                AddLock(new Lock(path, (hair.Back > 60 ? 13.5f : 11.5f) + 0.14f * hair.Spread, i % 2 == 0 ? 1 : -1)
                {
                    Hold = at => Along(chain, (at.Y - 10) / MathF.Max(1, hair.Back - 10)), Patch = layer == 0 ? under : strands,
                    Steps = (hair.Back > 60 ? 9 : 7) - (layer == 0 ? 2 : 0), Hook = layer == 0 ? 0 : hair.Curl > 0 ? 2 : 3, Blunt = 1,
                });
            }
        }
    }

    private void BuildSide(int side)
    {
        // Side -1 reads LeftSide while its bones are named hairRight: the two names count left
        // from opposite points of view.
        float length = side < 0 ? hair.LeftSide : hair.RightSide;
        int[] chain = length > 40
            ? Chain(side < 0 ? "hairRight" : "hairLeft", Skull(side * 84, -6, 1.08f), new Vector3(side * 43, length, 2), length > 80 ? 3 : 2)
            : [];
        // Azimuth, and how much shorter than the longest.
        (float Azimuth, float Less)[] locks = [(104, 3), (89, 0), (75, 8 + length * 0.06f)];
        for (int i = 0; i < locks.Length; i++)
        {
            // From behind the ear forwards, each lock lies 0.012 higher and is 1.6 narrower. The
            // front one is also the shortest, 48.4 for a length of 60, and the only one to shade
            // the face.
            Func<float, Vector3> path = Fall(side * locks[i].Azimuth, length - locks[i].Less, 1.07f + 0.012f * i, hair.Spread * 0.5f, hair.Curl * 0.8f);
            AddLock(new Lock(path, (length > 60 ? 12 : 10.5f) - i * 1.6f, -side)
            {
                Hold = at => Along(chain, (at.Y - 8) / MathF.Max(1, length - 8)), Steps = length > 60 ? 9 : 7, Hook = 2, IsInFront = i == 2, Blunt = 0.8f,
            });
        }
    }

    private void BuildFringe()
    {
        // The outer locks lie under the inner ones.
        int number = 0;
        // The farthest from the parting comes first and gets the smallest lift; each later one
        // lies 0.006 higher.
        foreach (FringeLock part in hair.Fringe.OrderByDescending(part => MathF.Abs(part.Azimuth - hair.Parting)))
        {
            // Roots keep close to the parting: with a parting at 10, a lock for 50 starts from 22.
            float lift = 1.05f + 0.006f * number++, root = hair.Parting + (part.Azimuth - hair.Parting) * 0.3f;
            // Without a hook the bend is 0, and then both sides of the lock run thin.
            AddLock(new Lock(Path, part.Width * 1.1f, MathF.Sign(part.Hook)) { IsInFront = true });

            Vector3 Path(float t)
            {
                // The sideways way is done at t = 0.8, while the hook grows mostly near the tip.
                float azimuth = float.Lerp(root, part.Azimuth, Ease.Smooth(-0.25f, 0.8f, t)) + part.Hook * Ease.Power(t, 2.6f) * 0.9f;
                float elevation = float.Lerp(74, part.Elevation - 3, Ease.Power(t, 0.93f));
                return Skull(azimuth, elevation, lift + 0.055f * MathF.Sin(MathF.PI * Ease.Power(t, 0.8f)) * (1 - hat * 0.6f) + 0.012f * t);
            }
        }
    }

    /// <summary>A path over the skull and then down to a height.</summary>
    private Func<float, Vector3> Fall(float azimuth, float length, float lift, float spread, float curl)
    {
        const float From = 74;
        // Short hair follows the neck, long hair falls from the widest place.
        float last = MathF.Max(float.Lerp(-58, -6, Ease.Smooth(20, 44, length)), ElevationOf(length));
        // Here the lock leaves the skull; the rest of it hangs from this place.
        Vector3 edge = Skull(azimuth, last, lift), out_ = Ease.Polar(azimuth * Degree, 0);
        // Shares t out by length, with 0.75 for a degree of skull: an arc of 60 and a drop of 40
        // put the change at 0.6. The 0.001 keeps share below 1, so the division by 1 - share holds
        // even without a drop.
        float arc = (From - last) * 0.75f, drop = MathF.Max(0, length - edge.Y), share = arc / (arc + drop + 0.001f);
        return t =>
        {
            if (t <= share) return Skull(azimuth, float.Lerp(From, last, t / share), lift + 0.02f * MathF.Sin(MathF.PI * t / share));
            // Spread pushes out evenly and curl pulls back with the square: 10 of each gives 2.75
            // halfway and 1 at the tip.
            float f = (t - share) / (1 - share), way = spread * f - curl * 0.9f * f * f;
            // The azimuth only shifts the phase, so neighbours don't wave in step.
            Vector3 wave = new(hair.Wave * MathF.Sin(f * 7 + azimuth) * 0.4f, 0, hair.Wave * MathF.Cos(f * 6 + azimuth * 2) * 0.3f);
            return edge + out_ * way + new Vector3(0, drop * f, 0) + wave;
        };
    }

    /// <summary>Bones that swing, from a root to a tip of the head's own places.</summary>
    private int[] Chain(string name, Vector3 from, Vector3 to, int count) =>
        figure.Skeleton.AddChain(name, "Head", shape.Place(from), shape.Place(to), count, new Swing("Chest", MostAngle: 24, Frequency: 1.6f, Damping: 0.5f, Weight: 5));

    /// <param name="t">How far down the chain.</param>
    private Hold Along(int[] chain, float t)
    {
        if (chain.Length == 0 || t <= 0) return head;
        float place = t * chain.Length;
        // At t = 1 the product equals the count of bones, so the index is held to the last one.
        int i = Math.Min((int)place, chain.Length - 1);
        // Each bone takes over from the one above within the first 0.7 of its stretch. With two
        // bones, t = 0.75 lies halfway down the second and blends from the first into it.
        return Hold.Mix(i == 0 ? head : new Hold(chain[i - 1]), new Hold(chain[i]), Ease.Smooth(0, 0.7f, place - i));
    }
}
