/*
 * Finds rows by id in the tables of Data, reads configuration values as text or numbers, and hands
 * both configuration and wordings to GameContext. OnInitialize sets up that link once; what it
 * registers reads Data at the time of each call, so replacing Data needs no second registration.
 */
using System.Globalization;
using Kt;

namespace Velmo;

/// <summary>Looks up rows of the master data. What is not loaded or does not exist is none.</summary>
public sealed partial class MasterDataManager : SingletonComponent<MasterDataManager>
{
    /// <summary>The tables that are loaded now.</summary>
    public CachedMaserDataAll Data { get; set; } = new();

    public MasterGameCharacter? GetMasterGameCharacter(int id) => Find(Data.gameCharacters, id);

    /// <summary>
    /// The three properties together identify a row, and no key covers them, so the table is
    /// walked. A null unit matches only rows whose unit is null; it does not stand for any unit.
    /// </summary>
    public MasterCharacter2D? GetMasterCharacter2D(string characterType, int characterId, string? unit)
    {
        foreach (MasterCharacter2D row in Data.character2ds?.Values ?? Enumerable.Empty<MasterCharacter2D>())
            if (row.characterType == characterType && row.characterId == characterId && row.unit == unit) return row;
        return null;
    }

    public MasterCard? GetMasterCard(int id) => Find(Data.cards, id);

    public MasterMusicAll? GetMasterMusicAll(int id) => Find(Data.musicAlls, id);

    public MasterMaterial? GetMasterMaterial(int id) => Find(Data.materials, id);

    public MasterAreaItem? GetMasterAreaItem(int id) => Find(Data.areaItems, id);

    public MasterCostume3D? GetMasterCostume3D(int id) => Find(Data.costume3ds, id);

    public MasterStamp? GetMasterStamp(int id) => Find(Data.stamps, id);

    public MasterPenlight? GetMasterPenlight(int id) => Find(Data.penlights, id);

    public MasterHonor? GetMasterHonor(int id) => Find(Data.honors, id);

    public MasterAvatarCostume? GetMasterAvatarCostume(int id) => Find(Data.avatarCostumes, id);

    public MasterAvatarAccessory? GetMasterAvatarAccessory(int id) => Find(Data.avatarAccessories, id);

    public MasterAvatarCoordinate? GetMasterAvatarCoordinate(int id) => Find(Data.avatarCoordinates, id);

    public MasterAvatarMotion? GetMasterAvatarMotion(int id) => Find(Data.avatarMotions, id);

    public MasterGachaTicket? GetGachaTicket(int id) => Find(Data.gachaTickets, id);

    /// <summary>0 when the key is missing or its value is no number.</summary>
    public int GetMasterConfigToInt(string key) =>
        int.TryParse(Config(key), NumberStyles.Integer, CultureInfo.InvariantCulture, out int value) ? value : 0;

    /// <inheritdoc cref="GetMasterConfigToInt"/>
    public float GetMasterConfigToFloat(string key) =>
        float.TryParse(Config(key), NumberStyles.Float, CultureInfo.InvariantCulture, out float value) ? value : 0;

    /// <summary>
    /// Until this has run, GameContext does not get its configuration and wordings from here.
    /// </summary>
    protected override void OnInitialize()
    {
        GameContext.MasterConfig = Config;
        // Must stay a lambda: taking the list itself would tie GameContext to the tables of this
        // moment.
        GameContext.MasterWordings = () => Data.wordings ?? [];
    }

    /// <summary>
    /// Null for a missing table, row or value, which the number readers turn into 0. They also give
    /// 0 for text of the wrong form: "12.5" is 12.5 as a float but 0 as an int.
    /// </summary>
    private string? Config(string key) => Data.configs?.GetValueOrDefault(key)?.value;

    /// <summary>
    /// The class constraint makes a missing row null and not a zeroed value.
    /// </summary>
    private static T? Find<T>(Dictionary<int, T>? table, int id) where T : class => table?.GetValueOrDefault(id);
}
