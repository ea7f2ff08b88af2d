namespace Velmo;

/// <summary>A lock of hair or a hem that knows which parts of the body it must stay out of.</summary>
public sealed class VelmoSpringBone : SpringBone
{
    [Flags]
    public enum ColliderFlag
    {
        Hip = 1,
        Chest = 2,
        L_Arm = 4,
        R_Arm = 8,
        L_Elbow = 16,
        R_Elbow = 32,
    }

    public ColliderFlag ColliderFlags { get; set; }
}
