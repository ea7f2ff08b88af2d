namespace Velmo;

/// <summary>A part of a concert: a song or a talk.</summary>
public abstract class BaseVirtualLiveData(MasterVirtualLiveSetlist setlist)
{
    public MasterVirtualLiveSetlist Setlist { get; } = setlist;

    public StageModelData StageModelData { get; protected set; } = null!;

    /// <summary>Who is seen in it.</summary>
    public int[] Character3dIds { get; protected set; } = [];

    /// <summary>What the part sounds.</summary>
    public abstract IEnumerable<string> SoundBundles { get; }

    /// <summary>Reads what the part is made of. Its first bundles are on the machine by then.</summary>
    public abstract Task Setup();

    /// <summary>The song of a part; none for most talks.</summary>
    internal static MasterMusicVocal? VocalOf(MasterVirtualLiveSetlist setlist) => MasterDataManager.Instance.GetMasterMusicAllMap()?.Values
        .SelectMany(static song => song.musicVocals ?? []).FirstOrDefault(vocal => vocal.id == setlist.musicVocalId);

    /// <summary>What the part opens later.</summary>
    public abstract List<string> GetDownloadAssetBundleNameList();
}
