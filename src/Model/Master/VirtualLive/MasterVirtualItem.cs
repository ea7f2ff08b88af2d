using Kt;

namespace Velmo;

/// <summary>Something that the audience can throw or flash during a show.</summary>
[MessagePackObject(true)]
public sealed class MasterVirtualItem
{
    public int id;
    public string? virtualItemCategory;
    public int seq;

    /// <summary>Weight of its uses when the host picks the ones that everybody sees.</summary>
    public int priority;

    public string? name;
    public string? assetbundleName;
    public int costVirtualCoin;
    public int cheerPoint;
    public string? effectAssetbundleName;
    public string? effectExpressionType;
    public long startAt;

    /// <summary>None: offered without end.</summary>
    public long? endAt;

    [IgnoreMember]
    public VirtualItemCategory VirtualItemCategory => TextUtility.StringToEnum<VirtualItemCategory>(virtualItemCategory);

    [IgnoreMember]
    public EffectExpressionType EffectExpressionType => TextUtility.StringToEnum<EffectExpressionType>(effectExpressionType);

    /// <summary>Whether a use can carry a typed message. Tables never say so.</summary>
    [IgnoreMember]
    public bool hasMessage;
}
