using System.Text;
using Kt;

namespace Velmo;

/// <summary>Keeps records in one folder, each type in one encrypted file of its own. Failures are logged, never raised.</summary>
internal sealed class SaveFolder(Func<string> parent)
{
    private static AESCrypt? crypt;

    public string Path => $"{parent()}/inappcache";

    private static AESCrypt Crypt => crypt ??= Settings.Current.LocalSaves.CreateCrypt();

    public bool Save<T>(T data) where T : class => Try(() =>
    {
        FileUtility.WriteAllBytes(GetFilePathName(typeof(T)), Crypt.Encrypt(BinarySerializer.Serialize(data))!);
        return true;
    });

    public T? Load<T>() where T : class => Try(() =>
    {
        string path = GetFilePathName(typeof(T));
        return File.Exists(path) ? BinarySerializer.Deserialize<T>(Crypt.DecryptBytes(FileUtility.ReadAllBytes(path))) : null;
    });

    public bool Delete<T>() where T : class => Try(() =>
    {
        FileUtility.DeleteFile(GetFilePathName(typeof(T)));
        return true;
    });

    public bool Exists<T>() where T : class => Try(() => File.Exists(GetFilePathName(typeof(T))));

    public void DeleteAllData() => Try(() =>
    {
        FileUtility.DeleteDirectoryAll(Path, deleteMine: false);
        return true;
    });

    public void CheckDirectory() => FileUtility.CreateDirectory(Path);

    public string GetFilePathName(Type type) => $"{Path}/{GetFileName(type)}";

    /// <summary>The type's name in Base64: "UsageHistoryData" lies in "VXNhZ2VIaXN0b3J5RGF0YQ==".</summary>
    public static string GetFileName(Type type) => Base64Utility.Encode(Encoding.UTF8.GetBytes(type.Name));

    private TResult? Try<TResult>(Func<TResult?> operation)
    {
        try
        {
            CheckDirectory();
            return operation();
        }
        catch (Exception exception)
        {
            LogUtility.LogException(exception);
            return default;
        }
    }
}
