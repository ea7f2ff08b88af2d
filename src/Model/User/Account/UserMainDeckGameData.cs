namespace Velmo;

/// <summary>The new main deck.</summary>
[MessagePackObject(true)]
public sealed class UserMainDeckGameData
{
    public int deck;
}
