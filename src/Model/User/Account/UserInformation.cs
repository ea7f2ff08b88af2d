namespace Velmo;

/// <summary>The player's registration and game data.</summary>
[MessagePackObject(true)]
public sealed class UserInformation
{
    public UserRegistration? userRegistration;
    public UserGamedata? userGamedata;
}
