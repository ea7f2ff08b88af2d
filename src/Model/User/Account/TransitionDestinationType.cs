namespace Velmo;

/// <summary>Where a banner leads.</summary>
public enum TransitionDestinationType
{
    gacha = 0,
    @event = 1,
    information = 2,
    virtual_live = 3,
}
