namespace Velmo;

/// <summary>An offer of materials for other materials.</summary>
[MessagePackObject(true)]
public sealed class MasterMaterialExchange
{
    public const string CATEGORY_CRYSTAL = "master_crystal";
    public const string CATEGORY_PIECE = "master_piece";
    public const string REFRESH_CYCLE_NONE = "none";
    public const string REFRESH_CYCLE_WEEKLY = "weekly";
    public const string REFRESH_CYCLE_MONTHLY = "monthly";

    public int id;
    public string? exchangeCategory;
    public int seq;
    public string? refreshCycle;

    /// <summary>Exchanges in one cycle; 0 for no limit.</summary>
    public int exchangeLimit;

    public int resourceBoxId;
    public MaterialExchangeCost[]? costs;
}
