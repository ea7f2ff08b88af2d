/*
 * Gathers what one song of a concert needs: its video data, its timed performance events, its
 * stage and the names of its bundles. Setup has to finish first, because Vocal is null until then
 * and nearly every name is built from it. ShowBundles then gives the narrower set, without the
 * other timelines and the penlight model, while GetDownloadAssetBundleNameList gives the full set
 * to fetch.
 */
using System.Globalization;

namespace Velmo;

/// <summary>A song of a concert.</summary>
public sealed class LiveData(MasterVirtualLiveSetlist setlist) : BaseVirtualLiveData(setlist)
{
    /// <summary>Of a song's timelines these play in the hall, where light and crowd follow the concert.</summary>
    private static readonly string[] Timelines = ["character", "light", "camera"];

    public MusicVideoData MusicVideoData { get; private set; } = new();

    public LivePerformanceData LivePerformanceData { get; private set; } = new();

    public MasterMusicVocal Vocal { get; private set; } = null!;

    /// <summary>
    /// Bundle names in the order of Timelines: character, light, camera. Empty until Setup has run.
    /// </summary>
    public string[] TimelineBundleNames { get; private set; } = [];

    /// <summary>What the hall shows of the song's own show.</summary>
    public IEnumerable<string> ShowBundles => MusicVideoBundles.NamesOf(Vocal.musicId, MusicVideoData)
        .Except([.. MusicVideoBundles.timelineNames.Except(Timelines).Select(TimelineOf), AssetBundleNames.GetLivePenlightModelName(MusicVideoData.StageInfo.PenlightInfo.Id)]);

    /// <summary>Seconds before the first bar.</summary>
    public float MusicVideoStartTime { get; private set; }

    /// <summary>The chart whose bars the hall counts.</summary>
    public string ScoreName => string.Create(CultureInfo.InvariantCulture, $"{Vocal.musicId:0000}_01");

    public override IEnumerable<string> SoundBundles => [AssetBundleNames.GetLiveMusicName(Vocal.assetbundleName)];

    public override async Task Setup()
    {
        // Everything below needs the song's id, so this comes first. VirtualLiveBootData catches
        // this type of exception and drops the part, and the rest of the concert goes on.
        Vocal = VocalOf(Setlist) ?? throw new InvalidDataException($"There is no song {Setlist.musicVocalId} for a concert");
        // A song without video data gets an empty record, so later code need not check for null.
        MusicVideoData = await MusicVideoBundles.LoadAsync(Vocal.musicId) ?? new MusicVideoData();
        // Needs the video data from the line above, since the stage is taken from it.
        StageModelData = new StageModelData(Setlist, MusicVideoData);
        Character3dIds = Setlist.Character3dIds;
        string name = Setlist.assetbundleName ?? "";
        LivePerformanceData = await BundleRecord.Load<LivePerformanceData>(AssetBundleNames.GetVirtualLivePerformanceDataBundleName(name), name) ?? new LivePerformanceData();
        TimelineBundleNames = [.. Timelines.Select(TimelineOf)];
        // A song without an entry or a filler time starts at 0 seconds.
        MusicVideoStartTime = MasterDataManager.Instance.GetMasterMusicAll(Vocal.musicId)?.music?.fillerSec ?? 0;
    }

    public override List<string> GetDownloadAssetBundleNameList()
    {
        // The events are read once and then sifted by type in Names below.
        PerformanceEvent[] events = LivePerformanceData.GetPerformanceArray();
        return
        [
            .. MusicVideoBundles.NamesOf(Vocal.musicId, MusicVideoData)
                .Concat(SoundBundles).Append(AssetBundleNames.GetLiveMusicScoreName(ScoreName))
                .Concat(Names<EffectEvent>(static it => it.AssetbundleName, AssetBundleNames.GetVirtualLiveEffectBundleName))
                .Concat(Names<StageEvent>(static it => it.AssetbundleName, AssetBundleNames.GetVirtualLiveStageAnimationBundleName))
                .Concat(Names<ExtensionModelAnimationEvent>(static it => it.AssetbundleName, AssetBundleNames.GetVirtualLiveExtensionModelAnimationBundleName))
                .Distinct(),
        ];

        // Picks the events of one type and drops empty keys before a bundle name is built from
        // them. Keys "a", "" and "b" give two names; repeats are removed by Distinct in the
        // caller.
        IEnumerable<string> Names<T>(Func<T, string> key, Func<string?, string> name) => events.OfType<T>().Select(key).Where(static it => it.Length > 0).Select(name);
    }

    private string TimelineOf(string kind) => AssetBundleNames.GetLiveTimelinelName(Vocal.musicId, kind);
}
