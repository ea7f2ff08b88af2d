namespace Velmo;

/// <summary>
/// How some of the crowd hold their arms at this moment. Angles are shares of <see cref="PenlightParameter.ROTATION_MULTIPLIER"/> radians: a
/// pitch bends towards the stage, a roll to the right. What is random tells how far people differ, in radians to both sides.
/// </summary>
public sealed class PenlightAnimationKey : PenlightKey
{
    public float ArmPitch { get; set; }

    public float ArmRoll { get; set; }

    /// <summary>Of the light against the arm.</summary>
    public float HandPitch { get; set; }

    /// <inheritdoc cref="HandPitch"/>
    public float HandRoll { get; set; }

    /// <summary>How far people look past the middle of the stage, in radians.</summary>
    public float YawOffset { get; set; }

    /// <summary>Above and before the place where somebody stands.</summary>
    public Vector3 ElbowPosition { get; set; } = Vector3.UnitY;

    /// <summary>What everybody looks at, seen from above: X and Z.</summary>
    public Vector2 CenterPosition { get; set; }

    /// <summary>Pitch and roll.</summary>
    public Vector2 ArmRandomness { get; set; }

    /// <inheritdoc cref="ArmRandomness"/>
    public Vector2 HandRandomness { get; set; }

    public float YawRandomness { get; set; }

    public float ArmLength { get; set; } = 1;

    public float HandLength { get; set; } = 0.2f;
}
