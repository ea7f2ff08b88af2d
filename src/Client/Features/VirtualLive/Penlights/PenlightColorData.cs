namespace Velmo;

/// <summary>What somebody has chosen for a light: a colour, or none.</summary>
public sealed class PenlightColorData
{
    private const int NoColor = -1;

    public PenlightColorData() => (MasterPenlightColor, Id, Off) = (new MasterPenlightColor { id = NoColor, colorCode = "#445566" }, NoColor, true);

    public PenlightColorData(MasterPenlightColor color) => (MasterPenlightColor, Id) = (color, color.id);

    /// <summary>The light is off.</summary>
    public static PenlightColorData OffMode { get; } = new();

    public MasterPenlightColor MasterPenlightColor { get; set; }

    public int Id { get; set; }

    public bool Off { get; set; }

    /// <summary>An unknown colour is a light that is off.</summary>
    public static PenlightColorData Get(int id) => MasterDataManager.Instance.GetMasterPenlightColor(id) is { } color ? new PenlightColorData(color) : OffMode;

    /// <summary>Any colour where a unit has none.</summary>
    public static PenlightColorData GetRandom(UnitType unitType, RandomNumbers random) =>
        (MasterDataManager.Instance.GetRandomMasterPenlightColor(unitType, random) ?? MasterDataManager.Instance.GetRandomMasterPenlightColor(UnitType.any, random)) is { } color
            ? new PenlightColorData(color)
            : OffMode;
}
