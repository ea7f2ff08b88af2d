/*
 * Starts the scenes that PlayPlan hands over, and clears them away when they are over. Begin makes
 * sure that everybody is there, enters the scene in currentPlayers and attaches a part to each
 * character. Those who are free then Resume where the clock says or Enter at the first cell.
 * OnFinishActionSetDetailPlayer hears of finished parts and drops the scene after the last.
 */
namespace Velmo;

/// <content>How scenes begin and end.</content>
public sealed partial class ActionSetController
{
    private void Begin(UseActionSetPlanData plan, ActionSetPlanPlayMode mode)
    {
        HashSet<int> come = [];
        if (!BringEverybody(plan.Data!, come))
        {
            // Nobody stands about for a scene that does not take place.
            foreach (int somebody in come) areaController.RemoveCharacter(somebody);
            return;
        }

        var player = new ActionSetPlayer(plan.Data!, plan.UserActionSet);
        // Entered before any part starts, because GetSyncTargetPathNumber and the finishing
        // callback look the scene up by its id.
        currentPlayers.Add(plan.ActionSetId, player);
        foreach (ActionSetDetail detail in plan.Data!.Details)
        {
            var part = new ActionSetDetailPlayer(plan.ActionSetId, detail, areaController.SpawnCharacters[detail.AreaCharacterId])
            {
                GetSyncTargetPathNumber = GetSyncTargetPathNumber, Balloons = areaController.TalkBalloonController,
            };
            player.DetailPlayers.Add(part);
            part.Chara.AttachActionSetDetail(part, OnFinishActionSetDetailPlayer);
        }

        // Whoever still acts in another scene comes to this one later.
        ActionSetDetailPlayer[] free = [.. player.DetailPlayers.Where(static it => it.Chara.ActionSetState == AreaObjectCharacter.ActionSetPlayState.Ready)];
        // At most one person gets the icon. Of the first cells (3,4), (5,2) and (4,2) the sums are
        // 7, 7 and 6, and the higher column decides for (5,2).
        if (plan.UserActionSet.status == UserActionSet.ACTION_SET_STATUS_UNREAD && free.Where(static it => it.Detail is { Reaction: ActionSetDetail.ReactionType.Scenario, ActionPaths.Length: > 0 })
            .MaxBy(static it => (it.Detail.ActionPaths[0].Column + it.Detail.ActionPaths[0].Row, it.Detail.ActionPaths[0].Column)) is { } talker)
            talker.Chara.ViewComponent.SetupStatusIcon(AreaObjectCharacterView.StatusIconType.New);
        foreach (ActionSetDetailPlayer part in free)
        {
            if (mode == ActionSetPlanPlayMode.Reproduction) Resume(part);
            else Enter(part);
        }
    }

    /// <summary>
    /// Stops at the first character that cannot be made. By then come holds just those created
    /// here, so Begin removes nobody who was there before.
    /// </summary>
    private bool BringEverybody(ActionSetData data, HashSet<int> come)
    {
        foreach (ActionSetDetail detail in data.Details)
        {
            if (areaController.SpawnCharacters.ContainsKey(detail.AreaCharacterId)) continue;
            if (instantiaceCharacter(detail.AreaCharacterId, detail.Costume2dGroupId, detail.InitDirection) is null) return false;
            come.Add(detail.AreaCharacterId);
        }

        return true;
    }

    /// <summary>Puts somebody where their part has got to since midnight.</summary>
    private void Resume(ActionSetDetailPlayer part)
    {
        ActionSetPath[] steps = part.Detail.ActionPaths;
        (int step, double seconds) = ActionSetProgress.After(areaClock.ClockTime, part.Detail);
        // Of three steps, step 1 means the second cell. Step 3 means the part is over: they stand
        // on the third cell and the part is cancelled.
        if (steps.Length > 0) part.Chara.SetCellPosition(steps[Math.Min(step, steps.Length - 1)].Column, steps[Math.Min(step, steps.Length - 1)].Row);
        part.CurrentPathIndex = step;
        if (step < steps.Length) part.Chara.PlayActionSet(seconds);
        else part.Chara.CancelAttachedDetailPlayer();
    }

    private static void Enter(ActionSetDetailPlayer part)
    {
        var first = new AreaCell(part.Detail.ActionPaths[0].Column, part.Detail.ActionPaths[0].Row);
        if (part.Chara.CurrentState == AreaObjectCharacter.State.NotBirth) part.Chara.SetCellPosition(first.X, first.Y);
        if (part.Chara.CellPosition == first) part.Chara.PlayActionSet(0);
        else part.Chara.BlendActionSet();
    }

    private void OnFinishActionSetDetailPlayer(ActionSetDetailPlayer part)
    {
        // Somebody with another part in the queue is kept for it.
        if (part.Chara is { ActionSetDetailPlayerQueueCount: 0, CurrentState: AreaObjectCharacter.State.NotBirth }) areaController.RemoveCharacter(part.Detail.AreaCharacterId);
        // Parts that end early leave the scene in place for the others; a scene already gone is
        // passed over.
        if (GetPlayer(part.ActionSetId)?.DetailPlayers.TrueForAll(static it => it.IsFinish) == true) currentPlayers.Remove(part.ActionSetId);
    }
}
