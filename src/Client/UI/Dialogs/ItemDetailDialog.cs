using Velmo.ItemDetail.Dialog;

namespace Velmo;

/// <summary>Shows a thing with its name and what it is good for. Things that the player uses have a panel of their own.</summary>
public sealed class ItemDetailDialog : Common1ButtonDialog
{
    [Part] private readonly UIPartsIcon icon = null!;
    [Part] private readonly ItemDetailPanel useItemPanel = null!;
    [Part] private readonly ItemDetailPanel itemPanel = null!;
    [Part] private readonly CustomText useText = null!;

    public void Setup(UserResource resource, string description)
    {
        icon.Setup(resource, TextMarkup.Escape(UserResourceFactory.GetResourceName(resource)), UIPartsIcon.IconSetting.ItemDetail);
        bool isUsed = resource.resourceType is
            UserResource.RESOURCE_TYPE_PRACTICE_TICKET or UserResource.RESOURCE_TYPE_SKILL_PRACTICE_TICKET or UserResource.RESOURCE_TYPE_BOOST_ITEM;
        useItemPanel.SceneObject.SetActive(isUsed);
        itemPanel.SceneObject.SetActive(!isUsed);
        useText.SetWordingText(resource.resourceType == UserResource.RESOURCE_TYPE_BOOST_ITEM ? "MSG_USE_BOOST_ITEM" : "MSG_USE_TICKET");
        (isUsed ? useItemPanel : itemPanel).Setup(description);
    }
}
