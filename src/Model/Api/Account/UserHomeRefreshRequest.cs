namespace Velmo;

/// <summary>Asks for what may have fallen due while the player was away.</summary>
[MessagePackObject(true)]
public sealed class UserHomeRefreshRequest
{
    /// <summary>Names of <see cref="RefreshableType"/>.</summary>
    public string[]? refreshableTypes;
}
