using Kt;

namespace Velmo;

/// <summary>A condition that unlocks something. The server says which ones a player has met.</summary>
[MessagePackObject(true)]
public sealed class MasterReleaseCondition
{
    public int id;
    public string? sentence;
    public string? releaseConditionType;
    public int releaseConditionTypeId;

    /// <summary>The level that the condition asks for.</summary>
    public int releaseConditionTypeLevel;

    /// <summary>The count that it asks for.</summary>
    public int releaseConditionTypeQuantity;

    [IgnoreMember]
    public ReleaseConditionType ReleaseConditionType => TextUtility.StringToEnum<ReleaseConditionType>(releaseConditionType);
}
