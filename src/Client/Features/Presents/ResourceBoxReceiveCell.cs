namespace Velmo;

/// <summary>A box with all that is in it, or as one thing.</summary>
public sealed class ResourceBoxReceiveCell : ListViewItem
{
    [Part] private readonly RectTransform thumbnailRoot = null!;
    [Part] private readonly CustomText nameText = null!;

    public void Setup(MasterResourceBox box)
    {
        GameObjectUtility.DestroyInTransform(thumbnailRoot);
        nameText.Content = "";
        switch (box.resourceBoxType)
        {
            case MasterResourceBox.VIEW_TYPE_EXPAND:
                foreach (ResourceBoxDetail detail in box.details ?? [])
                {
                    UserResourceFactory.CreateThumbnail(detail, thumbnailRoot, UIPartsThumbnail.Size.L);
                    nameText.Content = UserResourceFactory.GetResourceName(new UserResource(detail));
                }

                break;
            case MasterResourceBox.VIEW_TYPE_COSTUME_3D or MasterResourceBox.VIEW_TYPE_LIST:
                UserResourceFactory.CreateThumbnail(box, thumbnailRoot, UIPartsThumbnail.Size.L);
                nameText.Content = box.name ?? "";
                break;
        }
    }
}
