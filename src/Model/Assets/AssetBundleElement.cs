namespace Velmo;

/// <summary>One bundle of the catalogue.</summary>
[MessagePackObject(true)]
public sealed class AssetBundleElement
{
    public string? bundleName;
    public string? cacheFileName;

    /// <summary>The folder within the cache; none or empty for the cache itself.</summary>
    public string? cacheDirectoryName;

    /// <summary>The version of the content. A cached copy is current as long as its hash equals the server's.</summary>
    public string? hash;

    public string? category;
    public uint crc;

    /// <summary>Bytes of the file as it is downloaded.</summary>
    public long fileSize;

    /// <summary>Names of the bundles that this one needs.</summary>
    public string[]? dependencies;

    public string[]? paths;

    /// <summary>Ships with the program and is never downloaded.</summary>
    public bool isBuiltin;

    [SerializationConstructor]
    public AssetBundleElement()
    {
    }

    public AssetBundleElement(AssetBundleElement element) => Copy(element);

    /// <summary>Takes over everything. A source without dependencies leaves those that are here.</summary>
    public void Copy(AssetBundleElement element)
    {
        bundleName = element.bundleName;
        cacheFileName = element.cacheFileName;
        cacheDirectoryName = element.cacheDirectoryName;
        hash = element.hash;
        category = element.category;
        crc = element.crc;
        fileSize = element.fileSize;
        if (element.dependencies is { Length: > 0 }) dependencies = [.. element.dependencies];
        paths = element.paths;
        isBuiltin = element.isBuiltin;
    }
}
