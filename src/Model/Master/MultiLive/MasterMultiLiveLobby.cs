namespace Velmo;

/// <summary>A lobby in which players find each other.</summary>
[MessagePackObject(true)]
public sealed class MasterMultiLiveLobby
{
    public const string MATCHING_LOGIC_RANDOM = "random";
    public const string MATCHING_LOGIC_POWER = "power";

    public int id;
    public int seq;
    public string? name;
    public string? photonLobbyName;
    public string? matchingLogic;

    /// <summary>The least power of a player's main deck, when the matching goes by power.</summary>
    public int totalPower;

    public string? assetbundleName;
}
