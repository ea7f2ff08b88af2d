/*
 * Builds all models, effects, clips and stamps of an evening ahead of time and fills the
 * dictionaries that the getters read. Load waits for what other threads have read, opens the
 * bundles that must stay open, and then builds one thing after another, mostly through Add, which
 * skips known keys, hides what it makes and waits for the next frame once its time is used up.
 * FinishLoad then lets go of what was read.
 */
using System.Diagnostics;

namespace Velmo;

public sealed partial class VLResourceManager
{
    /// <summary>So long things are placed in one frame: whatever covers the hall goes on moving.</summary>
    private static readonly TimeSpan Share = TimeSpan.FromMilliseconds(12);

    /// <summary>
    /// Timestamp of the last frame that Add waited for. It starts at 0, which is as a rule long
    /// past, so the first thing built is followed by a wait.
    /// </summary>
    private long frameStart;

    /// <summary>Other threads have read and merged; here things are only placed, a few in each frame.</summary>
    public async Task Load()
    {
        VirtualLiveBootData boot = controller.BootData;
        LiveData[] songs = [.. boot.VirtualLiveDataList.OfType<LiveData>()];
        BaseEvent[] talks = [.. boot.VirtualLiveDataList.OfType<MCData>().SelectMany(static talk => talk.MasterOfCeremonyData.GetEventArray())];
        // Held in a field until FinishLoad, because the building below draws on it.
        prepared = await boot.TakeRead();
        controller.StopWhenLeft();
        foreach (string opened in TalkMotionsOf(boot).Append(Crowd).Where(AssetBundleNames.ExistsBundleFile)) Keep(opened);
        // Kept by bundle name, not by clip name; GetStageAnimation makes the same key with
        // BundleOf.
        foreach ((string bundle, string name) in AnimationsOf(songs))
            if (Keep(bundle)?.Load<Clip>(name) is { } clip) stageAnimations[bundle] = clip;
        foreach ((int id, LiveCharacterModelData person) in boot.CharacterModelDataDict) await Add(characterModels, id, () => ModelUtility.CreateCharacterModel(person, new CharacterInfo(), root));
        // Several songs may name the same item; Add builds it only once.
        foreach (MusicItemInfo item in songs.SelectMany(static song => song.MusicVideoData.CharacterInfos).SelectMany(static info => info.MusicItemInfos))
            await Add(musicItemModels, item.Id, () => ModelUtility.CreateMusicItemModel(item.Id, root));
        foreach (StageModelData stage in boot.StageModelDataList) await AddStage(stage);
        foreach (string? key in talks.OfType<StageObjectSpawnEvent>().Select(static it => it.ObjectKey))
            if (!string.IsNullOrEmpty(key)) await Add(stageObjectModels, key, () => ModelUtility.CreateStageObject(key, root));
        controller.StopWhenLeft();
        // No Distinct here, unlike for other things: each moment adds one more copy of its effect.
        foreach (IMCEffect it in talks.OfType<IMCEffect>()) AddEffect(it.EffectKey, AssetBundleNames.GetVirtualLivePerformerEffectBundleName(it.EffectKey));
        foreach (EffectEvent it in songs.SelectMany(static song => song.LivePerformanceData.effectEvents ?? []))
            AddEffect(it.AssetbundleName, AssetBundleNames.GetVirtualLiveEffectBundleName(it.AssetbundleName));

        root.SetLayer(LayerID.LivePV);
        // After the layer of the root is set, as each stamp is given another layer of its own.
        AddStamps();
    }

    /// <summary>All that the evening asks for has been taken from what was read.</summary>
    public void FinishLoad()
    {
        // Setting the field to null makes a second call harmless.
        prepared?.Dispose();
        prepared = null;
    }

    /// <summary>What is opened again and again while the evening is on stays open.</summary>
    private BundleReader? Keep(string bundleName)
    {
        // Null if the bundle can't be opened. Otherwise a component on the root holds it.
        if (BundleReader.Open(bundleName) is not { } bundle) return null;
        root.AddComponent<Belongings>().Keep(bundle);
        return bundle;
    }

    private async Task AddStage(StageModelData data)
    {
        StageInfo info = data.StageInfo;
        await Add(stageModels, info.Id, () => StageFactory.CreateVirtualLiveStage(data, root));
        await Add(extensionModels, info.Id, () => StageFactory.CreateVirtualLiveExtentionModel(data, root));
        controller.StopWhenLeft();
        // Called only to fill the cache, so that SpawnStage need not load the settings during the
        // evening.
        GetStageSettings(info.Id);
        // Stages are kept by their own id but decorations by song: the same stage with a second
        // song skips the models above and still gets new decorations here.
        if (data.MusicId is not { } song || stageDecorationModels.ContainsKey(song)) return;
        stageDecorationModels[song] = StageFactory.CreateVirtualLiveDecorations(info.StageDecorationInfos, root);
        // These don't go through Add, so they are hidden by hand.
        foreach (SceneObject decoration in stageDecorationModels[song]) decoration.SetActive(false);
        if (!info.OverrideTexture || Keep(AssetBundleNames.GetLiveStageOverrideTextureName(song)) is not { } pictures) return;
        stageOverrideTextures[song] = StageFactory.CreateVirtualLiveOverrideTextures(pictures);
    }

    /// <summary>As many of each as there are moments that ask for it: they may come at the same time.</summary>
    private void AddEffect(string? key, string bundle)
    {
        if (string.IsNullOrEmpty(key) || BundleReader.Create(bundle, key, root) is not { } made) return;
        EffectController effect = made.AddComponent<EffectController>();
        // The clock is asked anew at each call and divided by 1000.0, so 2500 becomes 2.5 with its
        // fraction kept.
        effect.Setup(() => controller.CurrentLiveElapsedTime / 1000.0);
        if (!effects.TryGetValue(key, out List<EffectController>? same)) effects[key] = same = [];
        same.Add(effect);
    }

    /// <summary>
    /// T must be a SceneObject or a Component, or the cast below fails. If create gives null,
    /// nothing is stored, and the getters then give null for that key.
    /// </summary>
    private async Task Add<TKey, T>(Dictionary<TKey, T> all, TKey key, Func<T?> create) where TKey : notnull where T : class
    {
        controller.StopWhenLeft();
        if (all.ContainsKey(key) || create() is not { } made) return;
        all[key] = made;
        (made as SceneObject ?? ((Component)(object)made).SceneObject).SetActive(false);
        // Asked after the work, so nothing is cut in half: with things of 5 ms each, 5 and 10 go
        // on, and 15 is over 12 and waits for the next frame.
        if (Stopwatch.GetElapsedTime(frameStart) < Share) return;
        await Frames.Next();
        frameStart = Stopwatch.GetTimestamp();
    }
}
