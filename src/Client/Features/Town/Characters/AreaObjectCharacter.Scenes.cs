/*
 * Keeps the parts that a character has to play in a queue and runs them one at a time.
 * AttachActionSetDetail fills the queue, PlayActionSet or BlendActionSet takes the first part, and
 * UpdateActionSetDetail, called from OnUpdate while no walk path is set, goes on by at most one
 * step per call. A part that is over is reported to the callback, and the next one in the queue
 * follows by itself.
 */
namespace Velmo;

/// <content>Their parts in scenes, one after another.</content>
public sealed partial class AreaObjectCharacter
{
    private readonly Queue<ActionSetDetailPlayer> actionSetDetailPlayerQueue = [];
    private Action<ActionSetDetailPlayer>? onFinishActionSetPlayer;

    public enum ActionSetPlayState
    {
        Ready = 0,
        Play = 1,

        /// <summary>On the way to where their part begins.</summary>
        Blend = 2,
    }

    /// <summary>
    /// The walk paths of the crowd set this too: they go on only in Play, and holding somebody sets
    /// Ready.
    /// </summary>
    public ActionSetPlayState ActionSetState { get; private set; }

    public ActionSetDetailPlayer? CurrentActionSetDetailPlayer { get; private set; }

    public int ActionSetDetailPlayerQueueCount => actionSetDetailPlayerQueue.Count;

    /// <summary>The conversation that a tap opens; empty without one.</summary>
    public string ScenarioId { get; private set; } = "";

    public void AttachActionSetDetail(ActionSetDetailPlayer detailPlayer, Action<ActionSetDetailPlayer> onFinishActionSetPlayer)
    {
        actionSetDetailPlayerQueue.Enqueue(detailPlayer);
        // One callback serves the whole queue, so the latest one also hears of parts that were
        // attached earlier.
        this.onFinishActionSetPlayer = onFinishActionSetPlayer;
    }

    /// <summary>Begins with the next part, where it has got to.</summary>
    /// <param name="progressTime">Seconds of the town that are over of that step.</param>
    public void PlayActionSet(double progressTime)
    {
        if (!TakeNext()) return;
        ActionSetState = ActionSetPlayState.Play;
        TakeTaps(CurrentActionSetDetailPlayer!.Detail);
        BeginStep(progressTime);
    }

    /// <summary>Walks to where the next part begins, and then begins it.</summary>
    public void BlendActionSet()
    {
        if (TakeNext()) WalkToBeginning();
    }

    /// <summary>Drops the next part.</summary>
    public void CancelAttachedDetailPlayer()
    {
        // Finishing at once sets IsFinish and calls back without a step played. While a part is
        // running, nothing is dropped.
        if (TakeNext()) Finish();
    }

    private static bool IsAt(AreaCell cell, ActionSetPath path) => cell == new AreaCell(path.Column, path.Row);

    private bool TakeNext()
    {
        if (CurrentActionSetDetailPlayer is not null || !actionSetDetailPlayerQueue.TryDequeue(out ActionSetDetailPlayer? next)) return false;
        CurrentActionSetDetailPlayer = next;
        return true;
    }

    private void TakeTaps(ActionSetDetail detail)
    {
        ScenarioId = detail.Reaction == ActionSetDetail.ReactionType.Scenario ? detail.ReactionTypeBelongId : "";
        float height = Size.Y * TapHeight;
        if (detail.Reaction == ActionSetDetail.ReactionType.Shop) ViewComponent.CreateShopIcon(int.TryParse(detail.ReactionTypeBelongId, out int shop) ? shop : 0, OnClickObject);
        else ViewComponent.DestroyShopIcon();
        if (detail.Reaction == ActionSetDetail.ReactionType.None) RemoveTapEvent();
        else AddTapEvent(ViewComponent.SpineParent.Transform, new Vector2(TapWidth, height), new Vector2(0, height / 2));
    }

    private void UpdateActionSetDetail()
    {
        if (CurrentActionSetDetailPlayer is not { } player) return;
        if (ActionSetState == ActionSetPlayState.Blend) WalkOn();
        else if (ActionSetState == ActionSetPlayState.Play && PlayStep())
        {
            // With three steps, index 2 becomes 3 here, which is no longer below the length, so
            // the part loops or ends.
            if (++player.CurrentPathIndex < player.Detail.ActionPaths.Length) BeginNextStep();
            else if (player.Detail.PlayType == ActionSetDetail.ActionPlayType.Loop) Restart();
            else EndPart();
        }
    }

    private void Restart()
    {
        CurrentActionSetDetailPlayer!.CurrentPathIndex = 0;
        // Whoever is out of view needs no walk back. A walk back starts its time at 0, while
        // BeginNextStep keeps what was left.
        if (CurrentState == State.NotBirth || IsAt(CellPosition, CurrentActionSetDetailPlayer.CurrentPath)) BeginNextStep();
        else WalkToBeginning();
    }

    private void EndPart()
    {
        Finish();
        if (!actionSetDetailPlayerQueue.TryPeek(out ActionSetDetailPlayer? next)) return;
        // The next part needs at least one step. If the callback in Finish has already begun a
        // part, TakeNext refuses and neither call does anything.
        if (IsAt(CellPosition, next.Detail.ActionPaths[0])) PlayActionSet(0);
        else BlendActionSet();
    }

    private void Finish()
    {
        ActionSetDetailPlayer player = CurrentActionSetDetailPlayer!;
        player.IsFinish = true;
        (CurrentActionSetDetailPlayer, ActionSetState) = (null, ActionSetPlayState.Ready);
        // Called after the current part is cleared, because TakeNext refuses while one is set and
        // the callback could not begin another.
        SystemUtility.SafeCallback(onFinishActionSetPlayer, player);
    }
}
