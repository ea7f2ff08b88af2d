/*
 * Keeps the stage's clips in step with the song. SetAnimationLayer gives a target's clips their
 * layers, PlayAnimation starts one and remembers its event by layer, and UpdateRhythm puts each
 * remembered looping clip where the bars say it should be. The animators come from
 * playableAnimatorDict, which Load fills, and SpawnStage ties them to models through Bind.
 */
namespace Velmo;

/// <summary>Clips of the stage go round with the bars of a song, whatever the frames do.</summary>
public sealed partial class StageManager
{
    private const int MaxAnimationLayer = 16, RecycleSlot = 8;

    private readonly Dictionary<AnimationTarget, PlayableAnimator> playableAnimatorDict = [];
    private readonly Dictionary<AnimationTarget, string[]> layerKeysDict = [];
    private readonly Dictionary<AnimationTarget, IRhythmEvent?[]> playingAnimationDict = [];

    /// <summary>
    /// Every index but 0 and 1 means the third decoration.
    /// </summary>
    public static AnimationTarget GetStageDecorationAnimationTarget(int index) => index switch
    {
        0 => AnimationTarget.StageDecorationModel1,
        1 => AnimationTarget.StageDecorationModel2,
        _ => AnimationTarget.StageDecorationModel3,
    };

    /// <summary>Clips whose names begin with the same two words take turns on a layer. All are made known before the song: it only has to play them.</summary>
    public void SetAnimationLayer(AnimationTarget target, IEnumerable<string> bundleNames)
    {
        // "a_b_01" and "a_b_02" both give the key "a_b_" and so share a layer, while the last
        // underscore keeps "a_bc_01" out of it. The place of a key in the array is the number of
        // its layer.
        string[] names = [.. bundleNames.Distinct()], keys = [.. names.Select(static name => name.Split('_')).Where(static words => words.Length > 1).Select(static words => $"{words[0]}_{words[1]}_").Distinct()];
        // Too many keys are only logged: layers from 16 on are passed over both here and in
        // PlayAnimation.
        if (keys.Length > MaxAnimationLayer) LogUtility.LogError("AnimationLayerが最大値を超えています.");
        (layerKeysDict[target], playingAnimationDict[target]) = (keys, new IRhythmEvent?[keys.Length]);
        foreach (string name in names)
            if (GetAnimationLayer(name, keys) is >= 0 and < MaxAnimationLayer and int layer && controller.vlResource.GetStageAnimation(target == AnimationTarget.ExtensionModel, name) is { } clip)
                playableAnimatorDict[target].RegisterAnimationClip(layer, clip, name);
    }

    public static int GetAnimationLayer(string bundleName, string[] keys)
    {
        for (int layer = 0; layer < keys.Length; layer++)
            if (bundleName.StartsWith(keys[layer], StringComparison.Ordinal)) return layer;
        return -1;
    }

    public void PlayAnimation(AnimationTarget target, IRhythmEvent rhythmEvent)
    {
        string name = rhythmEvent.AssetbundleName;
        int layer = GetAnimationLayer(name, layerKeysDict.GetValueOrDefault(target) ?? []);
        if (layer is < 0 or >= MaxAnimationLayer)
        {
            LogUtility.LogError("レイヤー番号が見つかりませんでした:{0}", name);
            return;
        }

        PlayableAnimator player = playableAnimatorDict[target];
        if (!player.ExistsAnimation(name)) return;
        player.ChangeAnimation(layer, name, rhythmEvent.Fade);
        // Remembered only after the clip is known to exist, so UpdateRhythm drives no layer for a
        // missing one. A later event on the same layer takes its place.
        playingAnimationDict[target][layer] = rhythmEvent;
    }

    public void UpdateRhythm(in MusicScoreInfo info)
    {
        if (info.time <= 0) return;
        // The place is worked out anew from the bars, so slow frames add up to no drift. An event
        // at bar 4.5 with LoopBars 2, seen at bar 9, gives 4.5 / 2 = 2.25, of which 0.25 remains:
        // a quarter of the clip.
        foreach ((AnimationTarget target, IRhythmEvent?[] playing) in playingAnimationDict)
            for (int layer = 0; layer < playing.Length; layer++)
                if (playing[layer] is { LoopBars: > 0 } it) playableAnimatorDict[target].SetAnimationNormalizeTime(layer, ProgressOf(it, info));
    }

    /// <returns>A share of the clip.</returns>
    internal static float ProgressOf(IRhythmEvent it, in MusicScoreInfo info) => (info.bar + info.barProgress - (it.Bar + it.BarProgress)) / it.LoopBars % 1;

    private void Bind(AnimationTarget target, SceneObject? model)
    {
        PlayableAnimator player = playableAnimatorDict[target];
        player.Initialize("AvatarGraph", MaxAnimationLayer, PlayableAnimator.InputPlayableUseType.Recycle, RecycleSlot);
        if (model is not null) player.FinalizeSetup(model.GetComponentInChildren<Animator>(includeInactive: true) ?? model.AddComponent<Animator>());
    }
}
