/*
 * Finds the people of the game in the tables in Data: game, outside and mob characters, their 2D
 * and 3D figures, profiles and units. Most lookups use one key through Find; some use a type or
 * unit as a second key, and 2D figures can also be found by scanning their columns. The characters
 * of a stamp come in the order of its ids, and ids without a row are skipped.
 */
namespace Velmo;

/// <summary>Who there is.</summary>
public sealed partial class MasterDataManager
{
    public Dictionary<int, MasterGameCharacter>? GetMasterGameCharacterMap() => Data.gameCharacters;

    public MasterGameCharacter? GetMasterGameCharacter(int id) => Find(Data.gameCharacters, id);

    /// <summary>Those who sing in a unit.</summary>
    public List<MasterGameCharacter>? GetMasterGameCharacterList() =>
        Data.gameCharacters?.Values.Where(static it => it.unit != UnitNames.None).ToList();

    /// <summary>Those whom a stamp shows.</summary>
    public List<MasterGameCharacter>? GetMasterGameCharacterListBy(MasterStamp stamp) => Data.gameCharacters is { } characters
        ? [.. stamp.CharacterIds.Where(characters.ContainsKey).Select(id => characters[id])]
        : null;

    public MasterOutsideCharacter? GetMasterOutsideCharacter(int id) => Find(Data.outsideCharacters, id);

    public MasterMobCharacter? GetMasterMobCharacter(int id) => Find(Data.mobCharacters, id);

    public MasterCharacter2D? GetMasterCharacter2D(int id) => Find(Data.character2ds, id);

    /// <summary>
    /// Does not look at the unit: if a character has a row for each of several units, the first one
    /// in the table is returned. Use the overload with a unit when it matters which.
    /// </summary>
    public MasterCharacter2D? GetMasterCharacter2D(string? characterType, int characterId) =>
        Data.character2ds?.Values.FirstOrDefault(it => it.characterType == characterType && it.characterId == characterId);

    /// <summary>
    /// All three columns must match, and a null unit matches only rows whose unit is null; it does
    /// not stand for any unit.
    /// </summary>
    public MasterCharacter2D? GetMasterCharacter2D(string? characterType, int characterId, string? unit) => Data.character2ds?.Values
        .FirstOrDefault(it => it.characterType == characterType && it.characterId == characterId && it.unit == unit);

    public MasterCharacter3D? GetCharacter3D(int id) => Find(Data.character3ds, id);

    public MasterCharacterProfile? GetMasterCharacterProfile(int characterId) => Find(Data.characterProfiles, characterId);

    public List<MasterCharacterProfile>? GetMasterCharacterProfileList() => Data.characterProfiles?.Values.ToList();

    /// <summary>
    /// The table is nested: the character's id leads to its rows, and the unit type to one of them.
    /// </summary>
    public MasterGameCharacterUnit? GetMasterGameCharacterUnit(int id, UnitType type) => Find(Find(Data.gameCharacterUnits, id), type);

    public MasterUnitProfile? GetMasterUnitProfile(string? unit) => Find(Data.unitProfiles, unit);

    public Dictionary<string, MasterUnitProfile>? GetMasterUnitProfileMap() => Data.unitProfiles;

    /// <summary>
    /// The key is the pair of character and unit type, so one lookup is enough where
    /// GetMasterGameCharacterUnit needs two.
    /// </summary>
    public List<MasterSystemLive2D>? GetMasterSystemLive2D(int characterId, UnitType unitType) => Find(Data.systemLive2ds, (characterId, unitType));
}
