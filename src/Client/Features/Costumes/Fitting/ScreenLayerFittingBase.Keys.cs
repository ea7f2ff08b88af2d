/*
 * Each update turns an arrow key into a tap on a cell of the list in play, the colours in the
 * second step and the designs before it. The walk begins beside the selected cell and goes on by
 * the same step past locked cells, until an open one is clicked or the list ends. The click goes
 * through the button, so a key runs the same handlers as a finger.
 */
namespace Velmo;

/// <summary>For those who play with keys: arrows try on the next thing that is open.</summary>
public abstract partial class ScreenLayerFittingBase
{
    /// <summary>The designs that are seen now.</summary>
    protected abstract ListView DesignList { get; }

    protected override void OnUpdate()
    {
        if (ScreenLayerState != State.Playing || Manager.HasDialog()) return;
        ListView list = ScreenStepType == StepType.ColorSelect ? colorListView : DesignList;
        if (ArrowKeys.GetStep(list.ColumnCount) is not 0 and var step) TryNext(list, step);
    }

    private static void TryNext(ListView list, int step)
    {
        int at = Find(list, static cell => cell.IsSelected)?.CurrentIndex ?? -1;
        for (at = at < 0 ? 0 : at + step; at >= 0 && at < list.DataNum; at += step)
        {
            // Find sees only cells that the list holds now, so a missing index is scrolled to
            // first and looked up again.
            if (Find(list, cell => cell.CurrentIndex == at) is null) list.SetContentFirstIndex(at, snapSkip: true);
            if (Find(list, cell => cell.CurrentIndex == at) is not { IsLock: false } next) continue;
            next.Click();
            return;
        }
    }

    private static FittingCellBase? Find(ListView list, Predicate<FittingCellBase> isWanted)
    {
        FittingCellBase? found = null;
        list.OnExcuteAllCell((cell, _) =>
        {
            if (isWanted((FittingCellBase)cell)) found = (FittingCellBase)cell;
        });
        return found;
    }
}
