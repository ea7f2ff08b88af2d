/*
 * Ties a kind of one-time action to a release condition by id; the constants spell such kinds as
 * the strings that rows carry.
 */
namespace Velmo;

/// <summary>Something that a player does once.</summary>
[MessagePackObject(true)]
public sealed class MasterOneTimeBehavior
{
    public const string FACILITY_TYPE_CHALLENGE_LIVE_CHARACTER_FORCE_RELEASE = "challenge_live_character_force_release";
    public const string FACILITY_TYPE_VIRTUAL_LIVE_TUTORIAL = "virtual_live_tutorial";

    public int id;
    public string? oneTimeBehaviorType;
    public int releaseConditionId;
}
