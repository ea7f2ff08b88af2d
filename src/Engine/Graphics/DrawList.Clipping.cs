namespace Velmo.Engine;

public sealed partial class DrawList
{
    internal const int ClipRows = 3;

    private readonly List<ClipArea> clipAreas = [default]; // The first stands for "nothing is cut".
    private readonly Stack<byte> outerClips = new();
    private byte clip;
    private byte maskDepth;
    private MaskStep maskStep;

    /// <summary>Cuts what follows to a rectangle, within the one that holds already. It takes no draw call.</summary>
    public void PushClip(ClipArea area)
    {
        outerClips.Push(clip);
        if (clip != 0) area = area with { Area = area.Area.Intersect(BoundsIn(area.WorldToArea, clipAreas[clip])) };
        if (clipAreas.Count > byte.MaxValue) return; // More areas in one camera than the vertices can name: the outer one holds.
        clipAreas.Add(area);
        clip = (byte)(clipAreas.Count - 1);
    }

    public void PopClip() => clip = outerClips.Pop();

    /// <summary>
    /// What is drawn until <see cref="EndMask"/> becomes a mask of any shape: from there to <see cref="PopMask"/> only the pixels that it
    /// covers more than half are drawn. Masks nest.
    /// </summary>
    public void BeginMask(bool isVisible) => maskStep = isVisible ? MaskStep.MarkAndShow : MaskStep.Mark;

    public void EndMask()
    {
        maskStep = MaskStep.None;
        maskDepth++;
    }

    public void PopMask()
    {
        maskStep = MaskStep.Lift;
        AddQuads(Texture.White, 0);
        maskStep = MaskStep.None;
        maskDepth--;
    }

    /// <summary>The box around an area, in another area's space: exact unless one is turned against the other.</summary>
    private static Rect BoundsIn(in Matrix4x4 worldToArea, in ClipArea outer)
    {
        Matrix4x4.Invert(outer.WorldToArea, out Matrix4x4 toWorld);
        Matrix4x4 across = toWorld * worldToArea;
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        for (int i = 0; i < 4; i++)
        {
            Vector2 corner = outer.Area.Min + outer.Area.Size * new Vector2(i & 1, i >> 1);
            Vector2 moved = Vector2.Transform(corner, across);
            (min, max) = (Vector2.Min(min, moved), Vector2.Max(max, moved));
        }

        return Rect.FromCorners(min, max);
    }

    private void ClearClips()
    {
        clipAreas.RemoveRange(1, clipAreas.Count - 1);
        outerClips.Clear();
        (clip, maskDepth, maskStep) = (0, 0, MaskStep.None);
    }
}
