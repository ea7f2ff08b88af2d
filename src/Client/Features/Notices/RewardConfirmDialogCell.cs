namespace Velmo;

/// <summary>A row of a dialog that lists rewards by what they are for.</summary>
public class RewardConfirmDialogCell : ListViewItem
{
    [Part] private readonly CustomText text = null!;
    [Part] private readonly RectTransform contentsRoot = null!;
    [Part] private readonly SceneObject receivedSign = null!;

    /// <summary>The player has got them.</summary>
    public bool GetImage { set => receivedSign.SetActive(value); }

    public UIPartsRewardConfirmDialogCellItem AddCell(ResourceBoxDetail detail)
    {
        UIPartsRewardConfirmDialogCellItem item = AddItem();
        item.Setup(detail);
        return item;
    }

    public UIPartsRewardConfirmDialogCellItem AddCell(MasterResourceBox box)
    {
        UIPartsRewardConfirmDialogCellItem item = AddItem();
        item.Setup(box);
        return item;
    }

    public UIPartsRewardConfirmDialogCellItem AddCell(UserResource resource)
    {
        UIPartsRewardConfirmDialogCellItem item = AddItem();
        item.Setup(resource);
        return item;
    }

    /// <summary>All that lies in a box, or the box itself when it does not want to be opened.</summary>
    public void AddBox(MasterResourceBox box)
    {
        if (box.resourceBoxType != MasterResourceBox.VIEW_TYPE_EXPAND) AddCell(box);
        else foreach (ResourceBoxDetail detail in box.details!) AddCell(detail);
    }

    protected void ShowText(string content) => text.Content = content;

    protected UIPartsRewardConfirmDialogCellItem AddItem() => Templates.Create<UIPartsRewardConfirmDialogCellItem>(contentsRoot.SceneObject);
}
