/*
 * Fills the cheer view of a hall by hand: two items thrown, one by another and one by the player,
 * and a ranking of both.
 */
namespace Velmo;

/// <summary>What the audience of a hall throws, and who has cheered most.</summary>
public sealed class CheersPage : GalleryPage
{
    protected override void OnFirstFrame()
    {
        MultiCheerInfoView cheers = Templates.Create("Core/VirtualLive/Prefab/MultiCheerInfoView", ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_UI)).GetComponent<MultiCheerInfoView>()!;
        cheers.Setup();
        cheers.LiveCheerView.UseItem(new MasterVirtualItem { name = "Ninety-One Lamps", cheerPoint = 280 }, "WWWWWWWWWW", isMine: false);
        cheers.LiveCheerView.UseItem(new MasterVirtualItem { name = "Bouquet", cheerPoint = 60 }, "Moth", isMine: true);
        // The scores are given and not summed from the items above: the first has 1280, though the
        // item shown brought 280.
        cheers.CheerRankingView.UpdateRanking([new() { userId = 1, name = "WWWWWWWWWW", score = 1280 }, new() { userId = 2, name = "Moth", score = 60, isOwn = true }]);
    }
}
