/*
 * Lets the player pick a character for a challenge live and passes the id on to the choice of a
 * song. OnInitComponent picks a tab where somebody can take part, OnSelectedTab creates its cells,
 * and a tap ends in OnClickCharacterCell, which chooses between a hint, an unlock, a condition and
 * the way on. The way on leads through PlayDecide to TransitionMusicSelect. While IsFirst holds, a
 * card is enough to take part, even for a locked character.
 */
namespace Velmo;

/// <summary>Chooses the character of a challenge live. Before the first one ever, the player may open anybody.</summary>
public sealed class ScreenLayerChallengeLiveCharacterSelect : ScreenLayerCharacterSelectBase
{
    private const int CountSize = 48;

    [Part] private readonly SceneObject decideEffectRoot = null!;
    [Part] private readonly TweenBase decideEffectAnimator = null!;
    [Part] private readonly CustomText remainingText = null!;
    [Part] private readonly SceneObject resetRoot = null!;
    [Part] private readonly CustomText resetText = null!;
    [Part] private readonly TweenAlpha lockRefenceTween = null!;

    private static ScreenManager Manager => ScreenManager.Instance;

    /// <summary>The first challenge opens its character.</summary>
    private static bool IsFirst => !UserDataManager.Instance.IsUserOneTimeBehavior(OneTimeBehaviorType.challenge_live_character_force_release);

    protected override void OnBoot()
    {
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        base.OnBoot();
    }

    protected override void OnInitComponent()
    {
        // Keeps the current tab if somebody there can take part, else takes the first such tab, or
        // the very first if there is none. The Id of a tab serves as an index into Tabs, so it has
        // to match the tab's position.
        if (!HasSinger(Tabs[CurrentTabIndex])) CurrentTabIndex = Tabs.FirstOrDefault(HasSinger, Tabs[0]).Id;
        base.OnInitComponent();
        decideEffectRoot.SetActive(false);
        SetupRemaining();
        TutorialUtility.ShowTutorialSlideByType(MasterRuleSlide.CHALLENGE_LIVE);
        FacilityUtility.MarkFound(MasterTopic.TOPICTYPE_CHALLENGE_LIVE);
    }

    protected override void OnSelectedTab(UIPartsTabListCellBase.ViewData tab)
    {
        base.OnSelectedTab(tab);
        CreateScreen(tab, OnClickCharacterCell);
        if (IsFirst) lockRefenceTween.Play(TweenBase.PlayDirection.Forward);
        // Passing null matters as well: it switches off the blinking lock of a cell that the
        // player can't open now.
        foreach (CharacterSelectCellBase cell in CurrentCells)
            ((ChallengeLiveCharacterSelectCell)cell).SetLockIcon(IsFirst && HasCardOf(cell.MasterCharacter) ? lockRefenceTween : null);
    }

    private void SetupRemaining()
    {
        int count = ChallengeLiveUtility.GetRemainingCount();
        remainingText.SetWordingText("MSG_REMING_COUNT_SIZE_FORMAT", CountSize, count > 0 ? $"{count}" : $"<color={ColorUtility.FONT_COLOR_CODE_PINK}>0</color>");
        // The time of the reset shows only when no challenge is left; with one or more left, the
        // count stands alone.
        resetRoot.SetActive(count == 0);
        resetText.SetWordingText("MSG_RESET_AT_HOUR", Dates.Time(MasterDataManager.Instance.NextGameDay));
    }

