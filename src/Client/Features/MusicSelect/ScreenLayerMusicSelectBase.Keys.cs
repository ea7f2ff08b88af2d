namespace Velmo;

/// <summary>For those who play with keys: up and down for the song, 1 to 5 for its difficulty, Enter to go on.</summary>
public abstract partial class ScreenLayerMusicSelectBase
{
    private static readonly Key[] SongKeys = [Key.Up, Key.Down, Key.Enter, Key.Digit1, Key.Digit2, Key.Digit3, Key.Digit4, Key.Digit5];

    protected override void OnUpdate()
    {
        foreach (Key key in SongKeys)
            if (Input.WentDown(key) && ScreenLayerState == State.Playing && !ScreenManager.Instance.HasDialog()) Press(key);
    }

    /// <summary>As if it was touched.</summary>
    protected abstract void ClickDifficulty(MusicDifficulty difficulty);

    private void Press(Key key)
    {
        if (key == Key.Enter) OnClickDecide();
        else if (key is Key.Up or Key.Down) musicSelectSingleListView.Turn(key == Key.Up ? -1 : 1);
        else ClickDifficulty(MusicDifficulty.easy + (key - Key.Digit1));
    }
}
