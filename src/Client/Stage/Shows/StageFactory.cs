using System.Globalization;

namespace Velmo;

/// <summary>Builds what a show's people stand on and before. What its bundle lacks is left out, and named in the log.</summary>
public static class StageFactory
{
    /// <summary>The pictures of a stage that a song can have its own ones for.</summary>
    private static readonly ValueName[] Pictures = [ShaderPropertyID.MAIN_TEX_ID, "_ColorTex", "_LightMapTex", ShaderPropertyID.SUB_TEX_ID];

    public static SceneObject? CreateStage(int stageId, SceneObject? parent) => Create(MusicVideoBundles.StageOf(stageId), "stage", parent);

    public static SceneObject? CreateStage(MusicVideoData mvData, SceneObject? parent) => CreateStage(mvData, null, parent);

    /// <inheritdoc cref="OverrideTexture"/>
    public static SceneObject? CreateStage(MusicVideoData mvData, Dictionary<string, Texture>? defaultTextureDict, SceneObject? parent) =>
        CreateStage(mvData.StageInfo.Id, parent) is { } stage ? UpdateStageTexture(stage, mvData, defaultTextureDict) : null;

    /// <summary>Gives a stage the song's own pictures, if it has any.</summary>
    /// <inheritdoc cref="OverrideTexture"/>
    public static SceneObject UpdateStageTexture(SceneObject stage, MusicVideoData mvData, Dictionary<string, Texture>? defaultTextureDict)
    {
        if (!mvData.StageInfo.OverrideTexture) return stage;
        if (BundleReader.Open(AssetBundleNames.GetLiveStageOverrideTextureName(mvData.Id)) is not { } bundle) return stage;
        stage.GetComponent<Belongings>()!.Keep(bundle);
        OverrideStageTexture(stage, CreateVirtualLiveOverrideTextures(bundle), defaultTextureDict);
        return stage;
    }

    /// <summary>On this stage alone: others of its kind keep their pictures.</summary>
    /// <inheritdoc cref="OverrideTexture"/>
    public static void OverrideStageTexture(SceneObject stage, Dictionary<string, Texture> overrideTextureDict, Dictionary<string, Texture>? defaultTextureDict)
    {
        Dictionary<Material, Material> copies = [];
        foreach (Renderer renderer in stage.GetComponentsInChildren<Renderer>())
        {
            if (renderer.SharedMaterial is not { } material) continue;
            if (!copies.TryGetValue(material, out Material? copy))
            {
                copies[material] = copy = material.Copy();
                foreach (ValueName key in Pictures) OverrideTexture(key, copy, overrideTextureDict, defaultTextureDict);
            }

            renderer.SharedMaterial = copy;
        }

        LiveMonitor.Refresh();
    }

    /// <param name="overrideTextureDict">By the names of the pictures whose place they take.</param>
    /// <param name="defaultTextureDict">Keeps what was replaced. Given as the other one later, it brings that back.</param>
    public static void OverrideTexture(
        ValueName key, Material material, Dictionary<string, Texture> overrideTextureDict, Dictionary<string, Texture>? defaultTextureDict)
    {
        if (material.Values.Texture(key) is not { } old || !overrideTextureDict.TryGetValue(old.Name, out Texture? texture)) return;
        material.Values.Set(key, texture);
        defaultTextureDict?.TryAdd(old.Name, old);
    }

    public static SceneObject[] CreateDecoration(StageDecorationInfo[] infos, SceneObject? parent)
    {
        List<SceneObject> made = [];
        for (int i = 0; i < infos.Length; i++)
        {
            if (Create(AssetBundleNames.GetLiveStageDecorationModelName(infos[i].Id), "decoration", parent) is not { } decoration) continue;
            decoration.Name = FormattableString.Invariant($"StageDecoration{i}");
            made.Add(decoration);
        }

        return [.. made];
    }

    /// <summary>The stage with the hall around it. One that has no hall is shown as songs show it.</summary>
    public static SceneObject? CreateVirtualLiveStage(StageModelData data, SceneObject? parent)
    {
        string bundle = MusicVideoBundles.StageOf(data.StageInfo.Id);
        using BundleReader? reader = BundleReader.Open(bundle);
        return Create(bundle, reader?.Assets?.Contains("stage_vr") == true ? "stage_vr" : "stage", parent);
    }

    /// <summary>What a stage has only in its hall; none for most.</summary>
    public static SceneObject? CreateVirtualLiveExtentionModel(StageModelData data, SceneObject? parent)
    {
        string name = data.StageInfo.Id.ToString("0000", CultureInfo.InvariantCulture), bundle = AssetBundleNames.GetVirtualLiveExtensionModelBundleName(name);
        return AssetBundleNames.ExistsBundleFile(bundle) ? Create(bundle, name, parent) : null;
    }

    public static SceneObject[] CreateVirtualLiveDecorations(StageDecorationInfo[] infos, SceneObject? parent) => CreateDecoration(infos, parent);

    /// <summary>The pictures that a song has for its stage, by the names of those whose place they take. They live as long as somebody keeps the bundle.</summary>
    public static Dictionary<string, Texture> CreateVirtualLiveOverrideTextures(BundleReader bundle)
    {
        Dictionary<string, Texture> own = [];
        foreach (Texture texture in bundle.Assets?.LoadAll<Texture>() ?? []) own[texture.Name] = texture; // Of two with one name the last counts.
        return own;
    }

    public static SceneObject? CreatePenlight(int id, SceneObject? parent) => Create(AssetBundleNames.GetLivePenlightModelName(id), "penlight", parent);

    private static SceneObject? Create(string bundle, string name, SceneObject? parent)
    {
        SceneObject? made = BundleReader.Create(bundle, name, parent);
        if (made is not null) made.Name = name;
        return made;
    }
}
