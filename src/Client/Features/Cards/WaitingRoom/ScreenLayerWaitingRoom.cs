/*
 * Lists each spare copy as a cell of its own, lets the player mark copies, and exchanges the
 * marked ones for materials. The marks live in the view data, and after a click ShowChecks redraws
 * cells, gains and buttons from them. OnClickDecide takes the marked copies once, asks in a
 * dialog, and hands the same array to Exchange. When the exchange succeeds, Init builds the list
 * anew from the player's data, so no mark remains.
 */
namespace Velmo;

/// <summary>Copies of cards that the player has already. Those that are marked can be turned into hearts for master lessons.</summary>
public sealed class ScreenLayerWaitingRoom : ScreenLayer
{
    private const string Harbour = "harbour_dusk";

    private static readonly CardListSettings settings =
        new(static local => local.CardWaitingRoomSortFilterConfig, static (local, it) => local.CardWaitingRoomSortFilterConfig = it);

    [Part] private readonly CardList cardList = null!;
    [Part] private readonly UIPartsItemThumbnail[] materials = null!;
    [Part] private readonly CustomText[] materialNames = null!;
    [Part] private readonly CustomText[] textHaveMaterialNums = null!;
    [Part] private readonly CustomText[] textGetMaterialNums = null!;
    [Part] private readonly SceneObject checkAllCheckObj = null!;
    [Part] private readonly CustomButton decideButton = null!;
    private CardList.CellData[] cellDatas = [];

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>Those that a filter hides stay marked, but don't go.</summary>
    private UserCard[] CheckedCards => [.. cardList.CellDataList.Where(static copy => copy.IsCheck).Select(static copy => copy.UserCard!)];

    public void OnClickAllCheck()
    {
        // The box is on only when all listed copies are marked. With 3 of 5 marked, the first
        // press marks the other 2, and the next one clears all 5.
        bool marksAll = !checkAllCheckObj.ActiveSelf;
        foreach (CardThumbnailViewDataBase copy in cardList.CellDataList) copy.IsCheck = marksAll;
        ShowChecks();
    }

    public void OnClickDecide()
    {
        // Taken once, so that the dialog's numbers and the later request speak of the same copies.
        UserCard[] copies = CheckedCards;
        Manager.Show2ButtonDialog<WaitingRoomExchangeConfirmDialog>(() => Exchange(copies))?.Setup(copies, CopyExchange.GetGains(copies));
    }

    protected override void OnInitComponent()
    {
        Manager.ShowBackground(AssetBundleNames.GetScenarioBackgroundName(Harbour), Harbour);
        cardList.OnClickCell = OnClickCell;
        cardList.OnChangeSettings = changed =>
        {
            // A changed filter can hide marked copies or bring them back, so the buttons are
            // judged again.
            settings.Save(changed);
            UpdateButtons();
        };
        Init();
    }

    protected override void OnExitStart() => Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);

    /// <summary>Shows what the player's data say now, with nothing marked.</summary>
    private void Init()
    {
        // A duplicateCount of 3 gives three cells that share one UserCard, each with view data to
        // mark; a count of 0 gives none.
        cellDatas = [.. (UserDataManager.Instance.CardList?.userCards ?? []).SelectMany(
            static card => Enumerable.Range(0, card.duplicateCount).Select(_ => new CardList.CellData(card)))];
        cardList.Initialize(cellDatas, settings.Load());
        ShowHeldMaterials();
        UpdateGetMaterial();
        UpdateButtons();
    }

    private void ShowHeldMaterials()
    {
        // The highest seq comes first, and no more hearts are taken than there are places.
        // UpdateGetMaterial writes the singing heart to place 0 and the heart piece to place 1, so
        // this order has to agree with it.
        IEnumerable<MasterMaterial> hearts = MasterDataManager.Instance.GetMasterMaterialFromType(UserResource.RESOURCE_TYPE_MASTER_LESSON) ?? [];
        foreach ((int i, MasterMaterial heart) in hearts.OrderByDescending(static it => it.seq).Take(materials.Length).Index())
        {
            materials[i].SetUp(new UserResource(heart.id, UserResource.RESOURCE_TYPE_MASTER_LESSON, 0, 0));
            materialNames[i].Content = heart.name ?? "";
            textHaveMaterialNums[i].Content = $"{HeldOf(heart.id):N0}";
        }
    }

    private static int HeldOf(int material) => UserResourceFactory.GetHaveQuantity(material, UserResource.RESOURCE_TYPE_MATERIAL);

    private void OnClickCell(CardThumbnailViewDataBase copy)
    {
        copy.IsCheck = !copy.IsCheck;
        ShowChecks();
    }

    private void ShowChecks()
    {
        cardList.UpdateCells();
        UpdateGetMaterial();
        UpdateButtons();
    }

    private void UpdateGetMaterial()
    {
        Dictionary<int, int> gains = CopyExchange.GetGains(cellDatas.Where(static copy => copy.ViewData.IsCheck).Select(static copy => copy.ViewData.UserCard!));
        // GetGains starts both hearts at 0, so these lookups succeed even when nothing is marked.
        textGetMaterialNums[0].Content = $"{gains[MasterMaterial.SINGING_HEART]:N0}";
        textGetMaterialNums[1].Content = $"{gains[MasterMaterial.HEART_PIECE]:N0}";
    }

    private void UpdateButtons()
    {
        decideButton.Enabled = cardList.CellDataList.Any(static copy => copy.IsCheck);
        // All is true for an empty list, so the box also asks for at least one marked copy.
        checkAllCheckObj.SetActive(decideButton.Enabled && cardList.CellDataList.All(static copy => copy.IsCheck));
    }

    private void Exchange(UserCard[] copies)
    {
        // Read before the request goes out, because the result dialog counts from the old amounts.
        // ToDictionary reads them at once, so later changes to the player's data don't reach them.
        Dictionary<int, int> gains = CopyExchange.GetGains(copies), held = gains.Keys.ToDictionary(static id => id, HeldOf);
        APIExecutor.Instance.Execute(
            new PutUserCardExchangeAPI(CopyExchange.ToRequest(copies)), OnFinish, null, AfterErrorDetectionType.Ok, AfterInterruptionType.Stay,
            showLoadingIndicator: true, enableExecutingTap: false);

        void OnFinish(APICore<UserCardExchangeRequest, UserCardExchangeResponse> call)
        {
            // After a failed call the list and its marks stay as they were.
            if (call.CurrentState != APIState.SuccessComplete) return;
            Manager.Show1ButtonDialog<WaitingRoomExchangeResultDialog>(ScreenLayerInsertNoti.Tell)?.Setup(held, gains);
            Init();
        }
    }
}
