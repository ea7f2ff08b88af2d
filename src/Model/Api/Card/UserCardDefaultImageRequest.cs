namespace Velmo;

/// <summary>Chooses the picture that a card shows: see the constants of <see cref="UserCard"/>.</summary>
[MessagePackObject(true)]
public sealed class UserCardDefaultImageRequest
{
    public string? defaultImage;
}
