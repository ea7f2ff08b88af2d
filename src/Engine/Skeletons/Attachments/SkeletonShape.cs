using System.Buffers;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Velmo.Engine;

/// <summary>Corners that follow one bone or several, and can be bent by animations. Meshes that lean on others share theirs.</summary>
public sealed class SkeletonShape
{
    /// <summary>As the slot's bone sees them; none when each corner has bones of its own.</summary>
    private readonly Vector2[] corners = [];

    private readonly int[] holdersPerCorner = [];
    private readonly Holder[] holders = [];

    /// <param name="number">Among all shapes of its skeleton: by it an animation's bending finds it.</param>
    /// <exception cref="InvalidDataException">A corner asks for a bone that does not exist.</exception>
    internal SkeletonShape(SkeletonBinary.Vertices file, int cornerCount, int boneCount, int number)
    {
        (CornerCount, Number) = (cornerCount, number);
        if (file.bones is null)
        {
            if (file.vertices.Length != cornerCount * 2) throw new InvalidDataException($"{file.vertices.Length} numbers are not {cornerCount} corners");
            corners = MemoryMarshal.Cast<float, Vector2>(file.vertices).ToArray();
            return;
        }

        holdersPerCorner = new int[cornerCount];
        holders = new Holder[file.vertices.Length / 3];
        int at = 0, holder = 0;
        for (int corner = 0; corner < cornerCount; corner++)
        {
            int count = holdersPerCorner[corner] = at < file.bones.Length ? file.bones[at++] : -1;
            if (count < 0 || at + count > file.bones.Length || holder + count > holders.Length) throw new InvalidDataException("corners lack the bones that hold them");
            for (; count > 0; count--, holder++)
            {
                int bone = SkeletonData.Checked(file.bones[at++], boneCount, "bone");
                float weight = file.vertices[holder * 3 + 2];
                holders[holder] = new Holder(bone, new Vector2(file.vertices[holder * 3], file.vertices[holder * 3 + 1]) * weight, weight);
            }
        }
    }

    /// <summary>A rigid one.</summary>
    internal SkeletonShape(Vector2[] corners, int number) => (this.corners, CornerCount, Number) = (corners, corners.Length, number);

    public int CornerCount { get; }

    internal int Number { get; }

    /// <summary>How many places an animation can bend: one for each bone that holds a corner.</summary>
    internal int BendCount => Math.Max(corners.Length, holders.Length);

    /// <summary>Where its corners are now, as the skeleton sees them.</summary>
    public Vector2[] Place(Skeleton skeleton, SkeletonSlot slot)
    {
        var places = new Vector2[CornerCount];
        Place(skeleton, slot, places);
        return places;
    }

    /// <summary>The same without garbage.</summary>
    public void Place(Skeleton skeleton, SkeletonSlot slot, Span<Vector2> places)
    {
        BoneAxes[] bones = ArrayPool<BoneAxes>.Shared.Rent(skeleton.Bones.Length);
        Vertex[] vertices = ArrayPool<Vertex>.Shared.Rent(CornerCount);
        for (int i = 0; i < skeleton.Bones.Length; i++) bones[i] = new BoneAxes(skeleton.Bones[i], Matrix4x4.Identity);
        Draw(vertices, bones, slot.Bone, skeleton.BendOf(this), default, places[..CornerCount]);
        for (int i = 0; i < CornerCount; i++) places[i] = new Vector2(vertices[i].Position.X, vertices[i].Position.Y);
        ArrayPool<BoneAxes>.Shared.Return(bones);
        ArrayPool<Vertex>.Shared.Return(vertices);
    }

    internal void Draw(Span<Vertex> vertices, ReadOnlySpan<BoneAxes> bones, int slotBone, ReadOnlySpan<Vector2> bend, Color color, ReadOnlySpan<Vector2> uvs)
    {
        vertices = vertices[..uvs.Length];
        if (holders.Length == 0)
        {
            BoneAxes bone = bones[slotBone];
            for (int i = 0; i < vertices.Length; i++) Write(ref vertices[i], bone.Place(bend.IsEmpty ? corners[i] : corners[i] + bend[i]), color, uvs[i]);
            return;
        }

        int at = 0;
        for (int i = 0; i < vertices.Length; i++)
        {
            Vector128<float> place = default;
            for (int end = at + holdersPerCorner[i]; at < end; at++)
            {
                ref readonly Holder holder = ref holders[at];
                Vector2 held = bend.IsEmpty ? holder.Place : holder.Place + bend[at] * holder.Weight;
                place = bones[holder.Bone].Add(place, held, holder.Weight);
            }

            Write(ref vertices[i], place, color, uvs[i]);
        }
    }

    private static void Write(ref Vertex vertex, Vector128<float> place, Color color, Vector2 uv)
    {
        vertex.Position = place.AsVector3();
        vertex.Color = color;
        vertex.Uv = uv;
        vertex.Style = default;
    }

    /// <summary>A bone that holds a corner, with the corner as it sees it, multiplied by the weight.</summary>
    private readonly record struct Holder(int Bone, Vector2 Place, float Weight);
}
