/*
 * Shows one price of a lesson with the amount held, and whether it can be picked or is picked
 * already.
 */
namespace Velmo;

/// <summary>One way to pay for a lesson. Without any of its material it is locked.</summary>
public sealed class MasterLessonMaterialCell : ListViewItem
{
    [Part] private readonly UIPartsItemThumbnail thumbnail = null!;
    [Part] private readonly CustomText itemNameText = null!;
    [Part] private readonly CustomText heldText = null!;
    [Part] private readonly SceneObject lockObject = null!;
    [Part] private readonly SceneObject selectedImage = null!;

    public void Setup(MasterLessonCost cost, bool isSelected)
    {
        var material = new UserResource(cost.resourceId, UserResource.RESOURCE_TYPE_MATERIAL, 1, cost.quantity);
        int held = UserResourceFactory.GetHaveQuantity(material);
        thumbnail.SetUp(material);
        thumbnail.VisibleInnerText = false;
        itemNameText.Content = $"{UserResourceFactory.GetResourceName(material)} ×{cost.quantity:N0}";
        // Pink warns of too little, but only holding none locks the cell: with 3 held of 5 needed
        // the number is pink and the button still works.
        heldText.SetWordingText("MSG_YOU_HAVE_SOME", $"<color={(held < cost.quantity ? ColorUtility.FONT_COLOR_CODE_PINK : ColorUtility.FONT_COLOR_CODE_BLACK)}>{held:N0}</color>");
        lockObject.SetActive(held < 1);
        this.GetComponent<CustomButton>()!.Enabled = held >= 1;
        selectedImage.SetActive(isSelected);
    }
}
