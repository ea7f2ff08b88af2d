/*
 * Counts cards and units from their experience before a live to that after it. Setup must run
 * before StartScreen, as it stores the data, sums both totals and sets the gauges to progress 0.
 * Once the page has come in, Reveal moves first the cards and then the units; SetFinalDisplay puts
 * both at 1 at once, so either way leads to the same numbers. Both end in ShowUnitRankUpCheck,
 * which a shared flag lets through only once.
 */
using System.Collections;

namespace Velmo;

/// <summary>What a live has taught: the cards of the deck, then the units. What is gained flows into the gauges.</summary>
public abstract class ScreenLiveResultExpBase : ScreenLiveResultBase
{
    private const float TitleTime = 0.2f, Pause = 0.1f;

    [Part] private readonly SceneObject title = null!;
    [Part] private readonly LiveResultBoost boost = null!;
    [Part] private readonly LiveResultDeckCardExp[] deckCardExps = null!;
    [Part] private readonly CustomText deckCardTotalExpText = null!;
    [Part] private readonly LiveResultUnitRankExp[] unitRankExps = null!;
    [Part] private readonly CustomText unitRankTotalExpText = null!;
    private int deckCardTotalExp;
    private int unitRankTotalExp;
    /// <summary>
    /// Set by the first rank check, since a page that was revealed to its end still gets
    /// SetFinalDisplay from EndScreen.
    /// </summary>
    private bool endedShowRankUpCheck;
    private SetupData setupData;

    /// <summary>Seconds in which all gauges of a kind fill.</summary>
    public float ExpCountupSec { get; set; } = 0.25f;

    /// <summary>
    /// Missing results count as none, so the loops and sums below need no null checks.
    /// </summary>
    private DeckCardUpdateExpResult[] CardResults => setupData.DeckCardExpResults ?? [];

    private UnitUpdateExpResult[] UnitResults => setupData.UnitExpResults ?? [];

    /// <summary>Fills the gauges at once: the cards have their pictures when the page comes.</summary>
    public void Setup(SetupData setupData)
    {
        this.setupData = setupData;
        SetupDeckCards();
        SetupUnits();
    }

    public override void StartScreen()
    {
        title.SetActive(false);
        boost.SceneObject.SetActive(false);
        if (setupData.IsBoost) boost.Setup(setupData.Boost?.expRate ?? 0);
        base.StartScreen();
    }

    public override void SetFinalDisplay()
    {
        // Comes first because it stops the reveal; a count still running would overwrite the final
        // values set below.
        base.SetFinalDisplay();
        title.SetActive(true);
        boost.SceneObject.SetActive(setupData.IsBoost);
        CountupDeckLv(1);
        CountupUnitRank(1);
        foreach (LiveResultUnitRankExp unit in unitRankExps) unit.PlayLogoScale(skip: true);
        ShowUnitRankUpCheck();
    }

    protected override IEnumerator Reveal()
    {
        title.SetActive(true);
        yield return SystemUtility.WaitForSeconds(TitleTime);
        if (setupData.IsBoost)
        {
            boost.SceneObject.SetActive(true);
            yield return SystemUtility.WaitForSeconds(Pause);
        }

        // Without any gain the count, its sound and the pause after it are left out.
        if (deckCardTotalExp > 0)
        {
            yield return Countup(ExpCountupSec, SoundDefine.SE_GAUGE_UP, CountupDeckLv);
            // One sound for all cards, however many have risen.
            if (CardResults.Any(static it => HasRisen(it.expResult))) SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_RESULT_MEMBER_LEVELUP);
            yield return SystemUtility.WaitForSeconds(Pause);
        }

        if (unitRankTotalExp > 0)
        {
            foreach (LiveResultUnitRankExp unit in unitRankExps) unit.PlayLogoScale(skip: false);
            yield return Countup(ExpCountupSec, SoundDefine.SE_GAUGE_UP, CountupUnitRank);
            yield return SystemUtility.WaitForSeconds(Pause);
        }

