/*
 * Lists the player's cards under one tab for each entry of GrowthKind.All and sends a chosen card
 * on to its way of growing. OnBoot settles currentType, OnInitComponent builds the tabs and opens
 * that one, and a later choice of a tab comes back through Open. Open stores the type before the
 * list is filled, so ShowCards and Choose follow the same tab. The number of a type serves as an
 * index into both GrowthKind.All and the tabs, so the order of the entries must match the enum
 * values.
 */
namespace Velmo;

/// <summary>Every card of the player, under the four ways in which it can grow. The opener may say which comes first.</summary>
public sealed class ScreenLayerPracticeCardSelect : ScreenLayer
{
    [Part] private readonly CardList cardList = null!;
    [Part] private readonly UIPartsTabList tabList = null!;
    private readonly UIPartsTabListTextCell.TextViewData[] tabs =
        [.. GrowthKind.All.Select(static kind => new UIPartsTabListTextCell.TextViewData((int)kind.Type, WordingManager.Get(kind.NameKey)))];

    private CardGrowthType currentType;

    private static ScreenManager Manager => ScreenManager.Instance;

    protected override void OnBoot()
    {
        // On the way back nobody says anything, and the tab stays.
        if (ScreenInsertDirection == InsertDirection.Forward) currentType = Manager.GetBootData<CardGrowthType>();
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        tabList.OnSetupCell = SetupTab;
        tabList.OnSelectCell = tab => Open((CardGrowthType)tab.Id);
        tabList.Initialize(tabs, tabs[(int)currentType]);
        Open(currentType);
    }

    private static void SetupTab(UIPartsTabListCellBase tab, int index)
    {
        // The lock belongs to the skill tab alone: it depends on the release of the facility, and
        // a tap on the locked tab tells the condition instead of opening it.
        if (GrowthKind.All[index].Type != CardGrowthType.SkillPractice) return;
        var cell = (UIPartsTabListTextCell)tab;
        cell.Lock = !FacilityUtility.CheckReleased(MasterFacility.FACILITY_TYPE_SKILL_PRACTICE);
        cell.OnClickLockedTabEvent = static _ => FacilityUtility.ShowReleaseCondition(MasterFacility.FACILITY_TYPE_SKILL_PRACTICE);
    }

    private void Open(CardGrowthType type)
    {
        currentType = type;
        ShowCards();
        TutorialUtility.ShowTutorialSlideByType(GrowthKind.All[(int)type].Help);
        if (type == CardGrowthType.SkillPractice) FacilityUtility.MarkFound(MasterTopic.TOPICTYPE_FACILITY_CARD_SKILL);
    }

    private void ShowCards()
    {
        GrowthKind kind = GrowthKind.All[(int)currentType];
        bool isTraining = kind.Type == CardGrowthType.SpecialTraining;
        cardList.OnClickCell = Choose;
        cardList.OnChangeSettings = kind.Settings.Save;
        cardList.NothingKey = kind.NothingKey;
        // On the special training tab the cards still without training come before the trained
        // ones; on the other tabs this holds for no card.
        cardList.ComesFirst = card => isTraining && !card.IsTraining;
        IEnumerable<CardList.CellData> cards = (UserDataManager.Instance.CardList?.userCards ?? [])
            .Select(card => new CardList.CellData(new GrowthCardListCell.ViewData(card, isTraining)) { SubUnit = 0 });
        if (isTraining) cards = cards.Where(static card => card.ViewData.MasterCardRarity?.ValidSpecialTraining == true);
        cardList.Initialize(cards, kind.Settings.Load());
    }

    private void Choose(CardThumbnailViewDataBase card)
    {
        switch (currentType)
        {
            case CardGrowthType.Practice: Push(MenuScreenType.PracticeItemSelect); break;
            case CardGrowthType.SkillPractice: Push(MenuScreenType.SkillPracticeItemSelect); break;
            // No screen is pushed here. ShowCards goes along as a callback, and rebuilds the list
            // from the user data as it is by then.
            case CardGrowthType.SpecialTraining: SpecialTraining.Ask(card.CardId, ShowCards); break;
            case CardGrowthType.MasterLesson: Push(MenuScreenType.MasterLesson); break;
        }

        void Push(MenuScreenType screen)
        {
            CardCutOut.Prepare(card); // So that it does not stand in the dark there.
            // Has to be set before the push, since the practice screens fetch the id in OnBoot and
            // take 0 to mean that nothing was handed over.
            Manager.BootArgObject = card.CardId;
            Manager.PushUIScreen(screen);
        }
    }
}
