namespace Velmo;

/// <summary>Where a part of a concert takes place.</summary>
public sealed class StageModelData
{
    private const int FirstStage = 1;

    /// <param name="video">That of the song, if it is one.</param>
    public StageModelData(MasterVirtualLiveSetlist setlist, MusicVideoData? video) =>
        (MusicId, StageInfo) = (video?.Id, video?.StageInfo ?? new StageInfo(setlist.virtualLiveStageId ?? FirstStage));

    /// <summary>Whose things stand on the stage; none for a bare one.</summary>
    public int? MusicId { get; }

    public StageInfo StageInfo { get; }
}
