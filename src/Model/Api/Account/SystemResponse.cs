namespace Velmo;

/// <summary>The server's clock.</summary>
[MessagePackObject(true)]
public sealed class SystemResponse
{
    /// <summary>Milliseconds since 1970.</summary>
    public long serverDate;

    public string? profile;
    public bool fixedFlg;
    public string? timezone;
}
