using System.Runtime.CompilerServices;

namespace Velmo.Engine;

/// <summary>
/// A skeleton ready to be played. Any number of figures share it. One that wears other pictures has data of its own, with the same bones
/// and animations.
/// </summary>
public sealed class SkeletonData
{
    private readonly List<SkeletonAnimation> animations;

    /// <summary>What was read of packs, for all figures on these bones.</summary>
    private readonly ConditionalWeakTable<TextAsset, List<SkeletonAnimation>> packs;

    /// <exception cref="InvalidDataException">It refers to something that it does not have.</exception>
    public SkeletonData(SkelFile file, IReadOnlyList<SpriteAtlas> atlases)
    {
        packs = [];
        (Width, Height) = (file.width, file.height);
        (Bones, Slots, Events) = (file.bones, file.slots, file.events);
        (IK, Transforms, Paths) = (file.ik, file.transform, file.path);
        CheckReferences();
        RestPoses = [.. Bones.Select(static bone => new BonePose(bone))];
        RestOrder = [.. Enumerable.Range(0, Slots.Count)];
        (Skins, ShapeCount) = new SkinBuilder(file.defaultSkin, file.skins, atlases, Slots.Count, Bones.Count).Build();
        animations = file.animationList.animations.ConvertAll(animation => new SkeletonAnimation(animation, this));
    }

    private SkeletonData(SkeletonData other, SkeletonSkin[] skins)
    {
        (Width, Height) = (other.Width, other.Height);
        (Bones, Slots, Events) = (other.Bones, other.Slots, other.Events);
        (IK, Transforms, Paths) = (other.IK, other.Transforms, other.Paths);
        (RestPoses, RestOrder) = (other.RestPoses, other.RestOrder);
        (Skins, ShapeCount) = (skins, other.ShapeCount);
        animations = [.. other.animations];
        packs = other.packs;
    }

    /// <summary>The room that it takes at rest, in its own units.</summary>
    public float Width { get; }

    /// <inheritdoc cref="Width"/>
    public float Height { get; }

    public IReadOnlyList<SkelBone> Bones { get; }

    public IReadOnlyList<SkelSlot> Slots { get; }

    public IReadOnlyList<SkelEvent> Events { get; }

    /// <summary>The default one first: it shows wherever another one has nothing.</summary>
    public SkeletonSkin[] Skins { get; }

    /// <summary>Those of the file, then those of packs.</summary>
    public IReadOnlyList<SkeletonAnimation> Animations => animations;

    internal List<SkelIKConstraint> IK { get; }

    internal List<SkelTransformConstraint> Transforms { get; }

    internal List<SkelPathConstraint> Paths { get; }

    internal BonePose[] RestPoses { get; }

    /// <summary>Of all skins together.</summary>
    internal int ShapeCount { get; }

    internal int[] RestOrder { get; }

    /// <summary>What was added last counts: so a figure moves in its own way under a name that everybody has.</summary>
    public SkeletonAnimation? FindAnimation(string name)
    {
        for (int i = animations.Count - 1; i >= 0; i--)
            if (animations[i].Name == name) return animations[i];
        return null;
    }

    /// <exception cref="InvalidDataException">The pack moves something that this skeleton lacks; then nothing of it is added.</exception>
    public void Add(SkelAnimationList pack) => animations.AddRange(Fit(pack));

    /// <inheritdoc cref="Read"/>
    public void Add(TextAsset pack) => animations.AddRange(Read(pack));

    /// <summary>The animations of a pack. The first time takes some milliseconds, on any thread.</summary>
    /// <exception cref="InvalidDataException">The pack is damaged, or moves something that this skeleton lacks.</exception>
    public IReadOnlyList<SkeletonAnimation> Read(TextAsset pack) =>
        packs.GetValue(pack, it => Fit(SkelAnimationList.Read(new MemoryStream(it.Bytes, writable: false))));

    /// <summary>The same skeleton in other pictures. Later packs are its own.</summary>
    internal SkeletonData Wearing(SkelSkin defaultSkin, List<SkelSkin> skins, IReadOnlyList<SpriteAtlas> atlases) =>
        new(this, new SkinBuilder(defaultSkin, skins, atlases, Slots.Count, Bones.Count).Build().Skins);

    internal SkeletonData Copy() => new(this, Skins);

    /// <summary>A number that a file gives for one of so many things.</summary>
    internal static int Checked(int number, int count, string what) =>
        (uint)number < (uint)count ? number : throw new InvalidDataException($"there is no {what} {number}, only {count} of them");

    internal static Color ColorOf(int rgba) =>
        new Vector4((rgba >> 24) & 255, (rgba >> 16) & 255, (rgba >> 8) & 255, rgba & 255) / 255;

    private List<SkeletonAnimation> Fit(SkelAnimationList pack) => pack.animations.ConvertAll(animation => new SkeletonAnimation(animation, this));

    private void CheckReferences()
    {
        for (int i = 1; i < Bones.Count; i++) Checked(Bones[i].parent, i, "earlier bone");
        foreach (SkelSlot slot in Slots) Checked(slot.bone, Bones.Count, "bone");
        foreach ((int[] bones, int target) in IK.Select(static it => (it.bones, it.target)).Concat(Transforms.Select(static it => (it.bones, it.target))))
        {
            Checked(target, Bones.Count, "bone");
            foreach (int bone in bones) Checked(bone, Bones.Count, "bone");
        }

        foreach (SkelPathConstraint path in Paths)
        {
            Checked(path.target, Slots.Count, "slot");
            foreach (int bone in path.bones) Checked(bone, Bones.Count, "bone");
        }
    }
}
