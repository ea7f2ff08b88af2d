/*
 * Pairs a practice ticket's id with a quantity for one user.
 */
namespace Velmo;

/// <summary>Practice tickets held.</summary>
[MessagePackObject(true)]
public sealed class UserPracticeTicket
{
    public long userId;
    public int practiceTicketId;
    public int quantity;
}
