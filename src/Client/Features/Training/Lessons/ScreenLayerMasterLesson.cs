/*
 * Previews a card's next master rank, lets the player choose a price and carries the lesson out.
 * Show works out rank, power and prices, and Choose keeps the picked price and the decide button
 * in step. After confirmation the lesson is sent to the server, and success opens the result
 * screen. Rewards and the refresh wait until that screen has gone.
 */
using System.Globalization;

namespace Velmo;

/// <summary>Lifts a card to its next master rank, for one of several prices.</summary>
public sealed class ScreenLayerMasterLesson : ScreenLayerPracticeItemSelectBase
{
    /// <summary>What is there for lessons alone stands first.</summary>
    private const int LessonMaterial = 16;

    [Part] private readonly UIPartsNumberChanger masterRankNumberChanger = null!;
    [Part] private readonly UIPartsNumberChanger baseTotalPowerNumberChanger = null!;
    [Part] private readonly ListView materials = null!;
    [Part] private readonly SceneObject choiceMessage = null!;
    [Part] private readonly SceneObject cannotLessonMessage = null!;
    private MasterLessonCost[] costs = [];
    private MasterLessonCost? selected;

    public void OnClickConfirmReward() => Manager.Show1ButtonDialog<MasterLessonConfirmRewardDialog>()?.Setup(ViewData);

    public void OnClickDecide()
    {
        if (selected is null) return;
        string name = Master.GetMasterMaterial(selected.resourceId)?.name ?? "";
        Ask("WORD_CONFIRM", string.Format(CultureInfo.InvariantCulture, WordingManager.Get("MSG_MASTER_LESSON_EXECUTE"), name, selected.quantity, ColorUtility.FONT_COLOR_CODE_PINK),
            OnExecuteMasterLesson);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // Index and prices are read at the click, not when the cell is made, so the cell may stand
        // for another price by then.
        materials.OnInstantiate = cell => cell.GetComponent<CustomButton>()!.OnClick.Add(() => Choose(costs[cell.CurrentIndex]));
    }

    protected override void Show(UserCard card, MasterCard master)
    {
        MasterMasterLesson[] lessons = [.. (Master.GetMasterMasterLesson() ?? []).Where(row => row.cardRarity == master.rarity)];
        // The number of lessons for the rarity is the top rank: with 5 lessons, rank 4 leads to 5,
        // and rank 5 stays at 5, which means that no lesson is left.
        int rank = card.masterRank, nextRank = Math.Min(lessons.Length, rank + 1), power = CardUtility.GetTotalPower(master, card);
        masterRankNumberChanger.SetUpChangeAfterColorFormat(rank, nextRank);
        baseTotalPowerNumberChanger.SetUpChangeAfterColorFormat(
            power, power + (nextRank > rank ? CardUtility.GetMasterRankBonusOneRankOnly(master.rarity, nextRank) : 0));
        // The sort is stable, so behind the lesson material the other prices keep their order.
        costs = nextRank <= rank ? []
            : [.. (Array.Find(lessons, row => row.masterRank == nextRank)?.costs ?? []).Where(cost => cost.masterRank == nextRank)
                .OrderBy(static cost => cost.resourceId == LessonMaterial ? 0 : 1)];
        choiceMessage.SetActive(nextRank > rank);
        cannotLessonMessage.SetActive(nextRank <= rank);
        // A price picked for the former card or rank must not survive, or the decide button would
        // stay on for it.
        Choose(null);
    }

    private void Choose(MasterLessonCost? cost)
    {
        selected = cost;
        decideButton.Enabled = cost is not null;
        if (cost is not null) spentNotes.Fly(1);
        // Fills the list again so that the selection mark moves to the new choice.
        materials.Fill(costs, (MasterLessonMaterialCell cell, MasterLessonCost it) => cell.Setup(it, it == selected));
    }

    /// <summary>
    /// The price cannot be null here, because OnClickDecide asks only when one is chosen.
    /// </summary>
    private void OnExecuteMasterLesson() => APIExecutor.Instance.Execute(new PostUserCardMasterLessonAPI(ViewData.CardId, selected!.id), call =>
    {
        if (call.CurrentState != APIState.SuccessComplete) return;
        Manager.AddScreen(MenuScreenType.MasterLessonResult);
        // The result screen reads this data in OnInitComponent, so it has to be set right after
        // the screen is added. MasterLv goes along as the rank to count up from.
        Manager.GetLayerComponent<ScreenLayerMasterLessonResult>(MenuScreenType.MasterLessonResult)!.SetData(
            new(ViewData.CardId, ViewData.MasterLv, () => ShowRewards(call.Response?.obtainedRewards)));
    }, errorDialogType: AfterErrorDetectionType.Ok);

    private void ShowRewards(UserResource[]? rewards)
    {
        // The reward dialog is handed over as a callback, to follow the one about new releases.
        UIUtility.ShowNewReleaseConditionDialog(() => UIUtility.ShowRewardDialog(
            rewards, "WORD_MASTER_RANK_REWARD", User.GetUnreadTopics()?.OfType<MasterTopic>().ToArray(), ScreenLayerInsertNoti.Tell));
        Refresh();
    }
}
