/*
 * Shows a won title with its image and its name with the level. The Setup overloads lead into one
 * another, from the notice to its resource and from there to the master title and level.
 */
namespace Velmo;

/// <summary>A title that the player has won.</summary>
public sealed class HonorRewardDialog : NoticeDialog
{
    [Part] private readonly SceneObject honorRoot = null!;
    [Part] private readonly CustomText nameText = null!;

    public override void Setup(Notice notice) => Setup((UserResource)notice.Content);

    public void Setup(UserResource resource) => Setup(MasterDataManager.Instance.GetMasterHonor(resource.resourceId), resource.resourceLevel);

    public void Setup(MasterHonor? master, int level)
    {
        // An id without a master title leaves the dialog unfilled.
        if (master is null) return;
        HonorUtility.CreateHonorImage(master, level, HonorSlot.main, honorRoot, UIPartsHonorImage.Size.M, emitEffect: true);
        nameText.Content = HonorUtility.GetHonorNameStr(master, level);
    }
}
