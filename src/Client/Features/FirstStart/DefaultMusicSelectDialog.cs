namespace Velmo;

/// <summary>Asks which version of a song the player wants to hear where none was chosen.</summary>
public sealed class DefaultMusicSelectDialog : Common1ButtonDialog
{
    [Part] private readonly CustomButton velmoButton = null!;
    [Part] private readonly CustomButton originalButton = null!;
    [Part] private readonly SceneObject checkMark = null!;
    private DefaultMusicType defaultMusic = DefaultMusicType.velmo;

    public override void Open()
    {
        base.Open();
        velmoButton.OnClick.Add(() => Choose(DefaultMusicType.velmo, velmoButton, "velmo"));
        originalButton.OnClick.Add(() => Choose(DefaultMusicType.original_music, originalButton, "original"));
    }

    /// <summary>Keeps the choice, also when nothing was pressed.</summary>
    public override void Close()
    {
        base.Close();
        ApplicationLocalSettings.Change(settings => settings.DefaultMusicVer = (int)defaultMusic);
    }

    private void Choose(DefaultMusicType type, CustomButton button, string name)
    {
        defaultMusic = type;
        checkMark.SetParent(button.SceneObject, keepWorld: false);
        AdjustManager.Instance.TrackEvent(AdjustManager.EVENT_TUTORIAL_DEFAULT_MUSIC, AdjustManager.KEY_TUTORIL_DEFAULT, name);
    }
}
