namespace Velmo;

/// <summary>Writes a bundle beside its place in the cache while it arrives. Only when it is whole does it take that place.</summary>
public sealed class AssetBundleDownloadHandler(string path, long fileSize) : IDownloadHandler, IDisposable
{
    // Another game on the same cache may fetch the same bundle.
    private readonly string partPath = $"{path}.{Environment.ProcessId}{FileStore.UnfinishedEnding}";
    private FileStream? file;
    private long offset;

    public enum WriteStatus
    {
        None = 0,
        Writting = 1,
        Succcess = 2,
        Error = 3,
    }

    public WriteStatus Status { get; private set; }

    public bool IsFullDisk { get; private set; }

    public void Begin(long length) => Guard(() =>
    {
        FileUtility.CreateBaseDirectory(path);
        file = new FileStream(partPath, FileMode.Create, FileAccess.Write, FileShare.Delete, bufferSize: 0);
        Status = WriteStatus.Writting;
    });

    public bool Receive(ReadOnlySpan<byte> data)
    {
        try
        {
            if (file is null) return false;
            file.Write(data);
            offset += data.Length;
            return true;
        }
        catch (IOException exception)
        {
            Fail(exception);
            return false;
        }
    }

    /// <summary>Puts the file into its place. False when it is not as long as the catalogue says.</summary>
    public bool Complete()
    {
        if (Status != WriteStatus.Writting || offset != fileSize) return false;
        Guard(() =>
        {
            file!.Flush(flushToDisk: true);
            File.Move(partPath, path, overwrite: true);
            Status = WriteStatus.Succcess;
        });
        return Status == WriteStatus.Succcess;
    }

    /// <summary>What did not arrive whole is taken away.</summary>
    public void Dispose()
    {
        if (file is null) return;
        file.Dispose();
        file = null;
        File.Delete(partPath);
    }

    private void Guard(Action work)
    {
        try
        {
            work();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Fail(exception);
        }
    }

    private void Fail(Exception exception)
    {
        LogUtility.LogException(exception);
        Status = WriteStatus.Error;
        IsFullDisk = FileUtility.IsFullDisk(exception);
    }
}
