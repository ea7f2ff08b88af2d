namespace Velmo;

/// <summary>A way to spend jewels outside the shops.</summary>
[MessagePackObject(true)]
public sealed class MasterJewelBehavior
{
    public const string BOOST_RECOVERY = "boost_recovery";
    public const string OBTAIN_VIRTUAL_COIN = "obtain_virtual_coin";

    public int id;
    public int seq;
    public string? jewelBehaviorType;

    /// <summary>What one use gives.</summary>
    public int jewelBehaviorTypeQuantity;

    /// <summary>The jewels that one use costs.</summary>
    public int amount;
}
