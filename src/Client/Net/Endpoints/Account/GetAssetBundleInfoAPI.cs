namespace Velmo;

/// <summary>Reads the asset catalogue of a version.</summary>
public sealed class GetAssetBundleInfoAPI(string version)
    : APICaller<EmptyRequest, AssetBundleInfo>(Endpoints.GetAssetBundleInfoAPI, null, version, "android");
