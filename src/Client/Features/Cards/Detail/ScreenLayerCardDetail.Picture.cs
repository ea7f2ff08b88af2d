/*
 * Switches between the two pictures of a card and zooms the one on show. viewData.IsIllustNormal
 * holds the choice: ShowPicture starts from it, and OnClickIllustChange flips it on the client
 * only, until SaveDefaultImage sends it. Zooming hides the header and fades the aside group;
 * ResetZoom undoes the fade and the zoom at once, without motion.
 */
namespace Velmo;

/// <summary>The picture from before special training or the one after it; a tap leaves nothing but the picture.</summary>
public sealed partial class ScreenLayerCardDetail
{
    private const float FadeTime = 0.05f, ReturnDelay = 0.2f;

    [Part] private readonly CardPicture picture = null!;
    [Part] private readonly CanvasGroup aside = null!;
    [Part] private readonly SceneObject zoomOutArea = null!;
    [Part] private readonly CustomButton changeButton = null!;
    [Part] private readonly UIPartsThumbnail normalThumbnail = null!;
    [Part] private readonly UIPartsThumbnail trainedThumbnail = null!;
    [Part] private readonly SceneObject normalMark = null!;
    [Part] private readonly SceneObject trainedMark = null!;
    [Part] private readonly SceneObject trainedLock = null!;

    private static string NormalName => AssetBundleNames.GetMemberCardDefaultImageName(UserCard.DEFAULT_IMAGE_ORIGINAL);

    private static string TrainedName => AssetBundleNames.GetMemberCardDefaultImageName(UserCard.DEFAULT_IMAGE_SPECIAL_TRAINING);

    public void OnClickIllustChange()
    {
        // An untrained card has no second picture to choose, so the tap only explains the
        // condition and the choice stays.
        if (!viewData.IsTraining)
        {
            Manager.Show1ButtonDialog<ReleaseConditionsDialog>()?.Setup("", WordingManager.Get("MSG_PICTURE_OF_TRAINING"));
            return;
        }

        viewData.IsIllustNormal = !viewData.IsIllustNormal;
        picture.Change(viewData.IsIllustNormal ? NormalName : TrainedName);
        ShowChoice();
    }

    public void OnClickIllustZoomIn()
    {
        Header?.HideScreen(true);
        // Hits stop at once rather than after the fade, so nothing in the group can be tapped
        // while it vanishes.
        aside.BlocksHits = false;
        FadeAside(0);
        picture.Zoom(isIn: true, () => zoomOutArea.SetActive(true));
    }

    public void OnClickIllustZoomOut()
    {
        Header?.ShowScreen(true);
        zoomOutArea.SetActive(false);
        // Hits come back after 0.2 s of delay and 0.05 s of fade, together the 0.25 s that the
        // picture takes to return.
        FadeAside(1).After(ReturnDelay).OnFinish(() => aside.BlocksHits = true);
        picture.Zoom(isIn: false, static () => { });
    }

    private Motion FadeAside(float alpha)
    {
        // A quick tap in and out would otherwise leave two fades working on the same alpha.
        Motion.KillAll(aside);
        return aside.FadeTo(alpha, FadeTime).With(Ease.Linear);
    }

    private void ResetZoom()
    {
        // Must come before alpha is set, or a fade still running would overwrite the 1.
        Motion.KillAll(aside);
        (aside.Alpha, aside.BlocksHits) = (1, true);
        zoomOutArea.SetActive(false);
        picture.ResetZoom();
    }

    private void ShowPicture(MasterCard card)
    {
        // CardPicture shows the first name and merely fetches the others, so the chosen picture
        // leads. An untrained card on its normal picture skips the trained one, which cannot be
        // switched to.
        if (!viewData.IsIllustNormal) picture.Show(card, TrainedName, NormalName);
        else if (viewData.IsTraining) picture.Show(card, NormalName, TrainedName);
        else picture.Show(card, NormalName);

        changeButton.SceneObject.SetActive(viewData.MasterCardRarity!.ValidSpecialTraining);
        trainedLock.SetActive(!viewData.IsTraining);
        normalThumbnail.Load(AssetBundleNames.GetCharacterThumbnailName(), $"{card.assetbundleName}_{NormalName}");
        trainedThumbnail.Load(AssetBundleNames.GetCharacterThumbnailName(), $"{card.assetbundleName}_{TrainedName}");
        ShowChoice();
    }

    private void ShowChoice()
    {
        normalMark.SetActive(viewData.IsIllustNormal);
        trainedMark.SetActive(!viewData.IsIllustNormal);
    }
}
