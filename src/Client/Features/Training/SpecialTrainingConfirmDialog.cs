/*
 * Compares a card before and after special training and sends the request when the player agrees.
 * Open only prepares and darkens; Setup fills in the numbers and starts OpenWithPictures, which
 * calls the real base.Open once the pictures are loaded. So Setup has to follow Open for the
 * dialog to appear. CardInfo carries the card on to the show, and whoever closes the dialog by
 * cancelling must release its Pictures.
 */
using System.Collections;

namespace Velmo;

/// <summary>What special training makes of a card, and what it costs. The dialog is seen as soon as all pictures are there, those of the show as well.</summary>
public sealed class SpecialTrainingConfirmDialog : Common2ButtonDialog
{
    [Part] private readonly UIPartsCardThumbnail beforeThumbnail = null!;
    [Part] private readonly UIPartsCardThumbnail afterThumbnail = null!;
    [Part] private readonly UIPartsNumberChanger level = null!;
    [Part] private readonly UIPartsNumberChanger totalPower = null!;
    [Part] private readonly UserResourcePriceRow requireItems = null!;
    [Part] private readonly UIPartsBalloon balloon = null!;

    /// <summary>None until <see cref="Setup"/>.</summary>
    public SpecialTrainingCardInfo? CardInfo { get; private set; }

    /// <summary>Takes its place, and keeps fingers from what lies below.</summary>
    public override void Open()
    {
        OpenPreprocess();
        Darken();
    }

    public void Setup(int cardId)
    {
        var card = new CardThumbnailViewDataBase(UserDataManager.Instance.GetCard(cardId));
        // If the player's card, its master data or its rarity is missing, the dialog closes and
        // CardInfo stays null.
        if (card is not { UserCard: { } own, MasterCard: { } master, MasterCardRarity: { } rarity })
        {
            Close();
            return;
        }

        // Who looks at a card that is done sees what it has gained.
        int gain = CardUtility.GetSpecialTrainingAllBonus(master), power = CardUtility.GetTotalPower(master, own) - (card.IsTraining ? gain : 0);
        CardInfo = new() { CardId = cardId, UserCard = own, MasterCard = master, BeforeMaxLevel = rarity.maxLevel, BeforePower = power };
        level.SetUpChangeAfterColorFormat(rarity.maxLevel, rarity.trainingMaxLevel);
        // With a gain of 400, an untrained card of 5000 shows 5000 to 5400. A trained one of 5400
        // had 400 taken off above and shows the same.
        totalPower.SetUpChangeAfterColorFormat(power, power + gain);
        bool canPay = requireItems.Setup((master.specialTrainingCosts ?? []).OrderBy(static row => row.seq).Select(static row => row.cost!));
        // Ready means at the highest level of its rarity and not yet trained. The balloon names
        // the obstacle, while a lack of items only disables the button.
        bool isReady = own.level >= rarity.maxLevel && !card.IsTraining;
        balloon.MessageText = WordingManager.Get(card.IsTraining ? "WORD_TRAINED" : "MSG_SPECIAL_TRAINING_1_CONFIRM");
        balloon.Enable = !isReady;
        positiveButton.Enabled = canPay && isReady;
        StartRoutine(OpenWithPictures(card));
    }

    /// <summary>
    /// The base call, which leads on to the show, waits for the server's success. After a failure
    /// the dialog stays open.
    /// </summary>
    public override void OnClickOK() => APIExecutor.Instance.Execute(new PutUserCardSpecialTrainingAPI(CardInfo!.CardId), call =>
    {
        if (call.CurrentState == APIState.SuccessComplete) base.OnClickOK();
    }, errorDialogType: AfterErrorDetectionType.Ok);

    /// <summary>
    /// Bundles are downloaded before the thumbnails ask for them, and the dialog opens when their
    /// loading has finished. The pictures of the show are fetched last, and only if the button can
    /// lead there.
    /// </summary>
    private IEnumerator OpenWithPictures(CardThumbnailViewDataBase card)
    {
        // Setup has already checked that MasterCard is there.
        string? name = card.MasterCard!.assetbundleName;
        yield return AssetBundleUtility.Download(
            [AssetBundleNames.GetMemberStillName(name), AssetBundleNames.GetMemberCutOutName(name), AssetBundleNames.GetMemberGachaCardAssetBundleName(name)],
            showDLIndicator: true);
        beforeThumbnail.Setup(card, NameOf(UserCard.DEFAULT_IMAGE_ORIGINAL), null, null);
        afterThumbnail.Setup(card, NameOf(UserCard.DEFAULT_IMAGE_SPECIAL_TRAINING), null, null);
        beforeThumbnail.SetRarityStar(isTraining: false);
        afterThumbnail.SetRarityStar(isTraining: true);
        beforeThumbnail.Interactable = afterThumbnail.Interactable = false;
        yield return AssetManager.Instance.WaitForAllLoadBundleElementFinished();
        base.Open();
        // Made ready while the player reads.
        if (positiveButton.Enabled) CardInfo!.Pictures = SpecialTrainingShow.LoadPictures(card.MasterCard);
    }

    private static string NameOf(string image) => AssetBundleNames.GetMemberCardDefaultImageName(image);
}
