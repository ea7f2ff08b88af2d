/*
 * Pairs a gacha ticket's id with a quantity for one user.
 */
namespace Velmo;

/// <summary>Gacha tickets held.</summary>
[MessagePackObject(true)]
public sealed class UserGachaTicket
{
    public long userId;
    public int gachaTicketId;
    public int quantity;
}
