/*
 * Prepares the sea scene for a draw and holds it until the tap. Init stops the director, replaces
 * the lights, fills the note slots by rarity, throws the hints for the best card, and only then
 * binds the tracks and plays from zero. Click releases the waiting loop, moves on to the next step
 * and fades the music. The director keeps running across that change, as the next step reads the
 * same timeline.
 */
namespace Velmo;

/// <summary>Sealed notes wait over the sea until the player taps. What the light and the water will tell is thrown here.</summary>
public sealed partial class GachaTapWaitState(UserGachaSpinObtainPrize[] obtainPrize) : IGachaState
{
    private const float SilenceTime = 0.7f;

    private const string LoopTrackName = "Loop Track", ReflectionTrackName = "EFF_hansya", ReflectionClipName = "eff_9200_hansya_r02";

    /// <summary>The lone note first, then the ring around it.</summary>
    private static readonly string[] itemSlotPathes =
    [
        "rot_10/10", .. Enumerable.Range(1, 9).Select(static i => $"rot_g/pos_rot_0{i}/sub_rot/0{i}"),
    ];

    /// <summary>
    /// Track name to the object it shall move. ReplaceLights and SetupRaritySuggestion fill it, and
    /// Init binds its entries afterwards.
    /// </summary>
    private readonly Dictionary<string, SceneObject> timelineBindingObject = [];
    private SceneObject rootObj = null!;
    private TimelineDirector director = null!;
    private LoopWaitTimeline waitTimeline = null!;

    public bool IsEnableSkip => true;

    public void Init(ScreenLayerGachaAnimation controller)
    {
        rootObj = controller.Effects[ScreenLayerGachaAnimation.EffectType.Main];
        director = Find(rootObj, "Timeline").GetComponent<TimelineDirector>()!;
        director.Stop();
        (director.PlaysOnStart, director.End) = (false, TimelineEnd.Hold);
        // Added when missing, since the next step fetches this component without checking.
        waitTimeline = director.SceneObject.GetComponent<LoopWaitTimeline>() ?? director.SceneObject.AddComponent<LoopWaitTimeline>();

        ReplaceLights(Find(rootObj, "Light"));
        if (director.Timeline?.Find(LoopTrackName) is { } loop) loop.IsMuted = false;
        else Log.Error("Loop Trackがみつかりません");

        // Keeps the order of the prizes, so card i lands in slot i.
        CardRarityType[] rarities = [.. obtainPrize.Select(static prize => MasterDataManager.Instance.GetMasterCard(prize.card!.resourceId)!.RarityType)];
        FillSlots(Find(rootObj, "gatya/root"), rarities);
        // Rarities 2, 4, 3 give Rare4 as the best. If the dice then fall on 6000 and 1000, the
        // omen is that of rarity 3, but the reflection is the one named r03_r04.
        SetupRaritySuggestion(RaritySuggestion.Throw(BestOf(rarities), controller.Dice));

        foreach ((string track, SceneObject target) in timelineBindingObject) director.Bind(track, target);
        rootObj.SetActive(true);
        director.Time = 0;
        // Puts the scene into its pose at second zero at once, before playing begins.
        director.Evaluate();
        director.Play();
        OutGameController.PlayBgm(OutGameBgmType.GachaFirstHalf);
    }

    public void Execute(ScreenLayerGachaAnimation controller)
    {
    }

    public void Click(ScreenLayerGachaAnimation controller)
    {
        // Whoever taps into the white need not wait for the loop to begin.
        if (director.Timeline?.Find(LoopTrackName)?.Clips is [{ } loop, ..] && director.Time < loop.Start) director.Time = loop.Start;
        // Set before NextState, so the loop is already released when the next step begins to watch
        // the time.
        waitTimeline.Trigger = true;
        controller.NextState();
        SoundManager.Instance.PlaySEOneShot("SE_GACHA_TAP");
        StopMusic();
    }

    /// <summary>
    /// Nothing is stopped or hidden here, because the next step goes on with the same scene and
    /// director.
    /// </summary>
    public void Exit(ScreenLayerGachaAnimation controller)
    {
    }

    /// <summary>From here on the show has its own tones, and before the loudest of them there is silence.</summary>
    private static void StopMusic()
    {
        // Music that is still on its way would come into the silence.
        if (SoundManager.Instance.GetCurrentBGMName() != SoundDefine.BGM_GACHA1) MusicSelectBGMController.Instance.UnloadAll();
        SoundManager.Instance.StopBGM(SilenceTime);
    }

    /// <summary>More than ten have no places there, and their best is not told.</summary>
    private static CardRarityType BestOf(CardRarityType[] rarities) =>
        rarities.Length > itemSlotPathes.Length ? CardRarityType.Rare2 : rarities.Append(CardRarityType.Rare2).Max();

    /// <summary>
    /// Every slot is emptied, also those that get no note. Three cards fill slots 0 to 2 and leave
    /// seven bare; eleven cards leave all ten bare.
    /// </summary>
    private static void FillSlots(SceneObject prizeRoot, CardRarityType[] rarities)
    {
        for (int i = 0; i < itemSlotPathes.Length; i++)
        {
            SceneObject slot = Find(prizeRoot, itemSlotPathes[i]);
            // Copied first, because destroying a child changes the list being walked.
            foreach (SceneObject old in slot.Children.ToArray()) old.DestroyImmediate();
            if (rarities.Length > itemSlotPathes.Length || i >= rarities.Length) continue;
            string name = rarities[i] switch
            {
                CardRarityType.Rare3 => "eff_9200_gatya_r03",
                CardRarityType.Rare4 => "eff_9200_gatya_r04",
                _ => "eff_9200_gatya_r02",
            };
            LoadEffect(name).Create(slot).Name = name;
        }
    }

    /// <summary>
    /// Needs rootObj and director from Init. Both tracks move the same omen object, and the
    /// reflection clip gets its effect before the director plays.
    /// </summary>
    private void SetupRaritySuggestion(RaritySuggestion suggestion)
    {
        SceneObject omen = Find(rootObj, $"Effect/{suggestion.Omen}");
        timelineBindingObject["OmoiEffect"] = timelineBindingObject["OmoiAnimation"] = omen;
        TimelineClip? clip = director.Timeline?.Find(ReflectionTrackName)?.Clips.Find(static clip => clip.Name == ReflectionClipName);
        if (clip?.Content is LiveEffectClip effect) effect.Prefab = LoadEffect(suggestion.Reflection);
    }

    private static Template LoadEffect(string name) =>
        AssetBundleUtility.LoadSceneNode(AssetBundleNames.GACHA_TIMELINE_EFFECT_BUNDLE_NAME, name) ?? throw new FileNotFoundException($"There is no effect {name}");

    private static SceneObject Find(SceneObject under, string path) =>
        under.FindByPath(path) ?? throw new InvalidDataException($"{under.Name} has no \"{path}\"");
}
