namespace Kt;

/// <summary>What happens at the end of a clip.</summary>
public enum PlayableAnimatorLoopType
{
    /// <summary>What the clip itself says: it begins anew or stops.</summary>
    FollowAnimationClip = 0,
    Loop = 1,
    Clamp = 2,
}
