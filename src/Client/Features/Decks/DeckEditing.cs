namespace Velmo;

/// <summary>Changes of decks that are still to be saved. It ends by itself when nobody can come back to them: at home, in another scene, when the window closes.</summary>
internal sealed class DeckEditing
{
    private readonly Action save;

    public DeckEditing(Action save)
    {
        this.save = save;
        ScreenManager.Instance.OnChangeUILayer += OnChangeUILayer;
        SceneManager.Instance.OnExitScene += End;
        Screen.Closing += End;
    }

    public bool IsOver { get; private set; }

    public void End()
    {
        if (IsOver) return;
        IsOver = true;
        ScreenManager.Instance.OnChangeUILayer -= OnChangeUILayer;
        SceneManager.Instance.OnExitScene -= End;
        Screen.Closing -= End;
        save();
    }

    /// <summary>The menu leads home from everywhere.</summary>
    private void OnChangeUILayer(MenuScreenType screen)
    {
        if (screen == MenuScreenType.Home) End();
    }
}
