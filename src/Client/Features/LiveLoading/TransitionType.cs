namespace Velmo;

/// <summary>Where a live transition leads to.</summary>
public enum TransitionType
{
    Live = 0,
    VirtualArea = 1,
}
