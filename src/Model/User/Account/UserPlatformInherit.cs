namespace Velmo;

/// <summary>The account that a platform's sign-in leads to.</summary>
[MessagePackObject(true)]
public sealed class UserPlatformInherit
{
    public long userId;
}
