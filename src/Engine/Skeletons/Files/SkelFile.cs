namespace Velmo.Engine;

/// <summary>
/// All that a skeleton file holds, as it lies there: a skeleton in its rest pose, what it wears, how it moves. The text form is the same
/// record as JSON.
/// </summary>
public sealed class SkelFile
{
    public string? hash;
    public string? version = "3.6";
    public float width;
    public float height;

    /// <summary>Whether the file also holds what only editors need.</summary>
    public bool nonessential;

    public float fps;
    public string? imagesPath;

    /// <summary>Parents first.</summary>
    public List<SkelBone> bones = [];

    /// <summary>In the order in which they are drawn.</summary>
    public List<SkelSlot> slots = [];

    public List<SkelIKConstraint> ik = [];
    public List<SkelTransformConstraint> transform = [];
    public List<SkelPathConstraint> path = [];

    /// <summary>What shows whichever other skin is worn.</summary>
    public SkelSkin defaultSkin = new() { name = DefaultSkinName };

    public List<SkelSkin> skins = [];
    public List<SkelEvent> events = [];
    public SkelAnimationList animationList = new();

    public const string DefaultSkinName = "default";

    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    /// <exception cref="EndOfStreamException">It is cut off.</exception>
    public static SkelFile Read(Stream input, BinaryOffsetData? offsets = null)
    {
        var file = new SkelFile();
        var reader = new SkelReader(input);
        file.AcceptUpToAnimations(reader, input, offsets);
        file.animationList.Accept(reader);
        return file;
    }

    /// <summary>Only what it wears, out of a file that has been read before.</summary>
    public static SkelFile ReadSkins(Stream input, BinaryOffsetData offsets)
    {
        var file = new SkelFile();
        var reader = new SkelReader(input);
        input.Position = 0;
        file.AcceptHeader(reader);
        input.Position = offsets.defaultSkinPosition;
        file.AcceptSkins(reader, input, offsets);
        return file;
    }

    public void Write(Stream output)
    {
        var writer = new SkelWriter(output);
        AcceptUpToAnimations(writer, output);
        animationList.Accept(writer);
    }

    public void ScaleBy(float scale)
    {
        var scaler = new SkelScaler(scale);
        AcceptUpToAnimations(scaler, Stream.Null);
        animationList.Accept(scaler);
        foreach (SkelAnimationPathTimelineSet set in animationList.animations.SelectMany(static animation => animation.path.timelineSets))
            if (set.vi_pathIndex < path.Count) path[set.vi_pathIndex].Scale(set, scaler);
    }

    private void AcceptHeader(SkelPass pass)
    {
        pass.String(ref hash);
        pass.String(ref version);
        pass.Float(ref width);
        pass.Float(ref height);
        pass.Bool(ref nonessential);
        pass.IsNonessential = nonessential;
        pass.IsOldLayout = version?.StartsWith("3.5", StringComparison.Ordinal) ?? false;
        if (!nonessential) return;
        pass.Float(ref fps);
        pass.String(ref imagesPath);
    }

    /// <param name="stream">Whose positions are noted as <paramref name="offsets"/>.</param>
    internal void AcceptUpToAnimations(SkelPass pass, Stream stream, BinaryOffsetData? offsets = null)
    {
        offsets ??= new BinaryOffsetData();
        AcceptHeader(pass);
        offsets.bonesPosition = stream.Position;
        pass.List(bones, bone => bone.Accept(pass, isRoot: ReferenceEquals(bone, bones[0])));
        offsets.slotsPosition = stream.Position;
        pass.List(slots, slot => slot.Accept(pass));
        offsets.ikPosition = stream.Position;
        pass.List(ik, constraint => constraint.Accept(pass));
        offsets.transformPosition = stream.Position;
        pass.List(transform, constraint => constraint.Accept(pass));
        offsets.pathPosition = stream.Position;
        pass.List(path, constraint => constraint.Accept(pass));
        AcceptSkins(pass, stream, offsets);
        offsets.linkedMeshesPosition = offsets.eventsPosition = stream.Position;
        pass.List(events, it => it.Accept(pass));
        offsets.animationsPosition = stream.Position;
    }

    private void AcceptSkins(SkelPass pass, Stream stream, BinaryOffsetData offsets)
    {
        offsets.defaultSkinPosition = stream.Position;
        defaultSkin.Accept(pass);
        offsets.skinPosition = stream.Position;
        pass.List(skins, skin =>
        {
            pass.String(ref skin.name);
            skin.Accept(pass);
        });
    }
}
