/*
 * Plain row, keyed by field names, that ties the text in facilityType to the id of its release
 * condition.
 */
namespace Velmo;

/// <summary>A feature that a condition unlocks.</summary>
[MessagePackObject(true)]
public sealed class MasterFacility
{
    public const string FACILITY_TYPE_SKILL_PRACTICE = "skill_practice";
    public const string FACILITY_TYPE_CHALLENGE_LIVE = "challenge_live";

    public int id;
    public string? facilityType;
    public int releaseConditionId;
}
