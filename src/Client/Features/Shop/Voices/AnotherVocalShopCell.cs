/*
 * Shows a song with icons for its singers, and opens the same purchase dialog on a tap and on a
 * long press. Ask tells the dialog which of the two it was.
 */
namespace Velmo;

/// <summary>A song with the faces of those who sing it. A long press shows first who has made it.</summary>
public sealed class AnotherVocalShopCell : SongShopCellBase
{
    private const int MostFaces = 5;

    [Part] private readonly RectTransform charaIconRoot = null!;
    [Part] private readonly SceneObject plusIcon = null!;
    private AnotherVocalShopCellViewData? data;

    public AnotherVocalShopCellViewData Data => data!;

    public void Setup(AnotherVocalShopCellViewData item, TweenBase masterTween)
    {
        data = item;
        ShowSong(item.MusicAll.music!, item, masterTween);
        // The icons of an earlier Setup go first, or they would stay beside the new ones when the
        // cell is filled again.
        GameObjectUtility.DestroyInTransform(charaIconRoot);
        foreach (int singer in item.CharacterIds.Take(MostFaces))
            Templates.Create<UIPartsCharacterIcon>(charaIconRoot.SceneObject).Setup(singer, UIPartsCharacterIcon.Size.SM);
        plusIcon.SetActive(item.CharacterIds.Length >= MostFaces);
    }

    public override void OnClickCell() => Ask(isLongTap: false);

    protected override void OnCreated()
    {
        base.OnCreated();
        // Attached once on creation and not in Setup, so filling the cell again does not add a
        // second handler.
        button.OnLongPressEvent += () => Ask(isLongTap: true);
    }

    private void Ask(bool isLongTap) => ScreenManager.Instance.Show2ButtonDialog<AnotherVocalPurchaseConfirmDialog>(Purchase)?.Setup(this, isLongTap);
}
