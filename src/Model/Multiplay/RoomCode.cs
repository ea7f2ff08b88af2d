namespace Velmo.Multiplay;

/// <summary>What the room service answers. All else comes as an event.</summary>
public static class RoomCode
{
    public const short Ok = 0;

    /// <summary>It makes no sense, or not now.</summary>
    public const short Refused = -2;
    public const short Exists = 32766;
    public const short Full = 32765;
    public const short Closed = 32764;
    public const short ServiceFull = 32757;
    public const short NoMatch = 32760;
    public const short Missing = 32758;

    /// <summary>Who wants to come back has no place there any more.</summary>
    public const short NoPlace = 32748;
}
