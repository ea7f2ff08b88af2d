namespace Velmo;

/// <summary>What menus tell of concerts at which the player has not been yet.</summary>
public enum VirtualLiveState
{
    None = 0,
    HeldSoon = 1,
    InSession = 2,
}
