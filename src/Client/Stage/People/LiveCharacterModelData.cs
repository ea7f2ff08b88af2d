/*
 * Holds who stands on a stage and in what, and turns that into the names of the bundles to load.
 * Constructors that start from a card, a unit or costume ids go through Dress, which looks the
 * costumes up in the master tables; one takes bundle names directly and skips the tables.
 * SetCostumeParts falls back to the NoClothes bundles when character or costume is missing.
 * GetAssetBundleNames then reads whatever models were set, while In makes a changed copy.
 */
namespace Velmo;

/// <summary>A character on a stage: the head and the body of what they wear, and what hangs on the head.</summary>
public sealed class LiveCharacterModelData
{
    /// <summary>The bundle of someone whose clothes nobody knows.</summary>
    private const string NoClothes = "0001";

    /// <summary>In the costume that the player has chosen for a card; 0 for no card.</summary>
    public LiveCharacterModelData(int characterId, int cardId)
    {
        // Has to be set before SetCostumeParts, which reads it to choose between the looked-up
        // costume and the fallback.
        Character = Master.GetMasterGameCharacter(characterId);
        SetCostumeParts(CostumeUtility.GetWearingCostumeFromCard(Character, cardId == 0 ? null : Master.GetMasterCard(cardId)));
    }

    /// <summary>In the costume of a unit.</summary>
    public LiveCharacterModelData(int characterId, string unitName)
    {
        Character = Master.GetMasterGameCharacter(characterId);
        SetCostumeParts(CostumeUtility.GetWearingCostumeFromCard(Character, unitName));
    }

    /// <summary>
    /// Takes the body id before the head id, while Dress wants the head first. Both are plain
    /// integers, so the compiler does not notice a swap.
    /// </summary>
    public LiveCharacterModelData(int characterId, string? unitType, int bodyCostume3DId, int headCostume3DId, bool isSameHeight)
    {
        Character = Master.GetMasterGameCharacter(characterId);
        IsSameHeight = isSameHeight;
        Dress(headCostume3DId, bodyCostume3DId, unitType);
    }

    public LiveCharacterModelData(MasterCharacter3D masterCharacter3D, bool isSameHeight)
        : this(
            masterCharacter3D.characterId, masterCharacter3D.unit, masterCharacter3D.bodyCostume3dId, masterCharacter3D.headCostume3dId,
            isSameHeight) => Character3D = masterCharacter3D;

    /// <summary>In clothes that no table lists.</summary>
    public LiveCharacterModelData(MasterGameCharacter character, string headAssetbundleName, string bodyAssetbundleName, string colorAssetbundleName)
    {
        Character = character;
        (HeadCostume, BodyCostume) = (new MasterCostume3D(), new MasterCostume3D());
        HeadCostumeModel = new MasterCostume3DModel { assetbundleName = headAssetbundleName, colorAssetbundleName = colorAssetbundleName };
        BodyCostumeModel = new MasterCostume3DModel { assetbundleName = bodyAssetbundleName };
        // The body takes the colour only if a texture name exists for this character, body and
        // colour. The head model has it regardless, as there it only matters for optionals.
        if (colorAssetbundleName.Length > 0
            && AssetBundleNames.GetLiveCharacterColorTextureName(character, bodyAssetbundleName, colorAssetbundleName).Length > 0)
            BodyCostumeModel.colorAssetbundleName = colorAssetbundleName;
    }

    /// <summary>None unless it was made from one.</summary>
    public MasterCharacter3D? Character3D { get; }

    public MasterGameCharacter? Character { get; }

    public MasterCostume3D? HeadCostume { get; private set; }

    public MasterCostume3DModel? HeadCostumeModel { get; private set; }

    public MasterCostume3D? BodyCostume { get; private set; }

    public MasterCostume3DModel? BodyCostumeModel { get; private set; }

    /// <summary>
    /// Paired by position with the loaded pieces in CharacterModelPartsGroup.Optionals, so both
    /// must keep the same order. Null counts as nothing worn.
    /// </summary>
    public MasterCostume3DModelOptional[]? HeadCostumeOptionals { get; set; }

