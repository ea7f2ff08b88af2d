/*
 * Plays the single steps of a part against the area's clock. BeginStep sets up view, thing and
 * motion, and PlayStep, called on each update in Play, adds the clock's time, speaks, walks and
 * tells when the step is over. When a part begins elsewhere, WalkToBeginning leads there cell by
 * cell through WalkOn, which then hands over to BeginStep. TimeProgress holds the seconds of the
 * current step or, during that walk, of the current cell.
 */
namespace Velmo;

/// <content>What happens in each step: they come, walk, stay, go.</content>
public sealed partial class AreaObjectCharacter
{
    /// <summary>Nobody leaves faster.</summary>
    private const float ShortestExit = 5;

    /// <summary>
    /// Both ends of the current stretch, shared with the walk paths of the crowd; OnUpdate runs
    /// either those or the steps here.
    /// </summary>
    private Vector3 moveBasePos, moveTargetPos;

    private void BeginStep(double progressTime)
    {
        ActionSetDetailPlayer player = CurrentActionSetDetailPlayer!;
        ActionSetPath path = player.CurrentPath;
        (player.TimeProgress, player.HasSpoken) = (progressTime, false);
        if (CurrentState == State.NotBirth)
        {
            Show(true);
            CurrentState = State.PlayActionSet;
        }

        // Only for those who join a step midway: a balloon that began earlier is shown for the
        // rest of its time.
        if (progressTime > 0) Speak(player, path, cutFadeIn: true);
        UseThing(player, path);
        Look(path.Direction);
        switch (path.Type)
        {
            case ActionSetPath.ActionType.Enter: ChangeMotion(Idle, ShareOf(path)); return;
            case ActionSetPath.ActionType.Move: BeginWalk(path); return;
            case ActionSetPath.ActionType.Exit: Show(false); break;
            case ActionSetPath.ActionType.HideStay:
                // They count as unseen from the start of this step, so the next BeginStep shows
                // them again. An Exit gets there only when its time is over.
                CurrentState = State.NotBirth;
                Show(false);
                break;
        }

        ChangeMotion(path.MotionName.Length > 0 ? path.MotionName : LooksAway ? BackIdle : Idle, ShareOf(path));
    }

    /// <summary>Begins with the time that the last step has left, or those who meet would drift apart.</summary>
    private void BeginNextStep()
    {
        // BeginStep(0) would lose the surplus, so it is put back afterwards: a step of 2 seconds
        // that ended at 2.1 gives the next one 0.1.
        double left = CurrentActionSetDetailPlayer!.TimeProgress;
        BeginStep(0);
        CurrentActionSetDetailPlayer.TimeProgress = left;
    }

    /// <returns>Whether the step is over.</returns>
    private bool PlayStep()
    {
        ActionSetDetailPlayer player = CurrentActionSetDetailPlayer!;
        ActionSetPath path = player.CurrentPath;
        if (HasToWait(player, path))
        {
            Show(false);
            return false;
        }

        player.TimeProgress += areaClock.ProgressTime;
        // Takes no time of its own: nothing is subtracted, and all of TimeProgress goes to the
        // next step.
        if (path.Type == ActionSetPath.ActionType.Enter) return true;
        double length = AreaClock.TickToTime(path.Type == ActionSetPath.ActionType.Exit ? MathF.Max(ShortestExit, path.DurationTick) : path.DurationTick);
        Speak(player, path, cutFadeIn: false);
        // Comes before the check for the end, so that the last call still reaches the target cell.
        if (path.Type == ActionSetPath.ActionType.Move) Walk(player.TimeProgress, length);
        if (player.TimeProgress < length) return false;
        if (path.Type == ActionSetPath.ActionType.Exit) CurrentState = State.NotBirth;
        player.TimeProgress -= length;
        return true;
    }

    /// <summary>Once in a step, when its time has come.</summary>
    /// <param name="cutFadeIn">On: they have been saying it for a while.</param>
    private void Speak(ActionSetDetailPlayer player, ActionSetPath path, bool cutFadeIn)
    {
        if (player.HasSpoken || path.BalloonIndex < 0 || player.Balloons?.Has(player.Detail.AreaCharacterId) != true) return;
        ActionSetBalloon said = player.Detail.Balloons[path.BalloonIndex];
        // With a DelayTick of 10 and a ShowTick of 30, tick 25 gives 15: whoever joins then sees
        // the balloon for the 15 ticks left, others for the full 30. Before tick 10 and from tick
        // 40 on, nothing is shown.
        double spoken = AreaClock.TimeToTick(player.TimeProgress) - said.DelayTick;
        if (spoken < 0 || spoken >= said.ShowTick) return;
        player.HasSpoken = true;
        AreaTalkBalloon balloon = player.Balloons.ShowDependAreaClock(player.Detail.AreaCharacterId, cutFadeIn ? said.ShowTick - spoken : said.ShowTick, said.Message, said.VoiceId, cutFadeIn);
        if (IsTapEvent) balloon.OnClick = _ => OnClickObject();
    }

