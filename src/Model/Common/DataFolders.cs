namespace Kt;

/// <summary>The folders of this program on this machine; set by <see cref="CommonLibrary.Start"/>.</summary>
public static class DataFolders
{
    private static string? persistentData;
    private static string? temporaryCache;

    /// <summary>What must survive: settings, saves, caches of downloaded data.</summary>
    public static string PersistentData
    {
        get => persistentData ?? throw NotStarted();
        internal set => persistentData = value;
    }

    /// <summary>What may be lost at any time.</summary>
    public static string TemporaryCache
    {
        get => temporaryCache ?? throw NotStarted();
        internal set => temporaryCache = value;
    }

    private static InvalidOperationException NotStarted() => new("CommonLibrary.Start comes before everything else");
}
