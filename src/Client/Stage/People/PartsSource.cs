namespace Velmo;

/// <summary>A bundle with something of somebody's model, and how that is read, on any thread.</summary>
internal readonly record struct PartsSource(string Bundle, CharacterModelParts Part, Action<BundleReader> Read)
{
    /// <summary>Where everything that somebody wears comes from.</summary>
    /// <param name="type">How they hold their body. Clothes that know no difference serve, too.</param>
    /// <param name="group">Gets what is read.</param>
    public static List<PartsSource> Of(LiveCharacterModelData data, ModelPrefabType type, CharacterModelPartsGroup group)
    {
        if (data is not { Character: { } character, HeadCostumeModel: { } head, BodyCostumeModel: { } body })
        {
            LogUtility.LogError("Character {0} has nothing to wear", data.Character?.id ?? 0);
            return [];
        }

        string faceBundle = AssetBundleNames.GetLiveCharacterFaceModelName(head.assetbundleName ?? "");
        string bodyBundle = AssetBundleNames.GetLiveCharacterBodyModelName(character, body.assetbundleName), bodyColour = "";
        string variant = $"{type.ToString().ToLowerInvariant()}_body";
        List<PartsSource> sources =
        [
            new(faceBundle, group.Face, bundle => group.Face.ReadModel(bundle, "face")),
            new(bodyBundle, group.Body, bundle => group.Body.ReadModel(bundle, "body", bundle.Assets?.Contains(variant) == true ? variant : null)),
        ];
        if (!string.IsNullOrEmpty(body.colorAssetbundleName))
        {
            bodyColour = AssetBundleNames.GetLiveCharacterColorTextureName(character, body.assetbundleName, body.colorAssetbundleName);
            AddColours(bodyColour, group.Body, "tex_body");
        }

        group.Name = $"{faceBundle} {bodyBundle} {variant} {bodyColour}";
        MasterCostume3DModelOptional[] worn = data.HeadCostumeOptionals ?? [];
        group.Optionals = Array.ConvertAll(worn, static _ => new CharacterModelParts());
        foreach ((CharacterModelParts part, MasterCostume3DModelOptional optional) in group.Optionals.Zip(worn))
        {
            sources.Add(new(AssetBundleNames.GetLiveHeadOptionalModelName(optional.assetbundleName), part, file => part.ReadModel(file, "optional")));
            if (!string.IsNullOrEmpty(head.colorAssetbundleName))
                AddColours(AssetBundleNames.GetLiveHeadOptionalColorTextureName(optional.assetbundleName, head.colorAssetbundleName), part, "tex_acc");
        }

        return sources;

        // A colour that does not exist leaves the piece as it is.
        void AddColours(string bundle, CharacterModelParts part, string name)
        {
            if (bundle.Length == 0) return;
            part.HasColorTexture = true;
            sources.Add(new(bundle, part, file => part.ReadColours(file, name)));
        }
    }
}
