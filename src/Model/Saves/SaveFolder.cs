using System.Text;
using Kt;
using Velmo.Shared;

namespace Velmo;

/// <summary>Keeps records in one folder, each type in one encrypted file of its own. Failures are logged, never raised.</summary>
/// <param name="mayBeLost">Whether one file is enough. Otherwise each has a copy, and one that is damaged all the same stays, under another name.</param>
internal sealed class SaveFolder(Func<string> parent, bool mayBeLost)
{
    private static AESCrypt? crypt;

    public string Path => $"{parent()}/inappcache";

    private static AESCrypt Crypt => crypt ??= Settings.Current.LocalSaves.CreateCrypt();

    public bool Save<T>(T data) where T : class => Try(() =>
    {
        string path = GetFilePathName(typeof(T));
        byte[] file = Crypt.Encrypt(BinarySerializer.Serialize(data))!;
        if (mayBeLost) SafeFile.Write(path, file);
        else KeptFile.Write(path, file);
        return true;
    });

    public T? Load<T>() where T : class => Try(() =>
    {
        string path = GetFilePathName(typeof(T));
        if (mayBeLost) return SafeFile.Read(path) is { } file ? Read<T>(file) : null;
        try
        {
            return KeptFile.Read(path, Read<T>);
        }
        catch (Exception error) when (error is not (IOException or UnauthorizedAccessException))
        {
            KeptFile.SetAside(path);
            Losses.Add("MSG_LOST_SAVES");
            throw;
        }
    });

    public bool Delete<T>() where T : class => Try(() =>
    {
        KeptFile.Delete(GetFilePathName(typeof(T)));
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

    private static T? Read<T>(byte[] file) => BinarySerializer.Deserialize<T>(Crypt.DecryptBytes(file));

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
            if (FileUtility.IsFullDisk(exception)) Losses.Add("MSG_DISK_FULL");
            return default;
        }
    }
}
