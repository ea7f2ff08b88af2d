/*
 * Carries a single status, "done" unless the caller passes another.
 */
namespace Velmo;

/// <summary>Asks for a card's special training.</summary>
[MessagePackObject(true)]
public sealed class UserCardSpecialTrainingRequest
{
    public string? specialTrainingStatus;

    public UserCardSpecialTrainingRequest() => specialTrainingStatus = "done";

    /// <summary>
    /// With two constructors, this mark tells MessagePack which one to use when reading.
    /// </summary>
    [SerializationConstructor]
    public UserCardSpecialTrainingRequest(string? specialTrainingStatus) => this.specialTrainingStatus = specialTrainingStatus;
}
