namespace Velmo;

/// <summary>What an endpoint's path is relative to.</summary>
public enum EndpointRoad
{
    /// <summary>The game server's address.</summary>
    Api,

    /// <summary>The information server's address.</summary>
    Information,

    /// <summary>A file that comes with the game, in the folder "Stub".</summary>
    Stub,
}
