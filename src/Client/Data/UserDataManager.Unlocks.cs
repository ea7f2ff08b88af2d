namespace Velmo;

public sealed partial class UserDataManager
{
    /// <summary>Conditions met since they were last shown.</summary>
    public UserReleaseCondition[]? newReleaseConditions { get; set; }
}
