namespace Velmo.Content.Small;

/// <summary>
/// What a motion can ask of a figure. Angles are degrees, forwards above 0; ways are units of the painter, upwards and forwards above 0.
/// It is told as seen from the front: there the near arm is on the right, so lifted to the side it goes backwards, and the far one forwards.
/// </summary>
internal enum Move
{
    /// <summary>The hips. Feet stay where they stand: the legs bend for it.</summary>
    Up,
    Along,

    /// <summary>Pressed together from above, as before a jump.</summary>
    Squash,
    Lean,
    Head,
    HeadUp,

    /// <summary>Beside hanging straight down.</summary>
    Hair,

    /// <summary>How far the hem of a long skirt swings, beside following the knees.</summary>
    Skirt,
    ArmNear,
    ElbowNear,
    ArmFar,
    ElbowFar,

    /// <summary>Where a foot is, from below its hip, and degrees by which the heel is lifted.</summary>
    StepNear,
    LiftNear,
    HeelNear,
    StepFar,
    LiftFar,
    HeelFar,

    /// <summary>How far they tilt what they hold.</summary>
    Tilt,
    Count,
}
