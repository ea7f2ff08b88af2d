using Kt;

namespace Velmo;

/// <summary>Something that happens to a player only once, and has.</summary>
[MessagePackObject(true)]
public sealed class UserOneTimeBehavior : IAfterRead
{
    public long userId;
    public string? oneTimeBehaviorType;

    [IgnoreMember]
    public OneTimeBehaviorType OneTimeBehaviorType { get; set; }

    public void OnAfterDeserialize()
        => OneTimeBehaviorType = TextUtility.StringToEnum<OneTimeBehaviorType>(oneTimeBehaviorType);
}
