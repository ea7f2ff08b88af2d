/*
 * Draws a skeleton in two steps: the public Draw works out the axes of all bones in the world,
 * then goes through the pieces that SkeletonPieces has gathered. Pictures become triangles, while
 * a cut and its end open and close a mask around the pieces between them. Places, bends and
 * colours are read anew each time, so the pieces can stay as they are while the figure moves.
 */
namespace Velmo.Engine;

/// <summary>Adds a skeleton to a draw list. One for each skeleton, since it remembers what that shows.</summary>
public sealed class SkeletonPainter
{
    private readonly SkeletonPieces pieces = new();
    private BoneAxes[] bones = [];

    /// <param name="material">For all slots that have no way of their own to be painted.</param>
    public void Draw(DrawList list, Skeleton skeleton, Matrix4x4 toWorld, Material? material = null, ShaderValues? values = null)
    {
        // Mirrors the skeleton along its own axis, before it is placed in the world. The matrix is
        // a copy, so the caller's stays as it was.
        if (skeleton.FlipX) toWorld.X = -toWorld.X;
        if (skeleton.FlipY) toWorld.Y = -toWorld.Y;
        if (bones.Length != skeleton.Bones.Length) bones = new BoneAxes[skeleton.Bones.Length];
        for (int i = 0; i < bones.Length; i++) bones[i] = new BoneAxes(skeleton.Bones[i], toWorld);

        foreach (SkeletonPiece piece in pieces.Of(skeleton))
        {
            switch (piece.Kind)
            {
                case SkeletonPieceKind.Pictures:
                    (Material? ownMaterial, ShaderValues? ownValues) = piece.Look(material, values);
                    Draw(list, skeleton, piece, ownMaterial, ownValues);
                    break;
                case SkeletonPieceKind.Cut:
                    list.BeginMask(isVisible: false);
                    Draw(list, skeleton, piece, null, null);
                    list.EndMask();
                    break;
                case SkeletonPieceKind.EndOfCut:
                    list.PopMask();
                    break;
            }
        }
    }

    private void Draw(DrawList list, Skeleton skeleton, SkeletonPiece piece, Material? material, ShaderValues? values)
    {
        Span<Vertex> vertices = list.AddTriangles(piece.Texture, piece.VertexCount, piece.Corners, material, values);
        // Has to keep the order in which the slots were added, since the corner numbers of each
        // count on from those before it.
        foreach (int number in piece.Slots)
        {
            SkeletonSlot slot = skeleton.Slots[number];
            var attachment = (ShapeAttachment)slot.Attachment!;
            PictureAttachment? picture = attachment as PictureAttachment;
            Color color = picture is null ? Color.White : skeleton.Color * slot.Color * picture.Color;
            // A cutting shape has no picture, so it gets zeros, one for each corner. The length
            // also says how far to move on: after a slot with 4 corners the next one writes from
            // vertex 4.
            Vector2[] uvs = picture?.Uvs ?? new Vector2[attachment.Shape.CornerCount];
            attachment.Shape.Draw(vertices, bones, slot.Bone, skeleton.BendOf(attachment.Shape), color, uvs);
            vertices = vertices[uvs.Length..];
        }
    }
}
