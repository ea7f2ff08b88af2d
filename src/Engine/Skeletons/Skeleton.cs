namespace Velmo.Engine;

/// <summary>A figure's bones and slots as they stand at this moment. Needs no running game.</summary>
public sealed class Skeleton
{
    private readonly Matrix3x2[] bones;
    private readonly Vector2[]?[] bends;
    private readonly bool[] isBent;
    private readonly SkeletonConstraint[] constraints;

    /// <summary>Bones that a constraint has moved go on following their parents as they stood beside them then.</summary>
    private readonly Matrix3x2?[] held;

    private SkeletonSkin? skin;

    public Skeleton(SkeletonData data)
    {
        Data = data;
        bones = new Matrix3x2[data.Bones.Count];
        held = new Matrix3x2?[data.Bones.Count];
        Poses = new BonePose[data.Bones.Count];
        Slots = [.. data.Slots.Select(static slot => new SkeletonSlot(slot))];
        DrawOrder = data.RestOrder;
        bends = new Vector2[data.ShapeCount][];
        isBent = new bool[data.ShapeCount];
        IK = data.IK.ConvertAll(static file => new IKConstraint(file));
        Transforms = data.Transforms.ConvertAll(static file => new TransformConstraint(file));
        Paths = data.Paths.ConvertAll(static file => new PathConstraint(file));
        constraints = [.. IK.Concat<SkeletonConstraint>(Transforms).Concat(Paths).OrderBy(static constraint => constraint.Order)];
        ShowAttachments(anew: true);
        Pose(null);
    }

    public SkeletonData Data { get; }

    /// <summary>Multiplied with everything that it shows.</summary>
    public Color Color { get; set; } = Color.White;

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    public SkeletonSlot[] Slots { get; }

    /// <summary>The numbers of all slots, those behind first.</summary>
    public int[] DrawOrder { get; internal set; }

    /// <summary>Worn over the default one.</summary>
    public SkeletonSkin? Skin
    {
        get => skin;
        set
        {
            skin = value;
            ShowAttachments(anew: true);
        }
    }

    /// <summary>Each bone as the skeleton sees it, before it is mirrored.</summary>
    public ReadOnlySpan<Matrix3x2> Bones => bones;

    internal BonePose[] Poses { get; }

    internal List<IKConstraint> IK { get; }

    internal List<TransformConstraint> Transforms { get; }

    internal List<PathConstraint> Paths { get; }

    /// <summary>Stands as animations say; where none says anything, as at rest.</summary>
    public void Pose(SkeletonTracks? tracks)
    {
        Data.RestPoses.CopyTo(Poses);
        foreach (SkeletonSlot slot in Slots) slot.Rest();
        foreach (SkeletonConstraint constraint in constraints) constraint.Rest();
        DrawOrder = Data.RestOrder;
        Array.Clear(isBent);
        tracks?.Apply(this);
        ShowAttachments(anew: false);
        if (constraints.Length > 0) Array.Clear(held);
        PlaceBones(0);
        foreach (SkeletonConstraint constraint in constraints) constraint.Apply(this);
    }

    /// <summary>How a shape is bent now; empty when it is not.</summary>
    internal ReadOnlySpan<Vector2> BendOf(SkeletonShape shape) => isBent[shape.Number] ? bends[shape.Number] : default;

    /// <summary>The same to be written, zero at first.</summary>
    internal Span<Vector2> Bend(SkeletonShape shape)
    {
        Vector2[] bend = bends[shape.Number] ??= new Vector2[shape.BendCount];
        if (!isBent[shape.Number]) Array.Clear(bend);
        isBent[shape.Number] = true;
        return bend;
    }

    /// <summary>Puts a bone somewhere, as the skeleton sees it. All that hangs on it follows.</summary>
    internal void Hold(int bone, in Matrix3x2 place)
    {
        bones[bone] = place;
        Matrix3x2 parent = bone == 0 ? Matrix3x2.Identity : bones[Data.Bones[bone].parent];
        held[bone] = Matrix3x2.Invert(parent, out Matrix3x2 inverse) ? place * inverse : null;
        PlaceBones(bone + 1);
    }

    /// <summary>Lets a bone stand as its pose says, after that has changed.</summary>
    internal void PlaceByPose(int bone)
    {
        held[bone] = null;
        PlaceBones(bone);
    }

    private void PlaceBones(int first)
    {
        for (int i = first; i < bones.Length; i++)
        {
            SkelBone file = Data.Bones[i];
            if (held[i] is { } place) bones[i] = i == 0 ? place : place * bones[file.parent];
            else bones[i] = i == 0 ? Poses[0].Matrix : Poses[i].Under(bones[file.parent], (BoneTransformMode)file.transformMode);
        }
    }

    private void ShowAttachments(bool anew)
    {
        for (int i = 0; i < Slots.Length; i++)
        {
            SkeletonSlot slot = Slots[i];
            if (!anew && ReferenceEquals(slot.Key, slot.ShownKey)) continue;
            slot.ShownKey = slot.Key;
            slot.Attachment = slot.Key is null ? null : skin?.Find(i, slot.Key) ?? Data.Skins[0].Find(i, slot.Key);
        }
    }
}
