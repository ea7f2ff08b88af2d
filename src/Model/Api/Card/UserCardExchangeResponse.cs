namespace Velmo;

/// <summary>The reply to trading in cards.</summary>
[MessagePackObject(true)]
public sealed class UserCardExchangeResponse
{
    public UserDataAll? updatedResources;
}
