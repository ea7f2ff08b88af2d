namespace Velmo;

/// <summary>How many challenge lives a player may play.</summary>
[MessagePackObject(true)]
public sealed class MasterChallengeLive
{
    public const string CHALLNE_LIVE_TYPE_SOLO = "solo";
    public const string CHALLNE_LIVE_TYPE_DUO = "duo";

    public int id;
    public int playableCount;
    public ChallengeLiveDetail[]? challengeLiveDetails;
}
