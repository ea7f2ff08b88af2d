namespace Velmo;

/// <summary>The player's skill practice tickets.</summary>
[MessagePackObject(true)]
public sealed class UserSkillPracticeTicketList
{
    public UserSkillPracticeTicket[]? userSkillPracticeTickets;
}
