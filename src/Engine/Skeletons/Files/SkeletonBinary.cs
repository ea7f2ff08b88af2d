namespace Velmo.Engine;

/// <summary>
/// Takes animations out of a binary skeleton file, just as they are stored, and writes some of them as an animation pack: a count, then
/// each animation. Skeletons load packs as further motions.
/// </summary>
public sealed class SkeletonBinary
{
    public const int BONE_ROTATE = 0;
    public const int BONE_TRANSLATE = 1;
    public const int BONE_SCALE = 2;
    public const int BONE_SHEAR = 3;
    public const int SLOT_ATTACHMENT = 0;
    public const int SLOT_COLOR = 1;
    public const int SLOT_TWO_COLOR = 2;
    public const int PATH_POSITION = 0;
    public const int PATH_SPACING = 1;
    public const int PATH_MIX = 2;
    public const int CURVE_LINEAR = 0;
    public const int CURVE_STEPPED = 1;
    public const int CURVE_BEZIER = 2;

    private Dictionary<string, SkelAnimation> skelAnimationMap = [];

    /// <summary>Of the last read.</summary>
    public SkelAnimationList AnimationList { get; private set; } = new();

    /// <summary>Passes over all that comes before the animations: the stream then stands at their count.</summary>
    public Stream SeekAnimationHead(Stream input)
    {
        ArgumentNullException.ThrowIfNull(input);
        var file = new SkelFile();
        file.AcceptUpToAnimations(new SkelReader(input), input);
        Log.Info($"hash:{file.hash} version:{file.version} \nwidth:{file.width} height:{file.height}\nnonessential:{file.nonessential}");
        return input;
    }

    public Stream ReadAll(Stream input)
    {
        DumpAnimation(SeekAnimationHead(input));
        return input;
    }

    /// <summary>Reads a stream that stands at the count of animations.</summary>
    public void DumpAnimation(Stream input)
    {
        AnimationList = SkelAnimationList.Read(input);
        skelAnimationMap = [];
        foreach ((int index, SkelAnimation animation) in AnimationList.animations.Index())
        {
            skelAnimationMap.TryAdd(animation.s_name ?? "", animation);
            Log.Info($"Animation{index}:{animation.s_name}\n{Counts(animation)}");
        }
    }

    /// <summary>Names that were not read are left out; one that stands twice in the file means its first animation.</summary>
    public void WriteSelectedAnimation(Stream output, List<string> selectedList)
    {
        Log.Info("WriteSelectedAnimation Start");
        var pack = new SkelAnimationList();
        foreach (string name in selectedList)
            if (skelAnimationMap.TryGetValue(name, out SkelAnimation? animation)) pack.animations.Add(animation);
        pack.Write(output);
        foreach (SkelAnimation animation in pack.animations) Log.Info($"Animation:{animation.s_name}\n{Counts(animation)}");
    }

    private static string Counts(SkelAnimation animation) =>
        $"slotTimeLinesCount {animation.slot.vi_slotCount} \nboneTimeLinesCount {animation.bone.vi_boneCount} \nikTimeLinesCount {animation.ik.vi_ikCount} \n"
        + $"transformTimeLinesCount {animation.transform.vi_transformCount} \npathTimeLinesCount {animation.path.vi_pathCount} \n"
        + $"deformTimeLinesCount {animation.skin.vi_skinCount} \ndrawOrderCount {animation.drawOrder.vi_drawOrderCount} \n"
        + $"eventCount {animation.events.vi_eventCount} \n";

    /// <summary>The corners of a shape.</summary>
    public sealed class Vertices
    {
        /// <summary>None: the corners lie on the slot's bone. Else for each corner how many bones hold it, then their numbers.</summary>
        public int[]? bones;

        /// <summary>x and y of each corner; or, for each bone that holds it, x and y as that bone sees them and its weight.</summary>
        public float[] vertices = [];
    }
}
