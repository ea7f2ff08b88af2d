using System.Globalization;

namespace Velmo;

/// <summary>From bundles to models. What is missing or damaged is named in the log.</summary>
public static partial class ModelUtility
{
    /// <returns>None when a piece is missing or damaged.</returns>
    public static CharacterModel? CreateCharacterModel(LiveCharacterModelData data, CharacterInfo info, SceneObject? parent) =>
        CreateCharacterModel(data, info, default, parent);

    /// <inheritdoc cref="CreateCharacterModel(LiveCharacterModelData, CharacterInfo, SceneObject?)"/>
    /// <param name="info">What the place in the show's formation asks for: another body to sit, heels.</param>
    public static CharacterModel? CreateCharacterModel(LiveCharacterModelData data, CharacterInfo info, Vector3 position, SceneObject? parent)
    {
        CharacterModelPartsGroup group = CreateCharacterModelPartsGroup(data, info);
        if (Combine(group, data, (data.Character?.height ?? 0) * 0.01f, position, parent) is not { } model) return null;
        if (MasterDataManager.Instance.GetMasterGameCharacterUnit(data.Character!.id, data.Character.UnitType) is { } look)
            model.SetupSkin(look.SkinColor, look.SkinShadowColor1, look.SkinShadowColor2);
        if (info.IsHeelOffset) model.SetupHeelOffset();
        return model;
    }

    /// <summary>The same over some frames: other threads load and merge. Skin and heels are left to the caller.</summary>
    /// <param name="height">In metres.</param>
    /// <param name="onError">When a piece is missing or damaged, or the parent has gone meanwhile. One of both is called in any case.</param>
    public static void CreateCharacterModelAsync(
        LiveCharacterModelData data, Vector3 position, float height, SceneObject? parent, Action<CharacterModel>? onSuccess, Action? onError = null)
    {
        CreateCharacterModelPartsGroupAsync(data, Finish, onError);

        void Finish(CharacterModelPartsGroup group)
        {
            if (parent is { IsDestroyed: true }) group.Dispose();
            else if (Combine(group, data, height, position, parent) is { } model)
            {
                onSuccess?.Invoke(model);
                return;
            }

            onError?.Invoke();
        }
    }

    public static CharacterModelPartsGroup CreateCharacterModelPartsGroup(LiveCharacterModelData data, CharacterInfo info)
    {
        var group = new CharacterModelPartsGroup();
        foreach (PartsSource source in PartsSource.Of(data, info.PrefabType, group))
        {
            if (BundleReader.Open(source.Bundle) is not { } bundle) continue;
            source.Part.Keep(bundle);
            source.Read(bundle);
        }

        return group;
    }

    /// <summary>The same over some frames, for somebody who stands. Face and body are merged then, too.</summary>
    /// <param name="onError">When a piece is missing or damaged.</param>
    public static void CreateCharacterModelPartsGroupAsync(LiveCharacterModelData data, Action<CharacterModelPartsGroup> callback, Action? onError = null)
    {
        Load().Forget();

        async Task Load()
        {
            CharacterModelPartsGroup group = await LoadParts(data, ModelPrefabType.Default);
            if (group.IsWhole)
            {
                Safely.Run(() => callback(group));
                return;
            }

            group.Dispose();
            Safely.Run(onError);
        }
    }

    /// <summary>
    /// Loads and merges everybody of a live on other threads. As long as nobody disposes of the result, <see cref="CreateCharacterModel(LiveCharacterModelData,
    /// CharacterInfo, Vector3, SceneObject?)"/> takes no longer than to place them.
    /// </summary>
    public static async Task<IDisposable> Prepare(LiveModelData people, IReadOnlyList<CharacterInfo> places) =>
        new Together(await Task.WhenAll(people.Members.Zip(places, static (member, place) => LoadParts(member, place.PrefabType))));

    /// <summary>An instrument, or what somebody holds. None when there is no such thing.</summary>
    public static MusicItemModel? CreateMusicItemModel(int musicItemId, SceneObject? parent)
    {
        string bundle = AssetBundleNames.GetLiveMusicItemModelName(musicItemId.ToString("0000", CultureInfo.InvariantCulture));
        return BundleReader.Create(bundle, "item", parent)?.AddComponent<MusicItemModel>();
    }

    public static SceneObject? CreateStageObject(string assetName, SceneObject? parent) =>
        BundleReader.Create(AssetBundleNames.GetStageObjectBundleName(assetName), assetName, parent);

    private static async Task<CharacterModelPartsGroup> LoadParts(LiveCharacterModelData data, ModelPrefabType type)
    {
        var group = new CharacterModelPartsGroup();
        try
        {
            await Task.WhenAll(PartsSource.Of(data, type, group).Select(static async source =>
            {
                if (await BundleReader.OpenAsync(source.Bundle) is not { } bundle) return;
                source.Part.Keep(bundle);
                await BackgroundLoads.Do(() => source.Read(bundle));
            }));
            if (group is not { IsWhole: true, Face.Piece: { } face, Body.Piece: { } body }) return group;
            group.Combined = CombinedModel.Wear(group.Name, face, body with { Material = group.Body.Colour(body.Material) });
            await BackgroundLoads.Do(group.Combined.Merge);
            IRequest[] uploads = [.. group.Combined.Pictures.Select(static picture => GameLoop.Current.Graphics.Upload(picture.Texture))];
            while (uploads.Any(static upload => !upload.IsDone)) await Frames.Next();
        }
        catch (Exception error)
        {
            Log.Error($"The model {group.Name} cannot be put together: {error.Message}");
            group.IsDamaged = true;
        }

        return group;
    }

    private static CharacterModel? Combine(CharacterModelPartsGroup group, LiveCharacterModelData data, float height, Vector3 position, SceneObject? parent)
    {
        if (!group.IsWhole)
        {
            group.Dispose();
            return null;
        }

        CharacterModel? model = CombineChatacterModel(group, data, height, parent);
        if (model is null) return null;
        model.Transform.LocalPosition = position;
        model.ResetSpringBone();
        return model;
    }
}
