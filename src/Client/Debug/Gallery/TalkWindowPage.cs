namespace Velmo;

/// <summary>The window of a story: a line under way, one that is complete, and lines that come by themselves.</summary>
public sealed class TalkWindowPage : GalleryPage
{
    [Part] private readonly TalkWindow[] windows = null!;

    protected override void OnFirstFrame()
    {
        foreach (TalkWindow window in windows) window.Init(TalkWindow.DisplayType.Landscape);
        Speak(windows[0], "Finn", "The last lamp is lit.\nNow we can hear the harbour breathe, if nobody drops a spoon again.");
        Speak(windows[1], "Solomon", "All but ninety.\nNinety knows why.");
        windows[1].SetAutoMode(true);
        Speak(windows[2], "Pia", "Again!");
    }

    private static void Speak(TalkWindow window, string name, string words)
    {
        window.SetWordsInfo(0, name, words, "", TalkWindow.EmotionType.Normal, () => Speak(window, name, words), null, null, enableAutoClose: false);
        window.Play();
    }
}