    /// <summary>What was bought and stands there moves along.</summary>
    private void UseThing(ActionSetDetailPlayer player, ActionSetPath path)
    {
        if (path.AreaItemIndex < 0 || path.AreaItemIndex >= player.Detail.SyncAreaItems.Length) return;
        ActionSetAreaItem use = player.Detail.SyncAreaItems[path.AreaItemIndex];
        area.FindAreaItem(use.CategoryId)?.PlayAnimation(use.AnimatonName, ShareOf(path), use.IsLoop);
    }

    /// <summary>
    /// With a WaitPathIndex of 2 they wait while the other one is at 0 or 1, and go on from 2. If
    /// either number is negative, there is no wait.
    /// </summary>
    private static bool HasToWait(ActionSetDetailPlayer player, ActionSetPath path) =>
        path.WaitPathIndex >= 0 && player.GetSyncTargetPathNumber(path.WaitActionSetId, path.WaitCharacterId) is >= 0 and var other && other < path.WaitPathIndex;

    /// <summary>From this step's cell to that of the next one.</summary>
    private void BeginWalk(ActionSetPath path)
    {
        ActionSetPath[] all = CurrentActionSetDetailPlayer!.Detail.ActionPaths;
        // The last step has no next one and takes itself, so its walk stays in place.
        ActionSetPath next = all[Math.Min(CurrentActionSetDetailPlayer.CurrentPathIndex + 1, all.Length - 1)];
        SetWay(new AreaCell(path.Column, path.Row), new AreaCell(next.Column, next.Row));
        StepOut(path.MotionName, RandomNumbers.General.Range(0f, 1));
    }

    private void SetWay(AreaCell from, AreaCell to)
    {
        moveBasePos = ConvertCellToCalcPosition(from.X, from.Y, CellCenter.X, CellCenter.Y);
        moveTargetPos = ConvertCellToCalcPosition(to.X, to.Y, CellCenter.X, CellCenter.Y);
        LookAlong(moveTargetPos - moveBasePos);
    }

    private void Walk(double time, double length)
    {
        // A length of 0 puts them at the target at once instead of dividing by it, and time beyond
        // the length keeps them there.
        CalcPosition = Vector3.Lerp(moveBasePos, moveTargetPos, length > 0 ? (float)Math.Min(1, time / length) : 1);
        UpdateCellPosition();
    }

    private void WalkToBeginning()
    {
        (ActionSetState, CurrentState) = (ActionSetPlayState.Blend, State.PlayActionSet);
        Show(true);
        BeginNextCell();
    }

    private void BeginNextCell()
    {
        ActionSetDetailPlayer player = CurrentActionSetDetailPlayer!;
        player.TimeProgress = 0;
        SetWay(CellPosition, CalcBlendMoveCell(new AreaCell(player.CurrentPath.Column, player.CurrentPath.Row)));
        StepOut(player.CurrentPath.MotionName, 0);
    }

    private void WalkOn()
    {
        ActionSetDetailPlayer player = CurrentActionSetDetailPlayer!;
        double length = AreaClock.TickToTime(player.CurrentPath.OneCellMoveTick);
        player.TimeProgress += areaClock.ProgressTime;
        Walk(player.TimeProgress, length);
        if (player.TimeProgress < length) return;
        if (!IsAt(CellPosition, player.CurrentPath))
        {
            BeginNextCell();
            return;
        }

        ActionSetState = ActionSetPlayState.Play;
        BeginStep(0);
    }

    /// <summary>First along the row, then up or down. Whoever cannot go on walks on the spot.</summary>
    private AreaCell CalcBlendMoveCell(AreaCell target)
    {
        AreaCell at = CellPosition;
        // From (2, 5) to (4, 3) the cells are (3, 5), (4, 5), (4, 4), (4, 3). In the right column
        // Sign gives 0, so aside equals at and the other axis has its turn.
        AreaCell aside = at with { X = at.X + Math.Sign(target.X - at.X) }, along = at with { Y = at.Y + Math.Sign(target.Y - at.Y) };
        if (aside != at && IsInCellRange(aside)) return aside;
        return IsInCellRange(along) ? along : at;
    }

    private bool IsInCellRange(AreaCell cell) => cell.X >= 0 && cell.X < GridData.Columns && cell.Y >= 0 && cell.Y < GridData.Rows;

    /// <summary>How much of a step is over; none of one without length.</summary>
    private float ShareOf(ActionSetPath path) =>
        path.DurationTick > 0 ? (float)(AreaClock.TimeToTick(CurrentActionSetDetailPlayer!.TimeProgress) / path.DurationTick) : 0;
}
