/*
 * Of compares the skeleton, its draw order and its attachments with what was gathered last, and
 * calls Gather only when one differs. Gather walks through the slots from back to front and starts
 * a piece through Next wherever the last cannot take a slot. Pieces are used again, and count says
 * how many are valid, so the returned span holds only until the next call.
 */
using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>
/// What a skeleton shows, gathered into as few pieces as can be: neighbours of one texture are drawn at once. It is gathered again only
/// when something else shows.
/// </summary>
internal sealed class SkeletonPieces
{
    private readonly List<SkeletonPiece> pieces = [];
    private SkeletonAttachment?[] shown = [];
    private Skeleton? gathered;
    private int[] order = [];
    private int count;

    public ReadOnlySpan<SkeletonPiece> Of(Skeleton skeleton)
    {
        if (!IsCurrent(skeleton)) Gather(skeleton);
        return CollectionsMarshal.AsSpan(pieces)[..count];
    }

    private bool IsCurrent(Skeleton skeleton)
    {
        // The order is compared as an array, not by its numbers, so a change of order must come as
        // a new array.
        if (gathered != skeleton || order != skeleton.DrawOrder) return false;
        for (int i = 0; i < shown.Length; i++)
            if (shown[i] != skeleton.Slots[i].Attachment) return false;
        return true;
    }

    private void Gather(Skeleton skeleton)
    {
        (gathered, order, count) = (skeleton, skeleton.DrawOrder, 0);
        if (shown.Length != skeleton.Slots.Length) shown = new SkeletonAttachment?[skeleton.Slots.Length];
        for (int i = 0; i < shown.Length; i++) shown[i] = skeleton.Slots[i].Attachment;

        ClippingAttachment? cut = null;
        foreach (int number in order)
        {
            SkeletonSlot slot = skeleton.Slots[number];
            switch (slot.Attachment)
            {
                // While one cut is open, a further one is passed over; cuts do not nest.
                case ClippingAttachment clipping when cut is null:
                    cut = clipping;
                    Next(SkeletonPieceKind.Cut).AddOutline(skeleton, number, clipping.Shape);
                    break;
                case PictureAttachment { Texture: { } texture } picture:
                    SkeletonPiece? last = count > 0 ? pieces[count - 1] : null;
                    if (last is null || !last.CanTake(texture, slot)) last = Next(SkeletonPieceKind.Pictures);
                    last.Add(texture, number, slot, picture);
                    break;
            }

            // Comes after the slot was added, so the end slot itself is still cut.
            if (cut?.EndSlot != number) continue;
            Next(SkeletonPieceKind.EndOfCut);
            cut = null;
        }

        // Closes a cut whose end slot did not come after it, so that the painter takes away each
        // mask it began.
        if (cut is not null) Next(SkeletonPieceKind.EndOfCut);
    }

    private SkeletonPiece Next(SkeletonPieceKind kind)
    {
        if (count == pieces.Count) pieces.Add(new SkeletonPiece());
        pieces[count].Begin(kind);
        return pieces[count++];
    }
}
