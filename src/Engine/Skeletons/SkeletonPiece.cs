/*
 * Gathers neighbouring slots, with all their triangles in one list of corners, so that they can be
 * drawn in one go. Begin empties a piece for its next use; after it come either Add, for pictures
 * that CanTake lets in, or AddOutline, for a shape that cuts. Look is asked at each drawing and
 * picks the material.
 */
using System.Runtime.InteropServices;

namespace Velmo.Engine;

internal enum SkeletonPieceKind
{
    Pictures,

    /// <summary>Its shape cuts all pieces up to <see cref="EndOfCut"/>.</summary>
    Cut,
    EndOfCut,
}

/// <summary>Slots that are drawn at once.</summary>
internal sealed class SkeletonPiece
{
    private static readonly ValueName Dark = "_Dark";
    private static readonly ValueName Hides = "_Hides";
    private static readonly Material Colored = new(Shader.Find("Velmo/Slot"));
    private static readonly Material Multiplied = new(Shader.Find("Velmo/Multiply"));

    private readonly List<int> slots = [];
    private readonly List<int> corners = [];
    private ShaderValues? values;

    /// <summary>The only slot, when that is painted in a way of its own.</summary>
    private SkeletonSlot? special;

    public SkeletonPieceKind Kind { get; private set; }

    public Texture Texture { get; private set; } = Texture.White;

    public int VertexCount { get; private set; }

    public List<int> Slots => slots;

    public ReadOnlySpan<int> Corners => CollectionsMarshal.AsSpan(corners);

    /// <summary>
    /// The lists are emptied but not replaced, so a piece that is used again keeps their memory.
    /// </summary>
    public void Begin(SkeletonPieceKind kind)
    {
        (Kind, Texture, VertexCount, special) = (kind, Texture.White, 0, null);
        slots.Clear();
        corners.Clear();
    }

    /// <summary>
    /// A special slot stays alone in its piece: plain, special, plain of one texture make three
    /// pieces.
    /// </summary>
    public bool CanTake(Texture texture, SkeletonSlot slot) => Kind == SkeletonPieceKind.Pictures && Texture == texture && special is null && !slot.IsSpecial;

    public void Add(Texture texture, int number, SkeletonSlot slot, PictureAttachment picture)
    {
        Texture = texture;
        if (slot.IsSpecial) special = slot;
        Add(number, picture.Shape, picture.Triangles);
    }

    /// <summary>
    /// The triangles follow the outline as it stands while gathering. Only corner numbers are kept;
    /// their places are worked out at each drawing.
    /// </summary>
    public void AddOutline(Skeleton skeleton, int number, SkeletonShape shape) =>
        Add(number, shape, Outline.Triangles(shape.Place(skeleton, skeleton.Slots[number])));

    /// <summary>Its own way to be painted, else that of its renderer.</summary>
    public (Material? Material, ShaderValues? Values) Look(Material? material, ShaderValues? rendererValues)
    {
        if (special is null) return (material, rendererValues);
        if (special.BlendMode == SlotBlendMode.Multiply) return (Multiplied, null);
        // Each piece has values of its own, so two special slots in one figure do not overwrite
        // each other's. They are set at each drawing, which lets the dark colour change without
        // gathering anew.
        values ??= new ShaderValues();
        values.Set(Dark, special.Dark);
        values.Set(Hides, special.BlendMode switch
        {
            SlotBlendMode.Normal => Vector4.UnitX,
            SlotBlendMode.Screen => Vector4.UnitY,
            _ => Vector4.Zero,
        });
        return (Colored, values);
    }

    private void Add(int number, SkeletonShape shape, ReadOnlySpan<int> triangles)
    {
        slots.Add(number);
        // Numbers within the shape become numbers within the piece: after 4 vertices, the triangle
        // 0, 1, 2 becomes 4, 5, 6. Hence VertexCount may grow only afterwards.
        foreach (int corner in triangles) corners.Add(VertexCount + corner);
        VertexCount += shape.CornerCount;
    }
}
