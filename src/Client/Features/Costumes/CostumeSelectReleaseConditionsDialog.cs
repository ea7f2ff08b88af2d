/*
 * Names the costume, tells how to get it and fits the window to that text. If the shop is the way
 * to it, the positive button leads there; otherwise only the other button remains, as a plain OK.
 */
namespace Velmo;

/// <summary>How the player gets a costume, and the way to the tailor if it is sold there.</summary>
public sealed class CostumeSelectReleaseConditionsDialog : ReleaseConditions2ButtonDialogBase
{
    private const float WINDOW_BASE_HEIGHT = 621;

    [Part] private readonly UIPartsItemThumbnail thumbnail = null!;
    /// <summary>
    /// Stays null for a costume that is not sold, and OnClickOK then only closes up as its base
    /// does.
    /// </summary>
    private MissionWay? tailor;

    public void Setup(UserResource userResource, CostumeSelectCell.ViewData viewData)
    {
        thumbnail.SetUp(userResource);
        thumbnail.Interactable = false;
        string text = CostumeUtility.GetReleaseConditionText(viewData.DefautCostume, viewData.DefautCostumeStatus, out MasterReleaseCondition? condition);
        Setup(UserResourceFactory.GetResourceName(userResource), text);
        // Needs the text that Setup has just filled in: a preferred height of 100 makes the window
        // 721 high.
        ChangeWindowSize(((RectTransform)windowObject.Transform).Size.X, WINDOW_BASE_HEIGHT + conditions.PreferredHeight, 0, 0);
        // A condition comes back only for shop articles without a text of their own. With
        // howToObtain filled in it is null, and the status alone tells whether the costume is on
        // sale.
        bool isSold = condition is null
            ? viewData.DefautCostumeStatus.Status == CostumeStatus.sale
            : condition.ReleaseConditionType == ReleaseConditionType.shop;
        SetupButton(isSold ? viewData.DefautCostume : null);
    }

    public override void OnClickOK()
    {
        tailor?.Go();
        base.OnClickOK();
    }

    /// <param name="sold">None when the tailor does not have it.</param>
    private void SetupButton(MasterCostume3D? sold)
    {
        positiveButton.SceneObject.SetActive(sold is not null);
        if (sold is not null)
        {
            tailor = MissionWay.ToTailorFor(sold);
            // Disabled both when no way was found and when the way is not open yet.
            positiveButton.Enabled = tailor is { IsOpen: true };
            positiveButtonLabel!.SetWordingText("WORD_GO_COSTUME_SHOP");
            negativeButtonLabel!.SetWordingText("WORD_DO_NOT_CHANGE");
            return;
        }

        negativeButtonLabel!.SetWordingText("WORD_OK");
        var lone = (RectTransform)negativeButton.Transform;
        // Moves the remaining button to the middle, as its partner is hidden.
        lone.AnchoredPosition = lone.AnchoredPosition with { X = 0 };
    }
}