    /// <summary>
    /// Stays false unless a constructor was given it; copies made by In carry it along.
    /// </summary>
    public bool IsSameHeight { get; }

    private static MasterDataManager Master => MasterDataManager.Instance;

    public void SetCostumeParts(UserCharacterCostume3D? costume)
    {
        if (costume is not null && Character is not null)
        {
            Dress(costume.headCostume3dId, costume.bodyCostume3dId, costume.unit);
            return;
        }

        // Execution goes on with placeholders instead of throwing. Old optionals are cleared too,
        // as this may be called on somebody already dressed.
        LogUtility.LogError("Character {0} has no costume", Character?.id ?? 0);
        (HeadCostume, BodyCostume) = (new MasterCostume3D(), new MasterCostume3D());
        HeadCostumeModel = new MasterCostume3DModel { assetbundleName = NoClothes };
        BodyCostumeModel = new MasterCostume3DModel { assetbundleName = NoClothes };
        HeadCostumeOptionals = null;
    }

    /// <summary>The same person in another piece of clothing. These data stay as they are, for whoever builds from them.</summary>
    /// <returns>These, when it is worn already.</returns>
    public LiveCharacterModelData In(MasterCostume3D costume, MasterCostume3DModel model)
    {
        // Whatever is not a body part is treated as a head.
        bool isBody = costume.partType == MasterCostume3D.PART_TYPE_BODY;
        // Only the model's id decides, so another costume with the same model changes nothing.
        if ((isBody ? BodyCostumeModel : HeadCostumeModel)?.id == model.id) return this;
        var changed = (LiveCharacterModelData)MemberwiseClone();
        if (isBody) (changed.BodyCostume, changed.BodyCostumeModel) = (costume, model);
        else (changed.HeadCostume, changed.HeadCostumeModel, changed.HeadCostumeOptionals) = (costume, model, Master.GetMasterCostume3DModelOptional(model.id));
        // The copy is shallow: character and untouched costume are the same objects in both, so
        // replace them rather than change them in place.
        return changed;
    }

    /// <summary>
    /// Built anew on each call, with duplicates left in. A head with two optionals and a body, both
    /// coloured, give seven names: one face, two for each optional, two for the body.
    /// </summary>
    public List<string> GetAssetBundleNames()
    {
        var names = new List<string>();
        if (HeadCostumeModel is { } head)
        {
            names.Add(AssetBundleNames.GetLiveCharacterFaceModelName(head.assetbundleName ?? ""));
            foreach (MasterCostume3DModelOptional optional in HeadCostumeOptionals ?? [])
            {
                names.Add(AssetBundleNames.GetLiveHeadOptionalModelName(optional.assetbundleName));
                // The colour of an optional comes from the head model, not from the optional
                // itself.
                if (!string.IsNullOrEmpty(head.colorAssetbundleName))
                    names.Add(AssetBundleNames.GetLiveHeadOptionalColorTextureName(optional.assetbundleName, head.colorAssetbundleName));
            }
        }

        // The body's name depends on the character, so without one only the head's names are
        // listed.
        if (BodyCostumeModel is { } body && Character is not null)
        {
            names.Add(AssetBundleNames.GetLiveCharacterBodyModelName(Character, body.assetbundleName));
            if (!string.IsNullOrEmpty(body.colorAssetbundleName))
                names.Add(AssetBundleNames.GetLiveCharacterColorTextureName(Character, body.assetbundleName, body.colorAssetbundleName));
        }

        return names;
    }

    private void Dress(int headCostumeId, int bodyCostumeId, string? unit)
    {
        (HeadCostume, HeadCostumeModel) = (Master.GetMasterCostume3D(headCostumeId), Master.GetMasterCostume3DModel(headCostumeId, unit));
        (BodyCostume, BodyCostumeModel) = (Master.GetMasterCostume3D(bodyCostumeId), Master.GetMasterCostume3DModel(bodyCostumeId, unit));
        // Looked up by the id of the head model, so it must follow the assignment of
        // HeadCostumeModel.
        HeadCostumeOptionals = HeadCostumeModel is { } head ? Master.GetMasterCostume3DModelOptional(head.id) : null;
    }
}
