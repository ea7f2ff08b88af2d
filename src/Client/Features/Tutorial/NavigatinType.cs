namespace Velmo;

/// <summary>What new players are led to, one after the other. Each has a balloon.</summary>
public enum NavigatinType
{
    live = 0,
    mission = 1,
    story = 2,
    end = 3,
    liveBonus = 4,
}
