/*
 * Draws figures into an array of samples with a depth test, then turns the samples into a picture.
 * The constructor works out a matrix for each joint of the pose and the turn of the view; Add is
 * then called for each figure, and Develop after the last. Add runs Fill twice, for surfaces and
 * for outlines; Fill places the corners through See and colours each sample it wins through Shade.
 * Depths and colours are kept between calls, so figures hide one another whichever is added first.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Solid;

/// <summary>
/// Films somebody in the audience without a graphics card: lists show what one can wear on the figure itself, and every machine makes the same picture.
/// </summary>
/// <param name="Turn">In radians; above 0 it looks to the left of the picture.</param>
/// <param name="High">How much of it is in the picture, in metres.</param>
/// <param name="Middle">The height in the middle of the picture.</param>
/// <param name="side">Of the picture, in pixels.</param>
internal sealed class AudiencePortrait(AudiencePose pose, float turn, float high, float middle, int side = 320)
{
    private const int Fine = 3;

    /// <summary>
    /// Seen from the picture, since See mirrors the normals too: from the right, from above and
    /// from the viewer's side.
    /// </summary>
    private static readonly Vector3 Light = Vector3.Normalize(new(0.42f, 0.62f, 0.66f));

    private readonly Dictionary<string, Matrix4x4> joints = FindJoints(pose);
    /// <summary>
    /// Zero stands for nothing drawn yet, and a greater depth is nearer to the viewer.
    /// </summary>
    private readonly float[] depths = new float[side * Fine * side * Fine];
    private readonly Vector4[] colors = new Vector4[side * Fine * side * Fine];
    private readonly Matrix4x4 view = Matrix4x4.CreateRotationY(turn);

    private int Pixels => side * Fine;

    public Vector3 Skin { get; init; } = Of(Tint.Of("#fde8da"));

    /// <param name="joint">On which all of it hangs, if it has a bone of its own.</param>
    /// <param name="glow">The colour of what shines by itself.</param>
    public AudiencePortrait Add(Figure figure, string? joint = null, Vector3? glow = null) => Add(figure, bone => joints[joint ?? bone.Name], glow);

    /// <param name="placeOf">Where each bone stands now.</param>
    public AudiencePortrait Add(Figure figure, Func<Bone, Matrix4x4> placeOf, Vector3? glow)
    {
        using var paint = SKBitmap.Decode(figure.Atlas.Write("paint").Data);
        // The left matrix acts first: a corner loses its bone's place at rest, then goes where the
        // bone stands now.
        Matrix4x4[] bones = [.. figure.Skeleton.Bones.Select(bone => Matrix4x4.CreateTranslation(-ToGame(bone.Place)) * placeOf(bone))];
        // Surfaces go first: a sample gives way only to something nearer, so at equal depth the
        // outline loses.
        foreach (bool isLine in (bool[])[false, true]) Fill(figure, paint.Pixels, paint.Width, paint.Height, bones, isLine, glow);
        return this;
    }

    public SKImage Develop()
    {
        var pixels = new SKColor[side * side];
        for (int i = 0; i < pixels.Length; i++)
        {
            Vector4 sum = default;
            // The first of the samples under this pixel. With a side of 320, pixel 321 is row 1,
            // column 1, and starts at 1 * 3 * 960 + 1 * 3 = 2883.
            int first = i / side * Fine * Pixels + i % side * Fine;
            for (int y = 0; y < Fine; y++)
                for (int x = 0; x < Fine; x++) sum += colors[first + y * Pixels + x];
            if (sum.W <= 0) continue;
            // Divided by the samples that were hit, not by all nine, so an edge keeps its full
            // colour and only its alpha falls: 3 of 9 give an alpha of 85.
            Vector3 color = new Vector3(sum.X, sum.Y, sum.Z) / sum.W * 255;
            pixels[i] = new SKColor((byte)color.X, (byte)color.Y, (byte)color.Z, (byte)(sum.W / (Fine * Fine) * 255));
        }

        using var picture = new SKBitmap(side, side, SKColorType.Rgba8888, SKAlphaType.Unpremul) { Pixels = pixels };
        return SKImage.FromBitmap(picture);
    }

    public static Vector3 Of(Tint tint) => (SKColor)tint is var color ? new Vector3(color.Red, color.Green, color.Blue) / 255 : default;

    /// <summary>
    /// Mirrors x and brings the figure's units to those of the pose. Normals need the same
    /// mirroring, which See does by itself.
    /// </summary>
    private static Vector3 ToGame(Vector3 place) => place * new Vector3(-1, 1, 1) / AudienceFigure.Height;

    private static Dictionary<string, Matrix4x4> FindJoints(AudiencePose pose)
    {
        var byPath = new Dictionary<string, Matrix4x4>();
        var byName = new Dictionary<string, Matrix4x4>();
        foreach ((string path, Vector3 place, Quaternion turn, Vector3 size) in pose.Joints())
        {
            int cut = path.LastIndexOf('/');
            Matrix4x4 own = Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(turn) * Matrix4x4.CreateTranslation(place);
            // Needs each parent before its children: "hips/body/Head" looks up "hips/body", and
            // would throw if that had not come yet. Size is inherited along with place and turn.
            // The result is keyed by the last part of the path, so those must differ.
            byName[path[(cut + 1)..]] = byPath[path] = cut < 0 ? own : own * byPath[path[..cut]];
        }

        return byName;
    }

    /// <summary>
    /// Darkens by a curve that spares blue the most: white becomes (0.84, 0.72, 0.88).
    /// </summary>
    private static Vector3 ShadeOf(Vector3 it) => it * it * new Vector3(0.34f, 0.26f, 0.22f) + it * new Vector3(0.5f, 0.46f, 0.66f);

    private void Fill(Figure figure, SKColor[] paint, int width, int height, Matrix4x4[] bones, bool isLine, Vector3? glow)
    {
        Seen[] corners = [.. figure.Corners.Select(corner => See(corner, bones, isLine))];
        for (int i = 0; i < figure.Triangles.Count; i += 3)
        {
            (Seen a, Seen b, Seen c) = (corners[figure.Triangles[i]], corners[figure.Triangles[i + 1]], corners[figure.Triangles[i + 2]]);
            // Twice the area, with a sign that tells which way round the corners go. Surfaces are
            // drawn either way round; a triangle seen edge-on is left out, as the shares below are
            // divided by this.
            float area = (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
            // A line is the far side of something a little larger.
            if (MathF.Abs(area) < 1e-4f || (isLine && (area < 0 || (a.Line + b.Line + c.Line) <= 0))) continue;
            // Cut to the picture, so a triangle wholly outside leaves an empty range and no index
            // runs over.
            int left = Math.Max(0, (int)MathF.Min(a.X, MathF.Min(b.X, c.X))), right = Math.Min(Pixels - 1, (int)MathF.Max(a.X, MathF.Max(b.X, c.X)) + 1);
            int top = Math.Max(0, (int)MathF.Min(a.Y, MathF.Min(b.Y, c.Y))), bottom = Math.Min(Pixels - 1, (int)MathF.Max(a.Y, MathF.Max(b.Y, c.Y)) + 1);
            for (int y = top; y <= bottom; y++)
            {
                for (int x = left; x <= right; x++)
                {
                    // The shares of the three corners at the middle of the sample. Dividing by the
                    // signed area makes them positive inside for both directions; at corner b, v
                    // is 1 and the others are 0.
                    float v = ((c.Y - a.Y) * (x + 0.5f - a.X) - (c.X - a.X) * (y + 0.5f - a.Y)) / area, w = ((b.X - a.X) * (y + 0.5f - a.Y) - (b.Y - a.Y) * (x + 0.5f - a.X)) / area, u = 1 - v - w;
                    if (u < 0 || v < 0 || w < 0) continue;
                    // The 10 lifts places behind the origin above the zero that the depths start
                    // with.
                    float depth = a.Depth * u + b.Depth * v + c.Depth * w + 10;
                    if (depth <= depths[y * Pixels + x]) continue;
                    depths[y * Pixels + x] = depth;
                    Vector2 texel = a.Texel * u + b.Texel * v + c.Texel * w;
                    SKColor own = paint[Math.Clamp((int)texel.Y, 0, height - 1) * width + Math.Clamp((int)texel.X, 0, width - 1)];
                    // Normals are blended, but stuff and darkness come from corner a for the whole
                    // triangle.
                    colors[y * Pixels + x] = new Vector4(Shade(a, own, Vector3.Normalize(a.Normal * u + b.Normal * v + c.Normal * w), isLine, glow), 1);
                }
            }
        }
    }

    /// <summary>As the game's shader does it by day.</summary>
    private Vector3 Shade(in Seen corner, SKColor own, Vector3 normal, bool isLine, Vector3? glow)
    {
        // Where the paint is transparent the skin shows through, and under hair a darker skin.
        float bare = 1 - own.Alpha / 255f;
        Vector3 color = new Vector3(own.Red, own.Green, own.Blue) / 255 * (1 - bare) + (corner.Stuff == Stuff.Hair ? ShadeOf(Skin) : Skin) * bare;
        // Comes before the test for lines, so the outline of a glowing part glows as well. Parts
        // that face the viewer get up to 0.22 of white.
        if (corner.Stuff == Stuff.Drawn && glow is { } light) return Vector3.Min(Vector3.One, light * 0.78f + new Vector3(0.22f * MathF.Max(0, normal.Z)));
        if (isLine) return ShadeOf(ShadeOf(color)) * 0.75f;
        float lit = Vector3.Dot(normal, Light) - corner.Dark * 0.9f;
        // Two tones with a hard edge. With a Dark of 1 cloth stays lit only where the normal's
        // share of the light is above 0.96, and skin above 0.82.
        if (lit > (corner.Stuff == Stuff.Skin ? -0.08f : 0.06f)) return color;
        Vector3 shade = ShadeOf(color);
        return corner.Stuff == Stuff.Skin ? Vector3.Lerp(shade, color * new Vector3(0.95f, 0.7f, 0.72f), 0.6f) : shade;
    }

    private Seen See(Corner corner, Matrix4x4[] bones, bool isLine)
    {
        Vector3 place = default, normal = default, from = ToGame(corner.Place), out1 = corner.Normal * new Vector3(-1, 1, 1);
        BoneWeights hold = corner.Hold.ToWeights();
        foreach ((int bone, float share) in (ReadOnlySpan<(int, float)>)[(hold.Bone0, hold.Shares.X), (hold.Bone1, hold.Shares.Y), (hold.Bone2, hold.Shares.Z), (hold.Bone3, hold.Shares.W)])
        {
            if (share <= 0) continue;
            place += Vector3.Transform(from, bones[bone]) * share;
            normal += Vector3.TransformNormal(out1, bones[bone]) * share;
        }

        normal = Vector3.Normalize(Vector3.TransformNormal(normal, view));
        // Pushed out after the view's turn, by 7.5 mm for a Line of 1; this is the larger shape
        // whose far side Fill draws.
        place = Vector3.Transform(place, view) + (isLine ? normal * (0.0075f * corner.Line) : default);
        // Whoever looks at somebody has their left at the right.
        float scale = Pixels / high;
        return new Seen(Pixels / 2f - place.X * scale, Pixels / 2f - (place.Y - middle) * scale, place.Z, normal * new Vector3(-1, 1, 1), corner.Texel, corner.Stuff, corner.Line, corner.Dark);
    }

    private readonly record struct Seen(float X, float Y, float Depth, Vector3 Normal, Vector2 Texel, Stuff Stuff, float Line, float Dark);
}
