namespace Velmo;

/// <summary>The least scores for the ranks S to C of a play level.</summary>
[MessagePackObject(true)]
public sealed class MasterPlayLevelScore
{
    public const string LIVE_TYPE_SOLO = "solo";
    public const string LIVE_TYPE_MULTI_OPEN = "multi_open";
    public const string LIVE_TYPE_MULTI_PRIVATE = "multi_private";
    public const string LIVE_TYPE_CHALLENGE_LIVE = "challenge_live";

    public string? liveType;
    public int playLevel;
    public int s;
    public int a;
    public int b;
    public int c;
}