    /// <summary>
    /// The order of the checks decides. A missing card is told first to whoever is open or could be
    /// opened now. A locked character with a card is offered for unlocking during the first
    /// challenge, while later a locked one shows the condition, card or not. Only an open character
    /// gets as far as the remaining count.
    /// </summary>
    private void OnClickCharacterCell(CharacterSelectCellBase clicked)
    {
        var cell = (ChallengeLiveCharacterSelectCell)clicked;
        if ((IsFirst || !cell.IsLock) && !HasCardOf(cell.MasterCharacter))
        {
            TellWhoHasCards(cell.MasterCharacter);
        }
        else if (cell.IsLock && IsFirst)
        {
            // Confirming leads through PlayUnlock to PlayDecide. The unlock is only shown on the
            // cell: nothing here records it, and IsFirst stays as it is.
            Manager.Show2ButtonDialog<ChallengeLiveCharacterSelectDialog>(() => cell.PlayUnlock(() => PlayDecide(cell)))?.Setup(cell.MasterCharacter.id);
        }
        else if (cell.IsLock)
        {
            ShowCondition(cell.MasterCharacter.id);
        }
        else if (ChallengeLiveUtility.GetRemainingCount() > 0)
        {
            PlayDecide(cell);
        }
        else
        {
            Manager.Show1ButtonDialog<Common1ButtonDialog>(
                "WORD_CHALLENG_COUNT_NOT_ENOUGH", "MSG_FINISHED_TODAY_CHALLENGE", "WORD_OK", dialogSize: DialogSize.Small);
        }
    }

    /// <summary>Whether anybody of a unit can take part.</summary>
    private static bool HasSinger(UIPartsTabListUnitLogoCell.LogoViewData tab) =>
        GetUnitCharacters(tab.UnitType).Any(static singer => HasCardOf(singer) && (IsFirst || ChallengeLiveCharacterSelectCell.IsReleased(singer.id)));

    private static bool HasCardOf(MasterGameCharacter singer) => FindSingersWithCards().Contains(singer.id);

    /// <summary>
    /// A character with several cards appears several times, hence the Distinct in TellWhoHasCards.
    /// A card without master data counts as character 0.
    /// </summary>
    private static IEnumerable<int> FindSingersWithCards() =>
        (UserDataManager.Instance.CardList?.userCards ?? []).Select(static card => MasterDataManager.Instance.GetMasterCard(card.cardId)?.characterId ?? 0);

    /// <summary>Nobody stands on a stage without a card.</summary>
    private static void TellWhoHasCards(MasterGameCharacter singer)
    {
        // Applies the same rule as HasSinger, but across all units, so the names listed are those
        // who could take part now.
        IEnumerable<int> ready = FindSingersWithCards().Distinct().Where(static id => IsFirst || ChallengeLiveCharacterSelectCell.IsReleased(id)).Order();
        CustomText? message = Manager.Show1ButtonDialog<Common1ButtonDialog>("WORD_NO_CARD_YET", "", "WORD_OK", dialogSize: DialogSize.Small)?.MessageBodyText;
        message?.SetWordingText("MSG_NO_CARD_YET", SingerNames.Of(singer), SingerNames.List(ready));
    }

    private static void ShowCondition(int characterId)
    {
        int id = MasterDataManager.Instance.GetMasterChallengeLiveCharacter(characterId)?.releaseConditionId ?? 0;
        // Without a condition in the master data no dialog opens. The progress shown is how often
        // the character was used as leader, against the quantity that the condition asks for.
        if (MasterDataManager.Instance.GetMasterReleaseCondition(id) is not { } condition) return;
        int usages = UserDataManager.Instance.GetUserCharacterLiveUsageCount(characterId, CharacterLiveUsageType.leader).usageCount;
        Manager.Show1ButtonDialog<ProgressReleaseConditionsDialog>()?.Setup(condition.sentence ?? "", usages, condition.releaseConditionTypeQuantity);
    }

    private void PlayDecide(CharacterSelectCellBase cell)
    {
        // Taps stay off until TransitionMusicSelect turns them on again, so a second tap can't
        // start another transition during the effect.
        Manager.DisableTapScreen(this);
        decideEffectRoot.Transform.Position = cell.Transform.Position;
        decideEffectRoot.SetActive(true);
        SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_MULTILIVE_MEMBER_DECIDE);
        decideEffectAnimator.SetCallback(_ => TransitionMusicSelect(cell));
        decideEffectAnimator.Play(TweenBase.PlayDirection.Forward);
    }

    private void TransitionMusicSelect(CharacterSelectCellBase cell)
    {
        EndAnimation(cell);
        Manager.EnableTapScreen(this);
        // Has to be set before the push: the song selection reads its boot data in OnBoot and
        // takes over only an id above 0.
        Manager.BootArgObject = cell.MasterCharacter.id;
        Manager.PushUIScreen(MenuScreenType.ChallengeLiveMusicSelect);
    }
}
