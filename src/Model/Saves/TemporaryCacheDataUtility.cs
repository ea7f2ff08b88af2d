using Kt;

namespace Velmo;

/// <summary>Keeps records that may be lost at any time, one file for each type.</summary>
public static class TemporaryCacheDataUtility
{
    private static readonly SaveFolder folder = new(() => DataFolders.TemporaryCache, mayBeLost: true);

    public static string SAVE_PATH_BASE => folder.Path;

    /// <summary>Whether the record was written; a failure is logged.</summary>
    public static bool Save<T>(T data) where T : class => folder.Save(data);

    /// <summary>The record, or none when there is no file or it cannot be read.</summary>
    public static T? Load<T>() where T : class => folder.Load<T>();

    /// <summary>Whether nothing failed; a missing file is no failure.</summary>
    public static bool Delete<T>() where T : class => folder.Delete<T>();

    public static bool Exists<T>() where T : class => folder.Exists<T>();

    public static void DeleteAllData() => folder.DeleteAllData();

    public static void CheckDirectory() => folder.CheckDirectory();

    public static string GetFileName(Type type) => SaveFolder.GetFileName(type);

    public static string GetFilePathName(Type type) => folder.GetFilePathName(type);
}
