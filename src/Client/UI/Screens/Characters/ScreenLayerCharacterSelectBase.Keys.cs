namespace Velmo;

/// <summary>For those who play with keys: left and right point at somebody, Enter chooses them, up and down lead to another unit.</summary>
public abstract partial class ScreenLayerCharacterSelectBase
{
    private CharacterSelectCellBase? pointed;

    protected override void OnUpdate()
    {
        if (ScreenLayerState != State.Playing || ScreenManager.Instance.HasDialog()) return;
        if (Input.WentDown(Key.Enter)) pointed?.OnClickButton();
        int step = ArrowKeys.GetStep(tabs.Length);
        if (step == 0) return;
        if (Math.Abs(step) == 1) PointAtNext(step);
        else tabs.ElementAtOrDefault(CurrentTabIndex + Math.Sign(step))?.cell?.OnClick();
    }

    private void PointAtNext(int step)
    {
        int at = pointed is null ? -1 : currentCells.IndexOf(pointed);
        pointed?.IsPointedAt = false;
        pointed = currentCells[at < 0 ? 0 : Math.Clamp(at + step, 0, currentCells.Count - 1)];
        pointed.IsPointedAt = true;
    }
}
