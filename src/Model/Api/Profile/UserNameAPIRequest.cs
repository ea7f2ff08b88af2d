/*
 * Nests the new name in userGamedata instead of sending it bare.
 */
namespace Velmo;

/// <summary>Changes the player's name.</summary>
[MessagePackObject(true)]
public sealed class UserNameAPIRequest
{
    public UserNameGameData? userGamedata;

    /// <summary>
    /// Marks the constructor that MessagePack is to use.
    /// </summary>
    [SerializationConstructor]
    public UserNameAPIRequest()
    {
    }

    public UserNameAPIRequest(string? userName) => userGamedata = new UserNameGameData { name = userName };
}
