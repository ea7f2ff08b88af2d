namespace Velmo;

/// <summary>Clothes that came with something else, such as a card or a lesson.</summary>
public sealed class GetCostumeDialog : Common1ButtonDialog, INoticeDialog
{
    [Part] private readonly RectTransform costumeThumbnailRoot = null!;
    [Part] private readonly CustomText costumeText = null!;

    public void Setup(Notice notice) => SetUp((UserResource[])notice.Content);

    /// <summary>All of them are seen; the first one gives the name.</summary>
    public void SetUp(UserResource[]? resources)
    {
        if (resources is not { Length: > 0 })
        {
            LogUtility.LogError("UserResourceがない");
            return;
        }

        foreach (UserResource resource in resources) UserResourceFactory.CreateThumbnail(resource, costumeThumbnailRoot, UIPartsThumbnail.Size.L, UserResourceFactory.ResourceSetting.RewardDialogSetting);
        if (MasterDataManager.Instance.GetMasterCostume3D(resources[0].resourceId) is { } costume)
            costumeText.Content = $"{costume.name}\n<size=28>{costume.colorName}</size>";
    }
}