        setupData.ScreenLayerLiveResult?.ActiveProgressButton(true, forceFinishedAnim: false);
        ShowUnitRankUpCheck();
    }

    /// <summary>
    /// A missing result makes the comparison false, so it counts as not risen.
    /// </summary>
    private static bool HasRisen(UpdateExpResult? result) => result?.beforeLevel < result?.afterLevel;

    private void SetupDeckCards()
    {
        int[] cards = setupData.BootData?.DeckData?.UserInfo is { } deck ? DeckUtility.GetMemberIds(deck) : [];
        for (int i = 0; i < deckCardExps.Length; i++)
        {
            // Results number their places from 1, the array from 0: slot 0 takes the result with
            // index 1.
            DeckCardUpdateExpResult? result = Array.Find(CardResults, it => it.index == i + 1);
            deckCardExps[i].SceneObject.SetActive(result is not null);
            // A place beyond the deck's members gives card id 0; the slot's own Setup hides it
            // again if the player has no such card.
            if (result is not null) deckCardExps[i].Setup(cards.ElementAtOrDefault(i), result.expResult);
        }

        // Summed over the results, not the slots, so a gain counts even where no slot shows it.
        deckCardTotalExp = CardResults.Sum(static it => LiveResultExpCounter.GainOf(it.expResult));
        CountupDeckLv(0);
    }

    private void SetupUnits()
    {
        // Pairs units and gauges by position and stops at the shorter of the two, so the order of
        // unitRankExps must follow UnitTabs.ByNumber.
        foreach ((UnitType unit, LiveResultUnitRankExp view) in UnitTabs.ByNumber.Zip(unitRankExps))
        {
            if (Array.Find(UnitResults, it => it.UnitType == unit) is { } result) view.Setup(result);
            else LogUtility.LogError("expResultがみつかならい. unitType.{0}", unit);
        }

        unitRankTotalExp = UnitResults.Sum(static it => LiveResultExpCounter.GainOf(it.expResult));
        CountupUnitRank(0);
    }

    private void CountupDeckLv(float progress) => Flow(deckCardExps, deckCardTotalExpText, deckCardTotalExp, progress);

    private void CountupUnitRank(float progress) => Flow(unitRankExps, unitRankTotalExpText, unitRankTotalExp, progress);

    /// <summary>What the gauges gain, the total loses.</summary>
    private static void Flow(LiveResultExpCounter[] gauges, CustomText text, int total, float progress)
    {
        // With a total of 120, progress 0 shows 120, 0.5 shows 60 and 1 shows +120; a total of 0
        // shows no text. Gauges without a result stay as they are.
        foreach (LiveResultExpCounter gauge in gauges) gauge.UpdateExpNormalize(progress);
        text.Content = LiveResultExpCounter.TextOf(total, progress);
    }

    /// <summary>Every unit with a higher rank, then what that opens.</summary>
    private void ShowUnitRankUpCheck()
    {
        if (endedShowRankUpCheck) return;
        endedShowRankUpCheck = true;
        ChainDialogPlayer chain = ScreenManager.Instance.CreateChainDialogPlayer();
        foreach (UnitUpdateExpResult unit in UnitResults)
        {
            if (unit.expResult is { } exp && exp.beforeLevel != exp.afterLevel)
                chain.Chain1ButtonDialog<UnitRankUpDialog>()?.Setup(unit.UnitType, exp.beforeLevel, exp.afterLevel);
        }

        // The topics are taken inside the callback, so only after the chain of rank dialogs is
        // through.
        chain.Play(null, () => UIUtility.ShowRewardDialog(null, "", setupData.ScreenLayerLiveResult?.TakeTopics(), null));
    }

    /// <summary>What the page shows.</summary>
    public record struct SetupData
    {
        /// <summary>By their places in the deck, from 1 on.</summary>
        public DeckCardUpdateExpResult[]? DeckCardExpResults { get; set; }

        public UnitUpdateExpResult[]? UnitExpResults { get; set; }

        public bool IsBoost { get; set; }

        public MasterBoost? Boost { get; set; }

        public LiveBootDataBase? BootData { get; set; }

        public ScreenLayerLiveResultBase? ScreenLayerLiveResult { get; set; }
    }
}
