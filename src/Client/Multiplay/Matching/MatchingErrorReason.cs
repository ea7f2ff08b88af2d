namespace Velmo.Multiplay;

/// <summary>Why somebody has not come into a room.</summary>
public enum MatchingErrorReason
{
    JoinFailed = 0,
    CreateFailed = 1,
    LackOfTotalPower = 2,
    RoomNotFound = 3,
    RoomFull = 4,
}
