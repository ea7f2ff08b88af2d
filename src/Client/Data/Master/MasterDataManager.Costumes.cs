/*
 * Finds costumes, their models and the cards tied to them in the tables in Data. 2D costumes are
 * chosen by group and by a span of the year, 3D ones by id or by filtering columns. The card
 * costumes are an array without a key, so each lookup there scans it.
 */
namespace Velmo;

/// <summary>What characters wear.</summary>
public sealed partial class MasterDataManager
{
    /// <summary>What a character wears at a time of the year.</summary>
    public MasterCostume2D? GetMasterCostume2d(int character2dId, int groupId, long time) => Find(Data.costume2ds, character2dId)
        ?.FirstOrDefault(it => it.costume2dGroupId == groupId && TimeUtility.IsWithinTime(time, it.fromMmddhh ?? "", it.toMmddhh ?? ""));

    public MasterCostume3D? GetMasterCostume3D(int costume3dId) => Find(Data.costume3ds, costume3dId);

    public Dictionary<int, MasterCostume3D>? GetMasterCostume3DDictionary() => Data.costume3ds;

    public Dictionary<int, MasterCostume3D>? GetMasterCostume3DMap() => Data.costume3ds;

    /// <summary>
    /// Filters for one part of a group as worn by one character. Without a match the list is empty;
    /// it is null only when the table is missing.
    /// </summary>
    public List<MasterCostume3D>? GetMasterCostume3DList(int costume3dGroupId, int characterId, string? partType) => Data.costume3ds?.Values
        .Where(it => it.characterId == characterId && it.costume3dGroupId == costume3dGroupId && it.partType == partType).ToList();

    /// <summary>
    /// Takes no account of character or part, so the list may mix several of both.
    /// </summary>
    public List<MasterCostume3D>? GetMasterCostume3DList(int costume3dGroupId, int colorId) =>
        Data.costume3ds?.Values.Where(it => it.colorId == colorId && it.costume3dGroupId == costume3dGroupId).ToList();

    /// <summary>
    /// A costume can have several models, told apart by unit. There is no fallback: a unit without
    /// a model of its own gives null.
    /// </summary>
    public MasterCostume3DModel? GetMasterCostume3DModel(int costume3dId, string? unit) =>
        Find(Data.costume3dModels, costume3dId)?.FirstOrDefault(it => it.unit == unit);

    public MasterCostume3DModelOptional[]? GetMasterCostume3DModelOptional(int costume3dModelId) => Find(Data.costume3dModelOptionals, costume3dModelId);

    /// <summary>
    /// If several cards share the costume, the first row decides.
    /// </summary>
    public MasterCardCostume3D? GetMasterCardCostume3D(int costume3dId) => Data.cardCostume3ds?.FirstOrDefault(it => it.costume3dId == costume3dId);

    /// <summary>None for an empty table too.</summary>
    public List<MasterCardCostume3D>? GetMasterCardCostume3DList() => Data.cardCostume3ds is { Length: > 0 } costumes ? [.. costumes] : null;

    /// <summary>
    /// Never null: a missing table counts as an empty one here, unlike in the overload without a
    /// card.
    /// </summary>
    public List<MasterCardCostume3D> GetMasterCardCostume3DList(int cardId) => [.. (Data.cardCostume3ds ?? []).Where(it => it.cardId == cardId)];
}
