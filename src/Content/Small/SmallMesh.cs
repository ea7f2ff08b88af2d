using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Small;

/// <summary>Spans a lattice over the frame of a part and hangs each of its rows on the bones that bend it.</summary>
internal static class SmallMesh
{
    /// <summary>How far from a joint its turn is felt.</summary>
    private const float Soft = 6;

    /// <summary>A boot turns with the foot.</summary>
    private const float AboveAnkle = 3;

    private static readonly (Joints Arm, Joints Leg) Limbs = SmallPainter.Limbs();

    /// <param name="isTurned">The same picture the other way round: a leg that walks to the other side.</param>
    public static SkelAttachment Of(SmallBone bone, SmallPart part, bool isTurned)
    {
        SKRect frame = part.Frame;
        if (part == SmallPart.Arm) return Limb(frame, isTurned, Limbs.Arm.Root, bone, Limbs.Arm.Bend.Y);
        if (part == SmallPart.Leg) return Limb(frame, isTurned, Limbs.Leg.Root, bone, Limbs.Leg.Bend.Y, Limbs.Leg.End.Y - AboveAnkle);

        (int cells, float[] rows, Func<float, (SmallBone, float)[]> hold) = part switch
        {
            _ when part == SmallPart.Skirt => (4, [105, 130], SkirtAt),
            _ when frame == SmallPart.Torso.Frame => (3, [88, 98, 108, 118, 132], TrunkAt),
            _ => (3, new float[] { 48, 65, 90, 120 }, (Func<float, (SmallBone, float)[]>)HairAt),
        };
        float[] columns = [.. Enumerable.Range(0, cells + 1).Select(i => float.Lerp(frame.Left, frame.Right, (float)i / cells))];
        return Span(frame, columns, [frame.Top, .. rows, frame.Bottom], at => isTurned ? at with { X = 2 * SmallPainter.Neck.X - at.X } : at, hold);
    }

    /// <summary>It is painted once and hangs from either side.</summary>
    private static SkelAttachment Limb(SKRect frame, bool isTurned, Vector2 root, SmallBone bone, params float[] joints)
    {
        Vector2 from = SmallSkeleton.At(bone);
        // Rows lie close to each other where a joint bends them.
        float[] rows = [frame.Top, .. joints.SelectMany(joint => new[] { joint - Soft, joint - Soft / 2, joint, joint + Soft / 2, joint + Soft }), frame.Bottom];
        return Span(frame, [frame.Left, frame.Right], rows, at => from + (at - root) * new Vector2(isTurned ? -1 : 1, 1), y =>
        {
            // The turn of each bone begins a little above its joint and is complete below it.
            float[] below = [1, .. joints.Select(joint => Smooth((y - joint) / (2 * Soft) + 0.5f)), 0];
            return [.. Enumerable.Range(0, joints.Length + 1).Select(i => (bone + i, below[i] - below[i + 1]))];
        });
    }

    /// <summary>What hangs from a head swings below the chin.</summary>
    private static (SmallBone, float)[] HairAt(float y)
    {
        float low = Smooth((y - 40) / 40);
        return [(SmallBone.Head, 1 - low), (SmallBone.Hair, low)];
    }

    /// <summary>The lower a hem is, the further it swings.</summary>
    private static (SmallBone, float)[] SkirtAt(float y)
    {
        float swings = Math.Clamp((y - 88) / 100, 0, 1);
        return [(SmallBone.Hips, 1 - swings), (SmallBone.Skirt, swings)];
    }

    /// <summary>The chest leans, the hips don't, and the tails of a coat swing.</summary>
    private static (SmallBone, float)[] TrunkAt(float y)
    {
        float low = Smooth((y - 90) / 18), swings = Math.Clamp((y - 105) / 100, 0, 1);
        return [(SmallBone.Trunk, 1 - low), (SmallBone.Hips, low - swings), (SmallBone.Skirt, swings)];
    }

    /// <param name="place">From the frame to the figure.</param>
    /// <param name="hold">The bones that hold a row, and how firmly.</param>
    private static SkelAttachment Span(SKRect frame, float[] columns, float[] rows, Func<Vector2, Vector2> place, Func<float, (SmallBone, float)[]> hold)
    {
        List<int> bones = [];
        List<float> places = [], uvs = [];
        foreach (float y in rows)
        {
            (SmallBone Bone, float Weight)[] holders = [.. hold(y).Where(holder => holder.Item2 > 0)];
            foreach (float x in columns)
            {
                uvs.AddRange([(x - frame.Left) / frame.Width, (y - frame.Top) / frame.Height]);
                bones.Add(holders.Length);
                Vector2 at = SmallSkeleton.Place(place(new Vector2(x, y)));
                foreach ((SmallBone bone, float weight) in holders)
                {
                    Vector2 seen = at - SmallSkeleton.Place(SmallSkeleton.At(bone));
                    bones.Add((int)bone);
                    places.AddRange([seen.X, seen.Y, weight]);
                }
            }
        }

        return new SkelAttachment
        {
            type = (byte)SkelAttachmentType.Mesh, vertexCount = uvs.Count / 2, uvs = [.. uvs], triangles = [.. Triangles(columns.Length, rows.Length)],
            vertices = new SkeletonBinary.Vertices { bones = [.. bones], vertices = [.. places] },
        };
    }

    private static IEnumerable<ushort> Triangles(int columns, int rows) =>
        from row in Enumerable.Range(0, rows - 1)
        from column in Enumerable.Range(0, columns - 1)
        let first = row * columns + column
        from corner in (int[])[first, first + 1, first + columns, first + 1, first + columns + 1, first + columns]
        select (ushort)corner;

    private static float Smooth(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }
}
