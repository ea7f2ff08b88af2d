namespace Velmo;

/// <summary>A kind of challenge live.</summary>
[MessagePackObject(true)]
public sealed class ChallengeLiveDetail
{
    public int id;
    public int challengeLiveId;
    public string? challengeLiveType;
}
