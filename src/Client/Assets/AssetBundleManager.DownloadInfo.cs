namespace Velmo;

public sealed partial class AssetBundleManager
{
    public enum DownloadResultCode
    {
        None = 0,
        Success = 1,
        DownloadError = 2,
        StorageError = 3,
        ExceptionError = 4,
    }

    /// <summary>What is to be done about a failed transfer, which waits for the answer.</summary>
    public enum DownloadErrorAction
    {
        None = 0,
        Cancel = 1,
        Retry = 2,
    }

    /// <summary>How far a download is, and how it ended.</summary>
    public sealed class DownloadInfo
    {
        public int FileNumber { get; set; }

        public int CompletedNumber { get; set; }

        /// <summary>Of the present file, 0 to 1.</summary>
        public float SingleProgress { get; set; }

        /// <summary>Of all files, 0 to 1.</summary>
        public float AllProgress { get; set; }

        public DownloadResultCode ResultCode { get; set; }

        public DownloadErrorAction ErrorAction { get; set; }
    }
}
