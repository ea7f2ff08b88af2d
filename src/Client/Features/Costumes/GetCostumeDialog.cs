namespace Velmo;

/// <summary>Clothes that came with something else, such as a card or a lesson.</summary>
public sealed class GetCostumeDialog : NoticeDialog
{
    [Part] private readonly RectTransform costumeThumbnailRoot = null!;
    [Part] private readonly CustomText costumeText = null!;

    public override void Setup(Notice notice) => SetUp((UserResource[])notice.Content);

    /// <summary>All of them are seen; the first one gives the name.</summary>
    public void SetUp(UserResource[]? resources)
    {
        if (resources is not { Length: > 0 })
        {
            LogUtility.LogError("UserResourceがない");
            return;
        }

        foreach (UserResource resource in resources) UserResourceFactory.CreateThumbnail(resource, costumeThumbnailRoot, UIPartsThumbnail.Size.L, UserResourceFactory.ResourceSetting.RewardDialogSetting);
        if (MasterDataManager.Instance.GetMasterCostume3D(resources[0].resourceId) is not { } costume) return;
        string wearer = MasterDataManager.Instance.GetMasterGameCharacter(costume.characterId)?.firstName ?? "";
        costumeText.SetWordingText("MSG_COSTUME_GET", costume.name ?? "", wearer.Trim(), costume.colorName ?? "");
    }
}
