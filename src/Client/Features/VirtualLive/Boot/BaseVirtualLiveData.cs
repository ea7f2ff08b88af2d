namespace Velmo;

/// <summary>A part of a concert: a song or a talk.</summary>
public abstract class BaseVirtualLiveData(MasterVirtualLiveSetlist setlist)
{
    public MasterVirtualLiveSetlist Setlist { get; } = setlist;

    public StageModelData StageModelData { get; protected set; } = null!;

    /// <summary>Who is seen in it.</summary>
    public int[] Character3dIds { get; protected set; } = [];

    /// <summary>Reads what the part is made of. Its first bundles are on the machine by then.</summary>
    public abstract Task Setup();

    /// <summary>What the part opens later.</summary>
    public abstract List<string> GetDownloadAssetBundleNameList();
}
