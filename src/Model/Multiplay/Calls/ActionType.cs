namespace Velmo.Multiplay;

/// <summary>What somebody does before and in a concert, as others see it.</summary>
public enum ActionType
{
    Action = 0,
    Stamp = 1,
    LeftPenlight = 2,
    RightPenlight = 3,
    Move = 4,
    Item = 5,
    Gesture = 6,
    Jump = 7,
}
