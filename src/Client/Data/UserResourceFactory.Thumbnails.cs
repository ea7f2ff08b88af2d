/*
 * Builds thumbnails under a given transform from a resource, a detail of a box, an asset name or a
 * whole box. Every way ends in Create, which clones the template named after the thumbnail's
 * class; the clone is then filled by its own setup method. CreateThumbnails chooses between one
 * picture for the box and one for each detail, and takes the name to return from GetResourceName.
 */
namespace Velmo;

public static partial class UserResourceFactory
{
    /// <summary>A picture of the resource; none for a kind that has no pictures.</summary>
    public static UIPartsThumbnail? CreateThumbnail(
        UserResource resource, Transform transform, UIPartsThumbnail.Size thumbnailSize, ResourceSetting.Setting resourceSetting)
    {
        // Cards are tested first because they have a thumbnail class of their own and
        // HasItemThumbnail does not list them. A kind that passes neither test, a null one
        // included, gives null, and nothing is instantiated.
        UIPartsThumbnail? thumbnail = resource.resourceType == UserResource.RESOURCE_TYPE_CARD ? CreateCard()
            : HasItemThumbnail(resource.resourceType) ? CreateItem()
            : null;
        thumbnail?.SetSize(thumbnailSize);
        return thumbnail;

        UIPartsCardThumbnail CreateCard()
        {
            var card = Create<UIPartsCardThumbnail>(transform);
            card.Setup(resource);
            card.Interactable = resourceSetting.Interactable;
            return card;
        }

        UIPartsItemThumbnail CreateItem()
        {
            var item = Create<UIPartsItemThumbnail>(transform);
            item.SetUp(resource);
            item.Interactable = resourceSetting.Interactable;
            return item;
        }
    }

    /// <summary>
    /// The default setting has Interactable false, so thumbnails made from box details cannot be
    /// touched.
    /// </summary>
    public static UIPartsThumbnail? CreateThumbnail(ResourceBoxDetail detail, Transform transform, UIPartsThumbnail.Size thumbnailSize) =>
        CreateThumbnail(new UserResource(detail), transform, thumbnailSize, default);

    public static UIPartsThumbnail CreateThumbnail(string assetBundleName, string fileName, Transform transform, UIPartsThumbnail.Size thumbnailSize)
    {
        var thumbnail = Create<UIPartsItemThumbnail>(transform);
        thumbnail.SetUp(assetBundleName, fileName);
        thumbnail.Interactable = false;
        return thumbnail;
    }

    public static UIPartsThumbnail CreateThumbnail(MasterResourceBox box, Transform transform, UIPartsThumbnail.Size thumbnailSize)
    {
        var thumbnail = Create<UIPartsItemThumbnail>(transform);
        thumbnail.SetUp(box.assetbundleName ?? "");
        return thumbnail;
    }

    /// <summary>Shows all that lies in a box, or the box itself when it is given as one thing.</summary>
    /// <returns>Its name: that of the last thing, when there are several.</returns>
    public static string CreateThumbnails(MasterResourceBox box, Transform transform, UIPartsThumbnail.Size thumbnailSize)
    {
        // Only the expand type opens the box; any other value, null included, shows the box as one
        // thing.
        if (box.resourceBoxType != MasterResourceBox.VIEW_TYPE_EXPAND)
        {
            CreateThumbnail(box, transform, thumbnailSize);
            return box.name ?? "";
        }

        // A detail whose kind has no picture adds nothing and the loop goes on. Null details count
        // as an empty box.
        foreach (ResourceBoxDetail detail in box.details ?? []) CreateThumbnail(detail, transform, thumbnailSize);
        // The pattern fails on null and on an empty array, which both give an empty name. With a
        // coin and then a card in the box, the card's name is returned, even if the last detail
        // had no picture.
        return box.details is [.., var last] ? GetResourceName(new UserResource(last)) : "";
    }

    /// <summary>Who lets the player touch a thumbnail.</summary>
    public static class ResourceSetting
    {
        /// <summary>
        /// The default of the struct leaves Interactable false, so reward dialogs show pictures
        /// that cannot be touched.
        /// </summary>
        public static readonly Setting RewardDialogSetting = default;

        public readonly record struct Setting(bool Interactable);
    }

    /// <summary>
    /// A new kind shown by an item thumbnail must be added here, or CreateThumbnail returns null
    /// for it without any error.
    /// </summary>
    private static bool HasItemThumbnail(string? type) => type is
        UserResource.RESOURCE_TYPE_COIN or UserResource.RESOURCE_TYPE_VIRTUAL_COIN or UserResource.RESOURCE_TYPE_MATERIAL
        or UserResource.RESOURCE_TYPE_AREAITEM or UserResource.RESOURCE_TYPE_MUSIC or UserResource.RESOURCE_TYPE_MUSIC_DIFFICULTY
        or UserResource.RESOURCE_TYPE_MUSIC_VOCAL or UserResource.RESOURCE_TYPE_JEWEL or UserResource.RESOURCE_TYPE_PAID_JEWEL
        or UserResource.RESOURCE_TYPE_COSTUME or UserResource.RESOURCE_TYPE_PRACTICE_TICKET or UserResource.RESOURCE_TYPE_SKILL_PRACTICE_TICKET
        or UserResource.RESOURCE_TYPE_MASTER_LESSON or UserResource.RESOURCE_TYPE_STAMP or UserResource.RESOURCE_TYPE_BOOST_ITEM
        or UserResource.RESOURCE_TYPE_GACHA_TICKET or UserResource.RESOURCE_TYPE_HONOR or UserResource.RESOURCE_TYPE_AVATAR_COSTUME
        or UserResource.RESOURCE_TYPE_AVATAR_ACCESSORY or UserResource.RESOURCE_TYPE_AVATAR_MOTION or UserResource.RESOURCE_TYPE_AVATAR_COORDINATE
        or UserResource.RESOURCE_TYPE_PENLIGHT or UserResource.RESOURCE_TYPE_TOTAL_POWER or UserResource.RESOURCE_TYPE_CHARACTER_RANK_EXP;

    /// <summary>
    /// The class name is part of the template's path: UIPartsCardThumbnail is loaded from
    /// "UI/UIParts/UIPartsCardThumbnail". Renaming a class therefore means renaming its template
    /// too.
    /// </summary>
    private static T Create<T>(Transform parent) where T : UIPartsThumbnail =>
        GameObjectUtility.Instantiate<T>(Templates.Library.Get("UI/UIParts/" + typeof(T).Name), parent)!;
}
