using System.Diagnostics.CodeAnalysis;

namespace Velmo;

/// <summary>The versions of data and assets that the server announced last.</summary>
[MessagePackObject(true)]
public sealed class ApplicationLocalVersionData
{
    public ApplicationLocalVersionData()
    {
        DataVersion = "";
        AssetVersion = "";
        AssetHash = "";
    }

    /// <summary>For the reader: what a file does not hold stays null.</summary>
    [SerializationConstructor]
    public ApplicationLocalVersionData(string? dataVersion) => DataVersion = dataVersion;

    public string? DataVersion { get; set; }
    public string? AssetVersion { get; set; }
    public string? MultiPlayVersion { get; set; }

    /// <summary>The folder of the asset files on their server.</summary>
    public string? AssetHash { get; set; }

    /// <summary>The answer to the latest sign-in of this launch; never saved.</summary>
    [IgnoreMember]
    public AppVersionResponse? VersionResponse { get; set; }

    /// <summary>Whether a request can carry it: plain signs, at least one.</summary>
    public static bool IsVersion([NotNullWhen(true)] string? text) => !string.IsNullOrEmpty(text) && text.All(static sign => sign is > ' ' and <= '~');

    public static ApplicationLocalVersionData LoadFromStorage()
    {
        return PersistentDataUtility.Load<ApplicationLocalVersionData>() ?? new ApplicationLocalVersionData();
    }

    public static void SaveToStorage(ApplicationLocalVersionData data) => PersistentDataUtility.Save(data);

    public static void Delete() => PersistentDataUtility.Delete<ApplicationLocalVersionData>();
}
