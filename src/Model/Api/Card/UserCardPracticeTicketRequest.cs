namespace Velmo;

/// <summary>Trains a card with practice tickets.</summary>
[MessagePackObject(true)]
public sealed class UserCardPracticeTicketRequest
{
    public UserResource[]? costs;
}
