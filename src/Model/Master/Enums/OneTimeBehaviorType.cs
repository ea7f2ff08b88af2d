namespace Velmo;

/// <summary>What a player does once.</summary>
public enum OneTimeBehaviorType
{
    challenge_live_character_force_release = 0,
    virtual_live_tutorial = 1,
}
