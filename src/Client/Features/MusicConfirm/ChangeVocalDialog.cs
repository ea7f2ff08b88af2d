/*
 * Lists the versions of a song by seq and keeps the chosen one as an index into that order. Setup
 * must run before SelectVocalId is read, which then follows each click. One timer turns the singer
 * pages of the cells together.
 */
namespace Velmo;

/// <summary>Chooses who sings a song. Versions that the player does not own say how to get them.</summary>
public sealed class ChangeVocalDialog : Common2ButtonDialog
{
    private const float PageTime = 1.5f;

    [Part] private readonly ListView vocalListView = null!;
    private MasterMusicVocal[] vocals = [];
    private int selectIndex;
    private float pageTimer;

    public int SelectVocalId => vocals[selectIndex].id;

    /// <param name="vocalId">Who sings now.</param>
    public void Setup(int musicId, int vocalId)
    {
        vocals = [.. MasterDataManager.Instance.GetMasterMusicAll(musicId)!.musicVocals!.OrderBy(static vocal => vocal.seq)];
        // An id that is not found gives -1, which becomes 0, the first version.
        selectIndex = Math.Max(0, Array.FindIndex(vocals, vocal => vocal.id == vocalId));
        HashSet<int> owned = [.. (UserDataManager.Instance.GetMusic(musicId)?.userMusicVocals ?? []).Select(static own => own.vocalId)];
        // Set before Fill, so that cells created while filling already report their clicks.
        vocalListView.OnInstantiate = cell => ((ChangeVocalCell)cell).OnClick = OnClickCell;
        vocalListView.Fill(vocals, (ChangeVocalCell cell, MasterMusicVocal vocal) =>
        {
            cell.Setup(vocal, owned.Contains(vocal.id));
            cell.IsOn = vocal == vocals[selectIndex];
        });
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        pageTimer += Time.DeltaTime;
        if (pageTimer < PageTime) return;
        pageTimer = 0;
        vocalListView.OnExcuteAllCell(static (cell, _) => ((ChangeVocalCell)cell).UpdateCharacterIconPage());
    }

    private void OnClickCell(ChangeVocalCell chosen)
    {
        // The cell's index is used on vocals as it stands, so the list must keep the same order.
        selectIndex = chosen.CurrentIndex;
        vocalListView.OnExcuteAllCell((cell, _) => ((ChangeVocalCell)cell).IsOn = cell == chosen);
    }
}
