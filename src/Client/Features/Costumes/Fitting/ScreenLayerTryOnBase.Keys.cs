/*
 * Each update turns an arrow key into a tap on a cell of ShownList, unless a dialog is open or the
 * screen is not playing. The walk starts at the selected cell, or at index 0 without one, and
 * skips locked cells by repeating the step.
 */
namespace Velmo;

/// <summary>For those who play with keys: arrows try on the next thing that is open.</summary>
public abstract partial class ScreenLayerTryOnBase
{
    protected override void OnUpdate()
    {
        if (ScreenLayerState != State.Playing || Manager.HasDialog()) return;
        if (ArrowKeys.GetStep(ShownList.ColumnCount) is not 0 and var step) TryNext(ShownList, step);
    }

    private static void TryNext(ListView list, int step)
    {
        int at = Find(list, static cell => cell.IsSelected)?.CurrentIndex ?? -1;
        // With 3 columns, up from index 4 leads to 1; up from 1 hands over to KeyFinger, and the
        // loop ends at once because -2 is out of range.
        if (step == -list.ColumnCount && at >= 0 && at < list.ColumnCount) Manager.KeyFinger.TakeOver(); // Above the list lie its tabs.
        for (at = at < 0 ? 0 : at + step; at >= 0 && at < list.DataNum; at += step)
        {
            if (Find(list, cell => cell.CurrentIndex == at) is null) list.SetContentFirstIndex(at, snapSkip: true);
            if (Find(list, cell => cell.CurrentIndex == at) is not { IsLock: false } next) continue;
            if (!list.ShowsWhole(at)) list.SetContentFirstIndex(at, snapSkip: true);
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
