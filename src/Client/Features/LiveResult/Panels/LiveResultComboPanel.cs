/*
 * Counts up the judgements and the longest combo one after another, then shows a mark for a full
 * combo or all perfect, and last lets the summary page reveal its changed clear icon. The page
 * calls Setup, then Initialize, and then runs Play; Finish can come at any point after that and
 * sets the end state without waiting. These methods walk through the same Counters list, which is
 * built anew from the setup data and is empty when there is no result.
 */
using System.Collections;

namespace Velmo;

/// <summary>How the notes were hit, and the longest combo.</summary>
public sealed class LiveResultComboPanel : LiveResultPanelBase
{
    /// <summary>
    /// Seconds that the page rests on the mark and on the clear icon's effect.
    /// </summary>
    private const float MarkTime = 2, StatusTime = 0.3f;

    [Part] private readonly LiveResultNumberCountup perfectNumberView = null!;
    [Part] private readonly LiveResultNumberCountup greatNumberView = null!;
    [Part] private readonly LiveResultNumberCountup goodNumberView = null!;
    [Part] private readonly LiveResultNumberCountup badNumberView = null!;
    [Part] private readonly LiveResultNumberCountup missNumberView = null!;
    [Part] private readonly LiveResultNumberCountup maxComboNumberView = null!;
    [Part] private readonly SceneObject fullCombo = null!;
    [Part] private readonly SceneObject allPerfect = null!;
    [Part] private readonly SceneObject perfectTitle = null!;
    [Part] private readonly SceneObject greatTitle = null!;
    private ScreenLiveResultScoreDetailBase.SetupData setupData;

    /// <summary>In the order in which they count.</summary>
    private (LiveResultNumberCountup View, int Count)[] Counters => setupData.ResultData?.myResult is { } result
        ?
        [
            (perfectNumberView, result.PerfectCount), (greatNumberView, result.GreatCount), (goodNumberView, result.GoodCount),
            (badNumberView, result.BadCount), (missNumberView, result.MissCount), (maxComboNumberView, result.MaxCombo),
        ]
        : [];

    public void Setup(in ScreenLiveResultScoreDetailBase.SetupData setupData) => this.setupData = setupData;

    public override void Initialize()
    {
        base.Initialize();
        foreach ((LiveResultNumberCountup view, _) in Counters) view.Setup(SoundDefine.SE_RESULT_COMBO_COUNT_UP);
        fullCombo.SetActive(false);
        allPerfect.SetActive(false);
    }

    public override IEnumerator Play()
    {
        // Makes the panel visible before the first counter starts.
        yield return base.Play();
        foreach ((LiveResultNumberCountup view, int count) in Counters)
        {
            view.Play(count, skip: false);
            if (view == perfectNumberView) Templates.Create("LiveResultPerfectSparks", perfectTitle);
            if (view == greatNumberView) Templates.Create("LiveResultGreatSparks", greatTitle);
            // The next counter starts while the last one is still popping. With 0.25 seconds of
            // counting, no delay and a pop of 0.2, that is after 0.35 seconds, or 0.1 for a count
            // of 0. The longest combo comes last and is waited for in full, 0.45 seconds.
            yield return SystemUtility.WaitForSeconds(
                view == maxComboNumberView ? view.PlayDuration : GetCountupPlayNextProcessDelay(view, count));
        }

        // A live without either mark goes on without sound or pause.
        if (setupData.FullComboFlag || setupData.AllPerfectFlag)
        {
            ShowMark();
            SoundManager.Instance.PlaySEOneShot(SoundDefine.SE_RESULT_RECORD);
            yield return SystemUtility.WaitForSeconds(MarkTime);
        }

        // The comparison with true also covers a missing summary page, which gives null.
        if (setupData.ScreenLiveResultScoreSummary?.PlayUpdatedClearStatus(skip: false) == true)
            yield return SystemUtility.WaitForSeconds(StatusTime);
    }

    public override void Finish()
    {
        base.Finish();
        // A skipping Play also stops a count that is still running, so this may interrupt the
        // reveal.
        foreach ((LiveResultNumberCountup view, int count) in Counters) view.Play(count, skip: true);
        ShowMark();
    }

    private void ShowMark()
    {
        // All perfect outranks full combo: with both flags set, only its mark is shown.
        allPerfect.SetActive(setupData.AllPerfectFlag);
        fullCombo.SetActive(setupData.FullComboFlag && !setupData.AllPerfectFlag);
    }
}
