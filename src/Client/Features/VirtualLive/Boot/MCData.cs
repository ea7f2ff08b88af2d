/*
 * Gathers what a talk needs from its scenario: the stage, the people seen and the bundles for
 * sounds, motions, objects and effects. Setup reads the scenario, and the bundle lists are worked
 * out from it anew at each call, so before Setup they reflect only an empty scenario. All names
 * pass through Names, which drops missing keys.
 */
namespace Velmo;

/// <summary>A talk.</summary>
public sealed class MCData(MasterVirtualLiveSetlist setlist) : BaseVirtualLiveData(setlist)
{
    /// <summary>Sounds that every talk may use.</summary>
    public const string CommonSounds = "mc_common";

    public MasterOfCeremonyData MasterOfCeremonyData { get; private set; } = new();

    /// <summary>
    /// The common sounds are listed even if the scenario has no id and no music.
    /// </summary>
    public override IEnumerable<string> SoundBundles =>
    [
        .. Names([CommonSounds], AssetBundleNames.GetVirtualLivePerformerSeBundleName),
        .. Names([MasterOfCeremonyData.Id], AssetBundleNames.GetVirtualLivePerformerVoiceBundleName),
        .. Names((MasterOfCeremonyData.bgmEvents ?? []).Select(static it => it.BGMKey), AssetBundleNames.GetVirtualLivePerformerBGMBundleName).Distinct(),
    ];

    /// <summary>What bodies and faces do.</summary>
    public IEnumerable<string> MotionBundles
    {
        get
        {
            // One event can name several motions, hence SelectMany, but has a single facial key.
            BaseEvent[] events = MasterOfCeremonyData.GetEventArray();
            return Names(events.SelectMany(MotionsOf), AssetBundleNames.GetVirtualLivePerformerMotionBundleName)
                .Concat(Names(events.Select(static it => it.FaicialKey), AssetBundleNames.GetVirtualLivePerformerFacialBundleName)).Distinct();
        }
    }

    public override async Task Setup()
    {
        // A talk tied to a song borrows the stage of its video. Otherwise null is passed, and
        // StageModelData falls back to the setlist's stage id, or to stage 1.
        StageModelData = new StageModelData(Setlist, VocalOf(Setlist) is { } vocal ? await MusicVideoBundles.LoadAsync(vocal.musicId) : null);
        string name = Setlist.assetbundleName ?? "";
        MasterOfCeremonyData = await BundleRecord.Load<MasterOfCeremonyData>(AssetBundleNames.GetVirtualLivePerformerScenarioBundleName(name), name) ?? new MasterOfCeremonyData();
        // Events with the id -1 add nobody. Ids 3, -1, 3 and 7 give 3 and 7.
        Character3dIds = [.. MasterOfCeremonyData.GetEventArray().Select(static it => it.Character3dId).Where(static id => id != -1).Distinct()];
    }

    public override List<string> GetDownloadAssetBundleNameList()
    {
        // One bundle may be asked for by several events or lists, so Distinct runs over the joined
        // result.
        BaseEvent[] events = MasterOfCeremonyData.GetEventArray();
        return
        [
            .. new[]
            {
                SoundBundles, MotionBundles,
                Names(events.OfType<StageObjectSpawnEvent>().Select(static it => it.ObjectKey), AssetBundleNames.GetStageObjectBundleName),
                Names(events.OfType<IMCEffect>().Select(static it => it.EffectKey), AssetBundleNames.GetVirtualLivePerformerEffectBundleName),
            }.SelectMany(static names => names).Distinct(),
        ];
    }

    private static IEnumerable<string> Names(IEnumerable<string?> keys, Func<string?, string> name) =>
        keys.Where(static key => !string.IsNullOrEmpty(key)).Select(name);

    /// <summary>
    /// A move event yields its motion and its move key, and null for the rotation; Names filters
    /// such nulls out.
    /// </summary>
    private static string?[] MotionsOf(BaseEvent it) => [it.MotionKey, (it as CharacterMoveEvent)?.MoveKey, (it as CharacterRotateEvent)?.RotationKey];
}
