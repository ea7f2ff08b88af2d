namespace Velmo;

/// <summary>What a card has gained by practice.</summary>
[MessagePackObject(true)]
public sealed class UserCardPracticeTicketResponse
{
    public UpdateExpResult? updateExpResult;
    public UserDataAll? updatedResources;
}
