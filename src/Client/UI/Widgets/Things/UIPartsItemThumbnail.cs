/*
 * Turns a UserResource into a picture with its quantity. SetUp asks ResourcePicture for a bundle
 * and file and hands them to the inherited Load; where there is none, the missing state is shown
 * instead. The resource is kept in UserResource, from which OpenDeitalDialog later builds the
 * dialog for a tap or a long press.
 */
namespace Velmo.UI;

/// <summary>Shows anything that players own or get. A tap tells more about it, and so does a long press.</summary>
public sealed class UIPartsItemThumbnail : UIPartsThumbnail
{
    [Part] private readonly CustomButton button = null!;
    [Part] private readonly ClickDetector clickDetector = null!;
    [Part] private readonly Graphic frameImage = null!;

    public bool VisibleFrame
    {
        get => frameImage.SceneObject.ActiveSelf;
        set => frameImage.SceneObject.SetActive(value);
    }

    public bool Interactable
    {
        get => button.Interactable;
        // The button and the click detector are switched together; the getter asks only the
        // button.
        set => button.Interactable = clickDetector.IsHitTarget = value;
    }

    public void SetUp(UserResource resource)
    {
        UserResource = resource;
        try
        {
            if (ResourcePicture.Of(resource) is { } picture)
            {
                Load(picture.Bundle, picture.File);
                VisibleInnerText = picture.ShowsQuantity;
                VisibleFrame = false;
            }
            else
            {
                ShowMissing();
                // Music difficulties and vocals are expected to have no picture here, so they are
                // not logged as errors.
                if (!IsShownElsewhere(resource)) LogUtility.LogError("There is no picture for things of the type \"{0}\"", resource.resourceType);
            }

            SetQuantity(resource.quantity);
        }
        catch (KeyNotFoundException exception)
        {
            LogUtility.LogException(exception);
            ShowMissing();
        }
    }

    /// <summary>
    /// Changes the quantity alone. Picture and UserResource stay, so SetUp with a resource comes
    /// before it.
    /// </summary>
    public void SetUp(ViewData data) => SetQuantity(data.ItemNum);

    /// <summary>A box of several things.</summary>
    public void SetUp(string assetbundleName) => SetUp("thumbnail/resource_box", assetbundleName);

    public void SetUp(string assetBundleName, string fileName)
    {
        Load(assetBundleName, fileName);
        VisibleInnerText = VisibleFrame = false;
    }

    public void OpenDeitalDialog()
    {
        if (UserResource is null)
        {
            LogUtility.LogError("userResourceがない");
            return;
        }

        string description = UserResourceFactory.GetResourceDescription(UserResource);
        // A thing without a description opens no dialog.
        if (description.Length == 0) return;
        ScreenManager.Instance.Show1ButtonDialog<ItemDetailDialog>()?.Setup(UserResource, description);
    }

    protected override void OnCreated()
    {
        button.OnLongPressEvent += OpenDeitalDialog;
        button.OnClick.Add(OpenDeitalDialog);
        // Both handlers are added before this return, so a tap still works without long press;
        // only the press scaling is left out.
        if (!button.EnableLongPress) return;
        button.PressType = CustomButton.PressActionType.Scale;
        button.SetPressScaleRatio(CustomButton.PRESS_SCALE_RATIO);
    }

    private static bool IsShownElsewhere(UserResource resource) =>
        resource.resourceType is UserResource.RESOURCE_TYPE_MUSIC_DIFFICULTY or UserResource.RESOURCE_TYPE_MUSIC_VOCAL;

    public sealed record ViewData(int ItemId, int ItemNum);
}
