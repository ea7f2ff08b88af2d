namespace Velmo.Content.Small;

/// <summary>The bones of every small figure, parents first. "Far" is the side that is turned away: the left one of the picture.</summary>
internal enum SmallBone
{
    /// <summary>On the ground between the feet.</summary>
    Root,
    Hips,
    Trunk,
    Head,

    /// <summary>As large as nothing from behind.</summary>
    Face,

    /// <summary>What hangs from the head swings around its nape.</summary>
    Hair,
    Skirt,
    ArmFar,
    ForearmFar,
    ArmNear,
    ForearmNear,
    ThighFar,
    ShinFar,
    FootFar,
    ThighNear,
    ShinNear,
    FootNear,

    /// <summary>In the near hand. What lies there does not turn with the arm.</summary>
    Held,
}
