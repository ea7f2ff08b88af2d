namespace Velmo;

/// <summary>The songs that are open to the player.</summary>
[MessagePackObject(true)]
public sealed class UserMusicList
{
    public UserMusic[]? userMusics;
}
