/*
 * Builds a thumbnail at runtime under its own transform and, where the template has a text for it,
 * writes a name. The longer Setup overloads call the shorter ones first, because the thumbnail
 * must exist before a setting can change it.
 */
namespace Velmo.UI;

/// <summary>A thing with its name.</summary>
public sealed class UIPartsIcon : Component
{
    [Part] private readonly CustomText? name = null;
    private UIPartsThumbnail? thumbnail;

    public void Setup(UserResource userResource)
    {
        // The former thumbnail goes first, or a second Setup would leave two under the icon.
        thumbnail.OrNone()?.SceneObject.Destroy();
        thumbnail = UserResourceFactory.CreateThumbnail(userResource, Transform, UIPartsThumbnail.Size.LL, UserResourceFactory.ResourceSetting.RewardDialogSetting);
    }

    public void Setup(UserResource userResource, string? name)
    {
        // Only the overloads that take a name write the text; the others leave it as it was.
        Setup(userResource);
        if (this.name is not null) this.name.Content = name ?? "";
    }

    public void Setup(UserResource userResource, IconSetting.Setting setting)
    {
        Setup(userResource);
        // Comes after creation, so it overrides what RewardDialogSetting chose for the inner text.
        if (thumbnail is not null) thumbnail.VisibleInnerText = setting.VisibleInnerText;
    }

    public void Setup(UserResource userResource, string? name, IconSetting.Setting setting)
    {
        Setup(userResource, setting);
        if (this.name is not null) this.name.Content = name ?? "";
    }

    /// <summary>Who shows how much of it.</summary>
    public static class IconSetting
    {
        public static readonly Setting InventoryAreaItemSetting = new(VisibleInnerText: false);
        public static readonly Setting InventoryItemSetting = new(VisibleInnerText: false);
        public static readonly Setting ItemDetail = new(VisibleInnerText: false);

        public sealed record Setting(bool VisibleInnerText);
    }
}
