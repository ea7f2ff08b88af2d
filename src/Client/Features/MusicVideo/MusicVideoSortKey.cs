namespace Velmo;

/// <summary>What music videos are ordered by. The toggles stand in this order.</summary>
public enum MusicVideoSortKey
{
    Default = 0,

    /// <summary>The oldest first.</summary>
    DeliveryOrder = 1,
}
