namespace Velmo;

/// <summary>The player's practice tickets.</summary>
[MessagePackObject(true)]
public sealed class UserPracticeTicketList
{
    public UserPracticeTicket[]? userPracticeTickets;
}
