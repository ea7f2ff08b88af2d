/*
 * Fades the back button and the screen's name in and out, with a shared ground behind them. The
 * Show and Hide methods record the wish through Change, which drops a repeated one, and then call
 * Fade. Fade runs the part's own motion and then the ground's, reading both display states, so a
 * state must be changed before Fade is called. SetScreenName and SetScreenSubName set the content
 * and leave the fading to the others.
 */
namespace Velmo;

/// <summary>The back button and the screen's name. Both always fade.</summary>
public sealed partial class ScreenLayerHeader
{
    private const float FadeDuration = 0.2f;

    [Part] private readonly CanvasGroup backUIScreenCanvasGroup = null!;
    [Part] private readonly CustomButton backUIScreenButton = null!;
    [Part] private readonly SceneObject backWord = null!;
    [Part] private readonly CanvasGroup screenNameCanvasGroup = null!;
    [Part] private readonly CustomImage screenNameImage = null!;
    [Part] private readonly CustomText screenNameText = null!;
    [Part] private readonly CustomText screenSubNameText = null!;
    [Part] private readonly SceneObject subNameLine = null!;
    [Part] private readonly CanvasGroup nameGround = null!;
    private DisplayState backUIScreenDisplayState;
    private DisplayState screenNameDisplayState;

    /// <summary>Whether the back button works.</summary>
    public bool EnableBackUIScreen
    {
        get => backUIScreenButton.Enabled;
        set => backUIScreenButton.Enabled = value;
    }

    /// <summary>Says beside the back button that it leaves the menus.</summary>
    public bool LeadsToTitle
    {
        get => backWord.ActiveSelf;
        set => backWord.SetActive(value);
    }

    /// <summary>
    /// isAnim has no effect here or in the three methods that follow; the change takes FadeDuration
    /// either way.
    /// </summary>
    public void ShowBackUIScreen(bool isAnim)
    {
        if (Change(ref backUIScreenDisplayState, DisplayState.Show)) Fade(backUIScreenCanvasGroup, "_backUISceen", isShown: true);
    }

    public void HideBackUIScreen(bool isAnim)
    {
        if (Change(ref backUIScreenDisplayState, DisplayState.Hide)) Fade(backUIScreenCanvasGroup, "_backUISceen", isShown: false);
    }

    public void ShowScreenName(bool isAnim)
    {
        if (Change(ref screenNameDisplayState, DisplayState.Show)) Fade(screenNameCanvasGroup, "_screenName", isShown: true);
    }

    public void HideScreenName(bool isAnim)
    {
        if (Change(ref screenNameDisplayState, DisplayState.Hide)) Fade(screenNameCanvasGroup, "_screenName", isShown: false);
    }

    /// <summary>Shows the sprite of this name, or else the wording of this key.</summary>
    public void SetScreenName(string screenName)
    {
        // A missing atlas counts as no sprite, so the text is used.
        bool isPicture = screenNameImage.Atlas?.Find(screenName) is not null;
        screenNameImage.SceneObject.SetActive(isPicture);
        screenNameText.SceneObject.SetActive(!isPicture);
        if (isPicture)
        {
            screenNameImage.SpriteName = screenName;
            screenNameImage.SetNativeSize();
            return;
        }

        screenNameText.SetWordingText(screenName);
        if (screenNameText.Content.Length == 0) LogUtility.LogWarning("The screen name {0} has neither sprite nor wording", screenName);
    }

    public void SetScreenSubName(string key) => SetScreenSubName(key, []);

    public void SetScreenSubName(string key, object[] args)
    {
        screenSubNameText.SetWordingText(key, args);
        // A key that yields no text also takes the line away.
        subNameLine.SetActive(screenSubNameText.Content.Length > 0);
    }

    public void OnClickBackUIScreen() => manager.BackUIScreen();

    private void Fade(CanvasGroup group, string suffix, bool isShown)
    {
        Run(group, suffix, isShown);
        // The ground stays as long as either part is wanted: with the back button hidden and the
        // name shown it goes to 1, with both hidden to 0.
        bool isAnyShown = backUIScreenDisplayState == DisplayState.Show || screenNameDisplayState == DisplayState.Show;
        Run(nameGround, "_ground", isAnyShown);
    }

    private static void Run(CanvasGroup group, string suffix, bool isShown)
    {
        object key = (group, suffix);
        // Ends an earlier fade of the same group, whose finish would otherwise switch off a group
        // that is being shown again. Value tuples compare by content, so a key built anew can
        // match the old one.
        Motion.KillAll(key);
        group.Interactable = false;
        // Switched on before fading in so that the fade can be seen; a fade out keeps it on until
        // the finish.
        if (isShown) group.SceneObject.SetActive(true);
        group.FadeTo(isShown ? 1 : 0, FadeDuration).With(Ease.Linear).Named(key).OnFinish(() =>
        {
            group.Interactable = isShown;
            group.SceneObject.SetActive(isShown);
        });
    }
}
