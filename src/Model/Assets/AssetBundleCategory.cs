namespace Velmo;

/// <summary>When the client fetches a bundle. The catalogue holds the members' names.</summary>
public enum AssetBundleCategory
{
    StartApp,
    Tutorial,
    OnDemand,
    AdditionalVoice,
    Sandbox,
}
