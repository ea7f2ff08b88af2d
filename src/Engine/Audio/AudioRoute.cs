namespace Velmo.Engine;

/// <summary>The two ways from a player to the ear.</summary>
public enum AudioRoute
{
    /// <summary>With 40 ms of sound in store, so that nothing the program does can make the music stutter.</summary>
    Steady,

    /// <summary>Heard with the next bite that the device takes, for sounds that answer the hand.</summary>
    Quick,
}
