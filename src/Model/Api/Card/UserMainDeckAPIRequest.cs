namespace Velmo;

/// <summary>Chooses the main deck.</summary>
[MessagePackObject(true)]
public sealed class UserMainDeckAPIRequest
{
    public UserMainDeckGameData? userGamedata;
}
