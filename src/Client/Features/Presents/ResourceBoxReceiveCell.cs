/*
 * Shows the contents of one resource box: the thumbnails go under a common root and the text
 * beside them names what they are.
 */
namespace Velmo;

/// <summary>A box with all that is in it, or as one thing.</summary>
public sealed class ResourceBoxReceiveCell : ListViewItem
{
    [Part] private readonly RectTransform thumbnailRoot = null!;
    [Part] private readonly CustomText nameText = null!;

    public void Setup(MasterResourceBox box)
    {
        GameObjectUtility.DestroyInTransform(thumbnailRoot);
        // CreateThumbnails does two things in one call: it fills thumbnailRoot and returns the
        // text for the name.
        nameText.Content = box.resourceBoxType is MasterResourceBox.VIEW_TYPE_EXPAND or MasterResourceBox.VIEW_TYPE_COSTUME_3D or MasterResourceBox.VIEW_TYPE_LIST
            ? UserResourceFactory.CreateThumbnails(box, thumbnailRoot, UIPartsThumbnail.Size.L)
            : "";
    }
}
