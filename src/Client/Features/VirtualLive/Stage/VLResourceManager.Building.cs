using System.Diagnostics;
using Velmo.Core.Model;

namespace Velmo;

public sealed partial class VLResourceManager
{
    /// <summary>So long things are placed in one frame: whatever covers the hall goes on moving.</summary>
    private static readonly TimeSpan Share = TimeSpan.FromMilliseconds(12);

    private long frameStart;

    /// <summary>Other threads read and merge; here things are only placed, a few in each frame.</summary>
    public async Task Load()
    {
        VirtualLiveBootData boot = controller.BootData;
        LiveData[] songs = [.. boot.VirtualLiveDataList.OfType<LiveData>()];
        BaseEvent[] talks = [.. boot.VirtualLiveDataList.OfType<MCData>().SelectMany(static talk => talk.MasterOfCeremonyData.GetEventArray())];
        Task kept = Task.WhenAll(KeepRead(boot.VirtualLiveDataList.OfType<MCData>()), AddAnimations(songs));
        prepared = await Prepare(boot.CharacterModelDataDict.Values, songs);
        foreach ((int id, LiveCharacterModelData person) in boot.CharacterModelDataDict) await Add(characterModels, id, () => ModelUtility.CreateCharacterModel(person, new CharacterInfo(), root));
        foreach (MusicItemInfo item in songs.SelectMany(static song => song.MusicVideoData.CharacterInfos).SelectMany(static info => info.MusicItemInfos))
            await Add(musicItemModels, item.Id, () => ModelUtility.CreateMusicItemModel(item.Id, root));
        foreach (StageModelData stage in boot.StageModelDataList) await AddStage(stage);
        foreach (string? key in talks.OfType<StageObjectSpawnEvent>().Select(static it => it.ObjectKey))
            if (!string.IsNullOrEmpty(key)) await Add(stageObjectModels, key, () => ModelUtility.CreateStageObject(key, root));
        controller.StopWhenLeft();
        foreach (IMCEffect it in talks.OfType<IMCEffect>()) AddEffect(it.EffectKey, AssetBundleNames.GetVirtualLivePerformerEffectBundleName(it.EffectKey));
        foreach (EffectEvent it in songs.SelectMany(static song => song.LivePerformanceData.effectEvents ?? []))
            AddEffect(it.AssetbundleName, AssetBundleNames.GetVirtualLiveEffectBundleName(it.AssetbundleName));

        AddStamps();
        root.SetLayer(LayerID.LivePV);
        await kept;
    }

    /// <summary>All that the evening asks for has been taken from what was read.</summary>
    public void FinishLoad()
    {
        prepared?.Dispose();
        prepared = null;
    }

    /// <summary>What is opened again and again while the evening is on is read once.</summary>
    private Task KeepRead(IEnumerable<MCData> talks)
    {
        string crowd = AssetBundleNames.GetVirtualLiveAvatarBundleName(FarAvatarGroup.BodyBundle);
        return Task.WhenAll([
            .. talks.SelectMany(static talk => talk.MotionBundles).Append(MotionController.CommonMotions).Distinct().Select(KeepRead<Clip>),
            KeepRead<Template>(crowd), KeepRead<Mesh>(crowd), KeepRead<Material>(crowd),
            AssetBundleUtility.ReadAllAsync<Clip>(AssetBundleNames.GetVirtualLiveAvatarMotionBundleName()),
        ]);
    }

    private async Task KeepRead<T>(string bundleName) where T : class
    {
        if (AssetBundleNames.ExistsBundleFile(bundleName)) Keep(await BundleReader.ReadAhead<T>(bundleName));
    }

    /// <returns>None when there is no hall any more.</returns>
    private BundleReader? Keep(BundleReader? bundle)
    {
        if (bundle is not null && root.IsAlive())
        {
            root.AddComponent<Belongings>().Keep(bundle);
            return bundle;
        }

        bundle?.Dispose();
        return null;
    }

    private static async Task<IDisposable> Prepare(IEnumerable<LiveCharacterModelData> people, LiveData[] songs)
    {
        Task<IDisposable>[] all =
        [
            .. people.Select(static person => ModelUtility.Prepare(new LiveModelData([person]), [new CharacterInfo()])),
            MusicVideoBundles.Prepare(songs.SelectMany(static song => song.ShowBundles)),
        ];
        return new Together(await Task.WhenAll(all));
    }

    private async Task AddStage(StageModelData data)
    {
        StageInfo info = data.StageInfo;
        await Add(stageModels, info.Id, () => StageFactory.CreateVirtualLiveStage(data, root));
        await Add(extensionModels, info.Id, () => StageFactory.CreateVirtualLiveExtentionModel(data, root));
        controller.StopWhenLeft();
        GetStageSettings(info.Id);
        if (data.MusicId is not { } song || stageDecorationModels.ContainsKey(song)) return;
        stageDecorationModels[song] = StageFactory.CreateVirtualLiveDecorations(info.StageDecorationInfos, root);
        foreach (SceneObject decoration in stageDecorationModels[song]) decoration.SetActive(false);
        if (!info.OverrideTexture || BundleReader.Open(AssetBundleNames.GetLiveStageOverrideTextureName(song)) is not { } pictures) return;
        root.AddComponent<Belongings>().Keep(pictures);
        stageOverrideTextures[song] = StageFactory.CreateVirtualLiveOverrideTextures(pictures);
    }

    private Task AddAnimations(LiveData[] songs) => Task.WhenAll(
        songs.SelectMany(static song => song.LivePerformanceData.GetPerformanceArray()).OfType<IRhythmEvent>().Where(static it => it.AssetbundleName.Length > 0)
            .Select(static it => (BundleOf(it is ExtensionModelAnimationEvent, it.AssetbundleName), it.AssetbundleName)).Distinct().Select(async it =>
            {
                (string bundleName, string name) = it;
                if (Keep(await BundleReader.ReadAhead<Clip>(bundleName))?.Load<Clip>(name) is { } clip) stageAnimations[bundleName] = clip;
            }));

    /// <summary>As many of each as there are moments that ask for it: they may come at the same time.</summary>
    private void AddEffect(string? key, string bundle)
    {
        if (string.IsNullOrEmpty(key) || BundleReader.Create(bundle, key, root) is not { } made) return;
        EffectController effect = made.AddComponent<EffectController>();
        effect.Setup(() => controller.CurrentLiveElapsedTime / 1000.0);
        if (!effects.TryGetValue(key, out List<EffectController>? same)) effects[key] = same = [];
        same.Add(effect);
    }

    private async Task Add<TKey, T>(Dictionary<TKey, T> all, TKey key, Func<T?> create) where TKey : notnull where T : class
    {
        controller.StopWhenLeft();
        if (all.ContainsKey(key) || create() is not { } made) return;
        all[key] = made;
        (made as SceneObject ?? ((Component)(object)made).SceneObject).SetActive(false);
        if (Stopwatch.GetElapsedTime(frameStart) < Share) return;
        await Frames.Next();
        frameStart = Stopwatch.GetTimestamp();
    }
}
