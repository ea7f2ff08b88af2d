namespace Velmo.Engine;

public sealed partial class DrawList
{
    internal const int ClipRows = 3;

    private static readonly Material WholeTarget = new(Shader.Find("Velmo/Screen"));

    private readonly List<ClipArea> clipAreas = [default]; // The first stands for "nothing is cut".
    private readonly Stack<byte> outerClips = new();
    private Vector4[] clips = new Vector4[ClipRows * 8];
    private byte clip;
    private byte maskDepth;
    private MaskStep maskStep;

    /// <summary>Something in it reads the table of styles, clip areas and bones.</summary>
    internal bool NeedsTable => styleRowCount > StyleRows || clipAreas.Count > 1 || boneRowCount > 0;

    /// <summary>
    /// The areas as the shader reads them: two rows that lead to a place from the area's middle, then half its size and the fade, or the radii of
    /// round corners as numbers below -1.
    /// </summary>
    internal ReadOnlySpan<Vector4> Clips
    {
        get
        {
            if (clips.Length < clipAreas.Count * ClipRows) clips = new Vector4[clipAreas.Count * ClipRows * 2];
            clips[2] = new Vector4(1, 1, 0, 0); // Everything lies at the middle of the first.
            for (int i = 1; i < clipAreas.Count; i++)
            {
                (Rect area, Matrix4x4 to, Vector2 fade, Vector2 corners) = clipAreas[i];
                Vector2 edge = corners == Vector2.Zero ? fade : -Vector2.One - corners;
                clips[i * ClipRows] = new Vector4(to.M11, to.M21, to.M31, to.M41 - area.Center.X);
                clips[i * ClipRows + 1] = new Vector4(to.M12, to.M22, to.M32, to.M42 - area.Center.Y);
                clips[i * ClipRows + 2] = new Vector4(area.Size / 2, edge.X, edge.Y);
            }

            return clips.AsSpan(0, clipAreas.Count * ClipRows);
        }
    }

    /// <summary>Cuts what follows to a rectangle, within the one that holds already. It takes no draw call.</summary>
    public void PushClip(ClipArea area)
    {
        fits = false;
        outerClips.Push(clip);
        if (clip != 0) area = area with { Area = area.Area.Intersect(BoundsIn(area.WorldToArea, clipAreas[clip])) };
        if (clipAreas.Count > byte.MaxValue) return; // More areas in one camera than the vertices can name: the outer one holds.
        clipAreas.Add(area);
        clip = (byte)(clipAreas.Count - 1);
    }

    public void PopClip() => clip = outerClips.Pop();

    /// <summary>Whether the next area keeps its round corners: nothing else cuts yet, and there is room for one more.</summary>
    internal bool CanCutSoftly => clip == 0 && clipAreas.Count <= byte.MaxValue;

    /// <summary>The last area that was begun, for <see cref="MoveClip"/>.</summary>
    internal int LastClip => clipAreas.Count - 1;

    /// <summary>Areas were moved since they were sent.</summary>
    internal bool HasMovedClips { get; set; }

    /// <summary>Cuts elsewhere, without drawing anything again.</summary>
    internal void MoveClip(int index, in ClipArea area)
    {
        if (clipAreas[index] == area) return;
        (clipAreas[index], HasMovedClips) = (area, true);
    }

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
        Span<Vertex> target = AddQuads(Texture.White, 1, WholeTarget);
        for (int i = 0; i < 4; i++) target[i] = new Vertex(new Vector3(i < 2 ? -1 : 1, i is 1 or 2 ? 1 : -1, 0), Color.White, default);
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
