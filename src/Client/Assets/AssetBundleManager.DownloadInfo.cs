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

    /// <summary>What a download fetches, how far it is, and how it ended.</summary>
    public sealed class DownloadInfo
    {
        public int FileNumber { get; set; }

        public int CompletedNumber { get; set; }

        /// <summary>Of the file last heard of, 0 to 1.</summary>
        public float SingleProgress { get; set; }

        /// <summary>Of all files, 0 to 1.</summary>
        public float AllProgress { get; set; }

        public DownloadResultCode ResultCode { get; set; }

        /// <summary>The answer of whoever was told of an error. Until it is given, nothing goes on.</summary>
        public DownloadErrorAction ErrorAction { get; set; }

        /// <summary>Of the request that failed.</summary>
        public HttpResult? HttpResult { get; internal set; }

        public string BundleUrl { get; internal set; } = "";

        /// <summary>In bytes.</summary>
        public long TotalFileSize { get; internal set; }

        /// <summary>In the order in which they are fetched.</summary>
        internal OrderedDictionary<string, AssetBundleElement> Bundles { get; } = [];
    }
}
