using Kt;

namespace Velmo;

/// <summary>Keeps records that must survive, one file for each type.</summary>
public static class PersistentDataUtility
{
    private static readonly SaveFolder folder = new(() => DataFolders.PersistentData, mayBeLost: false);

    /// <summary>Changes when records were deleted or lie elsewhere: whoever holds some reads them anew.</summary>
    internal static int State { get; private set; }

    public static string SAVE_PATH_BASE => folder.Path;

    /// <summary>Whether the record was written; a failure is logged.</summary>
    public static bool Save<T>(T data) where T : class => folder.Save(data);

    /// <summary>The record, or none when there is no file or it cannot be read.</summary>
    public static T? Load<T>() where T : class => folder.Load<T>();

    public static void Delete<T>() where T : class
    {
        folder.Delete<T>();
        ForgetHeld();
    }

    public static void DeleteAllData()
    {
        folder.DeleteAllData();
        ForgetHeld();
    }

    internal static void ForgetHeld() => State++;

    public static void CheckDirectory() => folder.CheckDirectory();

    public static string GetFileName(Type type) => SaveFolder.GetFileName(type);

    public static string GetFilePathName(Type type) => folder.GetFilePathName(type);
}
