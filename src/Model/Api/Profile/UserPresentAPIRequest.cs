namespace Velmo;

/// <summary>Takes presents out of the box.</summary>
[MessagePackObject(true)]
public sealed class UserPresentAPIRequest
{
    public List<string>? presentIds;
}
