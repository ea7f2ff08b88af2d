using System.Globalization;
using static Velmo.AssetBundleManager;

namespace Velmo;

/// <summary>A concert as its hall needs it: the programme, its people and its stages.</summary>
public sealed class VirtualLiveBootData : BootDataBase
{
    private const int ParallelTransfers = 4;

    /// <summary>What the whole audience is made of.</summary>
    private static readonly string[] AvatarModels = ["default", "low_both", "low_left", "low_right"];

    private Task<IDisposable>? reading;

    public long CurtainTimeMs { get; set; }

    public MasterVirtualLiveSetlist[] Setlists { get; set; } = [];

    /// <summary>The parts, in their order.</summary>
    public List<BaseVirtualLiveData> VirtualLiveDataList { get; set; } = [];

    /// <summary>Everybody who is seen, each once for the whole evening, by the ids of their models.</summary>
    public Dictionary<int, LiveCharacterModelData> CharacterModelDataDict { get; set; } = [];

    /// <summary>The stage of each part.</summary>
    public List<StageModelData> StageModelDataList { get; set; } = [];

    public VirtualLvePlayMode PlayMode { get; set; }

    /// <summary>The player has stayed until the end.</summary>
    public bool ParticipationFlg { get; set; }

    public VirtualLiveSetting VirtualLiveSettingData { get; set; } = VirtualLiveSetting.Load();

    /// <summary>All that is heard.</summary>
    public IEnumerable<string> SoundBundles => VirtualLiveDataList.SelectMany(static part => part.SoundBundles).Append(VLResourceManager.SoundBundle).Distinct();

    /// <summary>Fetches what describes the programme, and reads it. Whatever of it is damaged is left out.</summary>
    /// <exception cref="IOException">Something could not be fetched.</exception>
    public async Task Setup(int virtualLiveId)
    {
        MasterVirtualLive live = MasterDataManager.Instance.GetMasterVirtualLive(virtualLiveId)
            ?? throw new InvalidDataException($"There is no concert {virtualLiveId}");
        Setlists = [.. (live.virtualLiveSetlists ?? []).OrderBy(static it => it.seq)];
        CurtainTimeMs = DateTime.Now.Ticks / TimeSpan.TicksPerMillisecond + 10_000;
        VirtualLiveDataList = CreateLiveDataList(Setlists);
        await PreDownloadAssetBundle();
        await Task.WhenAll(VirtualLiveDataList.ToArray().Select(SetupPart));
        CharacterModelDataDict = VirtualLiveDataList.SelectMany(static part => part.Character3dIds).Distinct().Select(MasterDataManager.Instance.GetCharacter3D)
            .OfType<MasterCharacter3D>().ToDictionary(static it => it.id, static it => new LiveCharacterModelData(it, isSameHeight: false));
        StageModelDataList = VirtualLiveDataList.ConvertAll(static part => part.StageModelData);
        PlayMode = VirtualLvePlayMode.Solo;
    }

    /// <summary>Whoever sets out for the hall lets other threads read it meanwhile.</summary>
    public void ReadAhead() => reading ??= VLResourceManager.Read(this);

    /// <summary>What the hall is made of. Whoever takes it disposes of it when the hall stands.</summary>
    public Task<IDisposable> TakeRead()
    {
        ReadAhead();
        (Task<IDisposable> taken, reading) = (reading!, null);
        return taken;
    }

    /// <summary>Nobody goes there after all.</summary>
    public async Task LetGo()
    {
        if (reading is not null) (await TakeRead()).Dispose();
    }

    public static List<BaseVirtualLiveData> CreateLiveDataList(MasterVirtualLiveSetlist[] setLists)
    {
        List<BaseVirtualLiveData> parts = [];
        foreach (MasterVirtualLiveSetlist setlist in setLists)
        {
            if (setlist.VirtualLiveSetlistType == VirtualLiveSetlistType.music) parts.Add(new LiveData(setlist));
            else if (setlist.VirtualLiveSetlistType == VirtualLiveSetlistType.mc) parts.Add(new MCData(setlist));
            else LogUtility.LogError("未実装のバーチャルライブ演目タイプ setListId.{0} virtualLiveSetlistType.{1}", setlist.id, setlist.virtualLiveSetlistType);
        }

        return parts;
    }

    /// <inheritdoc cref="Setup"/>
    public async Task PreDownloadAssetBundle()
    {
        var end = new TaskCompletionSource<DownloadResultCode>();
        int count = AssetBundleManager.Instance.StartBundleListDownload(
            GetPreDownloadAssetBundleNameList(), static _ => { }, info => end.TrySetResult(info.ResultCode),
            info =>
            {
                info.ErrorAction = DownloadErrorAction.Cancel;
                end.TrySetResult(DownloadResultCode.DownloadError);
            },
            ParallelTransfers);
        if (count > 0 && await end.Task != DownloadResultCode.Success) throw new IOException("The programme of a concert could not be fetched");
    }

    /// <summary>What the parts are read from.</summary>
    public List<string> GetPreDownloadAssetBundleNameList() =>
    [
        .. Setlists.Select(BaseVirtualLiveData.VocalOf).OfType<MasterMusicVocal>().Select(static vocal => MusicVideoBundles.DataOf(vocal.musicId))
            .Concat(NamesOf(VirtualLiveSetlistType.mc, AssetBundleNames.GetVirtualLivePerformerScenarioBundleName))
            .Concat(NamesOf(VirtualLiveSetlistType.music, AssetBundleNames.GetVirtualLivePerformanceDataBundleName)).Distinct(),
    ];

    /// <summary>Everything that the hall opens.</summary>
    public List<string> GetDownloadAssetBundleNameList() =>
    [
        .. AvatarModels.Select(AssetBundleNames.GetVirtualLiveAvatarBundleName).Append(AssetBundleNames.GetVirtualLiveAvatarMotionBundleName()).Append(VLResourceManager.SoundBundle)
            .Concat(CharacterModelDataDict.Values.SelectMany(static person => person.GetAssetBundleNames()))
            .Concat(StageModelDataList.SelectMany(NamesOf))
            .Concat(VirtualLiveDataList.SelectMany(static part => part.GetDownloadAssetBundleNameList())).Where(static name => name.Length > 0).Distinct(),
    ];

    private async Task SetupPart(BaseVirtualLiveData part)
    {
        try
        {
            await part.Setup();
        }
        catch (InvalidDataException error)
        {
            LogUtility.LogException(error);
            VirtualLiveDataList.Remove(part);
        }
    }

    private IEnumerable<string> NamesOf(VirtualLiveSetlistType type, Func<string?, string> name) =>
        Setlists.Where(it => it.VirtualLiveSetlistType == type).Select(it => name(it.assetbundleName));

    private static IEnumerable<string> NamesOf(StageModelData stage)
    {
        StageInfo info = stage.StageInfo;
        yield return MusicVideoBundles.StageOf(info.Id);
        if (info.OverrideTexture && stage.MusicId is { } song) yield return AssetBundleNames.GetLiveStageOverrideTextureName(song);
        foreach (StageDecorationInfo decoration in info.StageDecorationInfos) yield return AssetBundleNames.GetLiveStageDecorationModelName(decoration.Id);
        yield return AssetBundleNames.GetVirtualLiveExtensionModelBundleName(info.Id.ToString("0000", CultureInfo.InvariantCulture));
    }
}
