namespace Velmo;

/// <summary>Which tracks of a show's timelines move somebody.</summary>
public sealed class MotionInfo
{
    public MotionType motionType;
    public int[] uniqueCharacterIds = [];

    public MotionType MotionType => motionType;

    public int[] UniqueCharacterIds => uniqueCharacterIds;
}
