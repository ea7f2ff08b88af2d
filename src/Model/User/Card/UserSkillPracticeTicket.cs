/*
 * Pairs a skill practice ticket's id with a quantity for one user.
 */
namespace Velmo;

/// <summary>Skill practice tickets held.</summary>
[MessagePackObject(true)]
public sealed class UserSkillPracticeTicket
{
    public long userId;
    public int skillPracticeTicketId;
    public int quantity;
}
