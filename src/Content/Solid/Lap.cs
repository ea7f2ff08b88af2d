namespace Velmo.Content.Solid;

/// <summary>The joints of a skirt on somebody who sits: its front lies on the thighs and falls over the knees, its back hangs from the hips.</summary>
internal sealed class Lap(Skeleton skeleton)
{
    private const string Skirt = "skirt";

    /// <summary>On which side the legs carry each joint around the hips, from the middle to the person's left.</summary>
    private static readonly int[] Sides = [1, 1, 1, 0, 0, 0, -1, -1];

    /// <summary>Nobody who turns the joints of a skirt with the legs finds these.</summary>
    public string? NameOf(string bone) => bone.StartsWith(Skirt, StringComparison.Ordinal) ? $"lap{bone[Skirt.Length..]}" : null;

    /// <summary>A skirt stands off from legs that hang, not from those that it lies on: by so many degrees it is pressed down.</summary>
    public static float Press(string bone) => bone is "skirt0" or "skirt1" or "skirt7" ? 15 : 0;

    /// <summary>What carries a joint in place of the one above it.</summary>
    public Bone? Under(Bone bone)
    {
        if (NameOf(bone.Name) is null || Sides[bone.Name[Skirt.Length] - '0'] is not (not 0 and var side)) return null;
        return bone.Name[(Skirt.Length + 1)..] switch
        {
            "" => Of("thigh", side),
            ".2" => Of("shin", side),
            _ => null,
        };
    }

    private Bone Of(string name, int side) => skeleton.Bones[skeleton[name + BodyBones.End(side)]];
}
