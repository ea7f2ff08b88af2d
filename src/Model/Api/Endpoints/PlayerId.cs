namespace Velmo;

/// <summary>Where the client reads the id that stands first in an endpoint's path. All three hold the same player after a login.</summary>
public enum PlayerId
{
    /// <summary>The path names no player, or one that the caller gives.</summary>
    None,

    /// <summary>The account stored on this device.</summary>
    Account,

    /// <summary>The registration among the user data.</summary>
    Registration,

    /// <summary>The game data among the user data.</summary>
    Gamedata,
}
