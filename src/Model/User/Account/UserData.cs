namespace Velmo;

/// <summary>Another player's game data, inside a profile.</summary>
[MessagePackObject(true)]
public sealed class UserData
{
    public UserGamedata? userGamedata;
}
