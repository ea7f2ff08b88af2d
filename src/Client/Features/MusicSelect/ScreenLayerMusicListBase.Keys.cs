namespace Velmo;

/// <summary>For those who play with keys.</summary>
public abstract partial class ScreenLayerMusicListBase
{
    private static readonly Key[] Keys = [Key.Up, Key.Down, Key.Left, Key.Right, Key.Enter, Key.Digit1, Key.Digit2, Key.Digit3, Key.Digit4, Key.Digit5];

    protected override void OnUpdate()
    {
        if (ScreenLayerState != State.Playing || ScreenManager.Instance.HasDialog()) return;
        foreach (Key key in Keys)
            if (Input.WentDown(key)) Press(key);
    }

    /// <summary>Up and down for the song, Enter to go on; the others are for whoever overrides it.</summary>
    protected virtual void Press(Key key)
    {
        if (SelectMusicCellData is null) return;
        if (key == Key.Enter) OnClickDecide();
        else if (key is Key.Up or Key.Down) musicSelectSingleListView.Turn(key == Key.Up ? -1 : 1);
    }
}
