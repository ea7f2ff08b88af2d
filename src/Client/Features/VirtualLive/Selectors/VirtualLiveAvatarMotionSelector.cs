/*
 * Lists up to five favourite motions in a drawer; the base's Setup builds the list through
 * CreateCellList, and a tap hands the motion's id to OnClickEmote before the drawer closes.
 */
namespace Velmo;

/// <summary>The player's five favourite moves.</summary>
public sealed class VirtualLiveAvatarMotionSelector : VirtualLiveSelectorBase
{
    private const int Places = 5;

    private readonly List<MasterAvatarMotion> cellDataList = [];

    /// <summary>Hears the id of a motion.</summary>
    public Action<int>? OnClickEmote { get; set; }

    protected override void CreateCellList()
    {
        cellDataList.Clear();
        // Five are taken before unknown ids are dropped: if one of the first five is missing from
        // the master data, four cells appear and a sixth favourite does not move up.
        foreach (UserAvatarMotionFavorite favorite in (UserDataManager.Instance.AvatarMotionFavorites ?? []).OrderBy(static it => it.num).Take(Places))
            if (MasterDataManager.Instance.GetMasterAvatarMotion(favorite.avatarMotionId) is { } motion) cellDataList.Add(motion);
    }

    protected override int GetCellNum() => cellDataList.Count;

    protected override void OnSetupCell(ListViewItem item, int index) => ((VirtualLiveAvatarMotionCell)item).Setup(cellDataList[index]);

    protected override void OnInstantiateCell(ListViewItem item) => item.GetComponent<CustomButton>()!.OnClick.Add(() =>
    {
        OnClickEmote?.Invoke(cellDataList[item.CurrentIndex].id);
        Close();
    });
}
