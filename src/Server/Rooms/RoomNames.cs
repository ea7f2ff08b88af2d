namespace Velmo.Server.Rooms;

/// <summary>What a player is called in rooms follows the rules of names. Whoever breaks them goes by the name of the account.</summary>
internal sealed class RoomNames(Func<string, bool> isName, Func<long, string> nameOf)
{
    public string Check(string userId, string wished) => isName(wished) ? wished : nameOf(long.Parse(userId));
}
