using System.Text;
using Velmo.Shared;

namespace Kt;

/// <summary>The files under every save and cache. Failures go to the caller unless an operation says otherwise.</summary>
public static class FileUtility
{
    private const int ChunkSize = 256 * 1024;

    // What systems answer: Linux and macOS, Windows for a file and for a device.
    private static readonly int[] FullDiskCodes = [28, unchecked((int)0x80070070), unchecked((int)0x80070027)];

    /// <summary>Whether a file or a folder lies at this path.</summary>
    public static bool Exists(string path) => Path.Exists(path);

    /// <summary>Whether writing has failed because there is no room left.</summary>
    public static bool IsFullDisk(Exception error) => error is IOException && FullDiskCodes.Contains(error.HResult);

    /// <summary>Whether a folder lies at this path. A missing path is logged and counts as no.</summary>
    public static bool IsDirectory(string path)
    {
        try
        {
            return File.GetAttributes(path).HasFlag(FileAttributes.Directory);
        }
        catch (Exception exception)
        {
            LogUtility.LogException(exception);
            return false;
        }
    }

    public static void CreateDirectory(string path) => Directory.CreateDirectory(path);

    /// <summary>Creates the folder in which this path lies.</summary>
    public static void CreateBaseDirectory(string path)
    {
        string? folder = Path.GetDirectoryName(path);
        if (!string.IsNullOrEmpty(folder)) Directory.CreateDirectory(folder);
    }

    public static void DeleteFile(string path) => File.Delete(path);

    /// <summary>Deletes an empty folder or, with <paramref name="sw"/>, one with all that lies in it.</summary>
    public static void DeleteDirectory(string path, bool sw = false) => Directory.Delete(path, sw);

    /// <summary>Empties a folder, read-only files too. What its links point to stays as it is.</summary>
    public static void DeleteDirectoryAll(string targetDirectoryPath, bool deleteMine)
    {
        var target = new DirectoryInfo(targetDirectoryPath);
        if (!target.Exists) return;

        bool isOnlyLink = deleteMine && target.LinkTarget != null;
        if (!isOnlyLink)
        {
            foreach (FileInfo file in target.GetFiles())
            {
                if (file.LinkTarget == null) file.Attributes = FileAttributes.Normal;
                file.Delete();
            }

            foreach (DirectoryInfo folder in target.GetDirectories()) DeleteDirectoryAll(folder.FullName, deleteMine: true);
        }

        if (deleteMine) target.Delete();
    }

    /// <summary>Creates or replaces a file, whole or not at all.</summary>
    /// <param name="isiCloudBackup">Matters only where a cloud backs up the files of apps.</param>
    public static void WriteAllBytes(string path, byte[] data, bool isiCloudBackup = false)
    {
        ArgumentNullException.ThrowIfNull(data);
        SafeFile.Write(path, data);
    }

    public static byte[] ReadAllBytes(string path) => File.ReadAllBytes(path);

    public static string ReadTextFile(string path) => File.ReadAllText(path);

    public static void WriteTextFile(string path, string data) => SafeFile.Write(path, Encoding.UTF8.GetBytes(data));

    /// <summary>A routine that reads one chunk a frame and then hands over the whole file.</summary>
    public static IEnumerator<object?> ReadAllBytesAsync(string path, Action<byte[]> onFinish, int readBufferSize = ChunkSize)
    {
        using FileStream file = File.OpenRead(path);
        var bytes = new byte[file.Length];
        for (int read = 0; read < bytes.Length;)
        {
            int count = Math.Min(readBufferSize, bytes.Length - read);
            file.ReadExactly(bytes, read, count);
            read += count;
            yield return null;
        }

        onFinish(bytes);
    }

    /// <summary>A routine that writes one chunk a frame. The old file stays until the new one is whole.</summary>
    public static IEnumerator<object?> WriteAllBytesAsync(string path, byte[] data, int writeBufferSize = ChunkSize)
    {
        using var file = new SafeFile(path);
        for (int written = 0; written < data.Length;)
        {
            int count = Math.Min(writeBufferSize, data.Length - written);
            file.Write(data.AsSpan(written, count));
            written += count;
            yield return null;
        }

        file.Replace();
    }

    /// <summary>A file that came with the program, given as a path or a file address; none when it cannot be read whole.</summary>
    public static byte[]? ReadAllBytesFromStreamingAssets(string path)
    {
        try
        {
            return File.ReadAllBytes(ToLocalPath(path));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or UriFormatException)
        {
            return null;
        }
    }

    public static string? ReadTextFileFromStreamingAssets(string path)
    {
        return ReadAllBytesFromStreamingAssets(path) is { } bytes ? Encoding.UTF8.GetString(bytes) : null;
    }

    /// <summary>A routine that does the same without holding up the frames.</summary>
    public static IEnumerator<object?> ReadAllBytesFromStreamingAssetsAsync(object? executor, string path, Action<byte[]?> onFinish)
    {
        Task<byte[]?> reading = Task.Run(() => ReadAllBytesFromStreamingAssets(path));
        while (!reading.IsCompleted) yield return null;
        onFinish(reading.Result);
    }

    public static string GetFileName(string path) => Path.GetFileName(path);

    public static string GetExtension(string path) => Path.GetExtension(path);

    public static string GetFileNameWithoutExtension(string path) => Path.GetFileNameWithoutExtension(path);

    public static string? GetDirectoryName(string path) => Path.GetDirectoryName(path);

    /// <summary>The files that lie in a folder itself.</summary>
    public static FileInfo[] GetFileInfoList(string path) => new DirectoryInfo(path).GetFiles();

    private static string ToLocalPath(string path)
    {
        return path.StartsWith("file:", StringComparison.OrdinalIgnoreCase) ? new Uri(path).LocalPath : path;
    }
}
