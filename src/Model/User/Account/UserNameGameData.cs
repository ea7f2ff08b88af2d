namespace Velmo;

/// <summary>The new name.</summary>
[MessagePackObject(true)]
public sealed class UserNameGameData
{
    public string? name;
}
