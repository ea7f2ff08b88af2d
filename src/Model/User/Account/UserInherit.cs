namespace Velmo;

/// <summary>The id that moves the account together with a password.</summary>
[MessagePackObject(true)]
public sealed class UserInherit
{
    public string? inheritId;
}
