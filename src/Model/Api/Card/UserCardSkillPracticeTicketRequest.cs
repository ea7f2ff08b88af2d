namespace Velmo;

/// <summary>Trains a card's skill with tickets.</summary>
[MessagePackObject(true)]
public sealed class UserCardSkillPracticeTicketRequest
{
    public UserResource[]? costs;
}
