using System.Collections;

namespace Velmo;

/// <summary>
/// Writes one spoken line after another, letter by letter. A tap completes the line, the next one ends it. Whoever speaks hears of every half
/// letter and moves the lips to it.
/// </summary>
public sealed partial class TalkWindow : Component
{
    private const float LongestVoice = 30, DelayAfterVoice = 0.5f, NameSize = 36, NameRoom = 154;

    [Part] private readonly CustomText nameLabel = null!;
    [Part] private readonly SceneObject nameFrameSprite = null!;
    [Part] private readonly CustomText wordsLabel = null!;
    [Part] private readonly SceneObject endIconObj = null!;
    [Part] private readonly SceneObject clickCollider = null!;

    private int characterId;
    private EmotionType emotion;
    private string useVoiceId = "";
    private bool isAutoClose;
    private Action? onFinishPlay;
    private Action<int, bool>? onVisibleOneLetter, onCallHalfLetter;
    private Routine? showWordsCoroutine;
    private TalkLogWindow? talkLogWindow;

    /// <summary>One more than what is seen of the line.</summary>
    private int visibleWordLength;

    public enum EmotionType
    {
        Normal = 0,
        Anger = 1,
        Sadness = 2,
        Joy = 3,
    }

    public enum DisplayType
    {
        Landscape = 0,
        Portrait = 1,
    }

    /// <summary>Seconds for a letter.</summary>
    public float WordInterval { get; set; } = 0.06f;

    /// <summary>Seconds after which a line without a voice gives way to the next by itself.</summary>
    public float AutoTextNextPageDelay { get; set; } = 3;

    /// <summary>Whether the mark at a line's end is seen also when the next one comes by itself.</summary>
    public bool IsAutoTextModeEndSign { get; set; }

    public string Words { get; private set; } = "";

    /// <summary>No letter comes while this holds.</summary>
    public bool IsPause { get; set; }

    /// <summary>To be set when the line's voice has ended.</summary>
    public bool IsFinishVoice { get; set; }

    public DisplayType CurrentDisplayType { get; private set; }

    /// <summary>How many letters can be read.</summary>
    public int VisibleLength => Math.Max(0, visibleWordLength - 1);

    /// <summary>A tap on it does something.</summary>
    public bool TakesClicks => clickCollider.ActiveInHierarchy && rootCanvasGroup.BlocksHits;

    /// <summary>Empty and closed.</summary>
    public void Init(DisplayType initializeDisplayType)
    {
        SetupView(initializeDisplayType);
        StopShowing();
        (IsAutoMode, IsSkipMode, emotion) = (false, false, EmotionType.Normal);
        Words = "";
        visibleWordLength = 0;
        ShowVisibleWords();
        endIconObj.SetActive(false);
        nameFrameSprite.SetActive(false);
        clickCollider.SetActive(false);
        ActiveAutoObject(false);
        CloseAtOnce();
        SetWindowAlpha(1);
    }

    /// <summary>Every line is written down there as well.</summary>
    public void SetRefTalkLogWindow(TalkLogWindow? talkLogWindow) => this.talkLogWindow = talkLogWindow;

    public void SetupView(DisplayType targetDisplayType) => CurrentDisplayType = targetDisplayType;

    /// <summary>Prepares a line.</summary>
    /// <param name="characterId">As people are numbered in stories, with a number for each look.</param>
    /// <param name="displayName">Empty: that of the character.</param>
    /// <param name="onVisibleOneLetterEvent">Gets the character, and whether the line is complete.</param>
    /// <param name="onCallHalfLetterEvent">The same, twice for each letter.</param>
    public void SetWordsInfo(
        int characterId, string displayName, string words, string voieceId, EmotionType emotionType, Action? onFinishedEvent,
        Action<int, bool>? onVisibleOneLetterEvent, Action<int, bool>? onCallHalfLetterEvent, bool enableAutoClose)
    {
        StopShowing();
        (this.characterId, Words, useVoiceId, emotion) = (characterId, words, voieceId, emotionType);
        (onFinishPlay, onVisibleOneLetter, onCallHalfLetter) = (onFinishedEvent, onVisibleOneLetterEvent, onCallHalfLetterEvent);
        IsPause = IsFinishVoice = false;
        visibleWordLength = 0; // The window may still have to open.
        isAutoClose = enableAutoClose;
        (nameLabel.Content, nameLabel.FontSize) = (displayName.Length > 0 ? displayName : NameOf(characterId), NameSize);
        nameLabel.FontSize = MathF.Min(NameSize, NameSize * NameRoom / nameLabel.PreferredWidth);
        talkLogWindow?.AddLog(characterId, nameLabel.Content, words, voieceId);
    }

    /// <summary>Writes the prepared line, into a window that opens if need be.</summary>
    public void Play()
    {
        if (windowState == WindowState.Close)
        {
            onFinishOpen = Play;
            Open();
            return;
        }

        WindowObject.SetActive(true);
        endIconObj.SetActive(false);
        nameFrameSprite.SetActive(true);
        StopShowing();
        showWordsCoroutine = StartRoutine(ShowWords());
    }

    public void OnClick()
    {
        if (!IsEndShowWords())
        {
            visibleWordLength = Words.Length + 1;
            ShowVisibleWords();
            onCallHalfLetter?.Invoke(characterId, true); // Or a mouth would stay open.
            return;
        }

        StopShowing();
        clickCollider.SetActive(false);
        if (isAutoClose) Close();
        onFinishPlay?.Invoke();
    }

    public bool IsEndShowWords() => visibleWordLength > Words.Length;

    public string GetVisibleWords() => Words[..VisibleLength];

    public void SetActiveClickCollider(bool isActive) => clickCollider.SetActive(isActive);

    private static string NameOf(int character2dId)
    {
        MasterDataManager master = MasterDataManager.Instance;
        return master.GetMasterCharacter2D(character2dId) is { characterType: MasterCharacter2D.CHARATER_TYPE_GAME_CHARACTER } look
            ? master.GetMasterGameCharacter(look.characterId)?.firstName?.Trim() ?? ""
            : "";
    }

    private void StopShowing() => StopRoutine(showWordsCoroutine);

    private void ShowVisibleWords()
    {
        wordsLabel.Content = Words;
        wordsLabel.VisibleLength = VisibleLength;
    }

    private IEnumerator ShowWords()
    {
        clickCollider.SetActive(true);
        visibleWordLength = 1;
        ShowVisibleWords();
        // What a frame is late is taken from the next wait.
        float wait = 0;
        while (!IsEndShowWords())
        {
            while (IsPause) yield return null;
            if (IsSkipMode) OnClick();
            if (!IsEndShowWords())
            {
                visibleWordLength++;
                ShowVisibleWords();
            }

            onVisibleOneLetter?.Invoke(characterId, IsEndShowWords());
            for (int half = 0; half < 2; half++)
            {
                onCallHalfLetter?.Invoke(characterId, IsEndShowWords());
                for (wait += WordInterval / 2; wait > 0; wait -= Time.DeltaTime) yield return null;
            }
        }

        if (IsAutoMode && !IsSkipMode) yield return WaitForNextPage();
        if (IsAutoMode || IsSkipMode) OnClick();
        else endIconObj.SetActive(true);
    }

    private IEnumerator WaitForNextPage()
    {
        endIconObj.SetActive(IsAutoTextModeEndSign);
        bool hasVoice = useVoiceId.Length > 0;
        yield return WaitInAutoMode(hasVoice ? LongestVoice : AutoTextNextPageDelay, () => hasVoice && IsFinishVoice);
        if (hasVoice) yield return WaitInAutoMode(DelayAfterVoice, static () => false);
    }

    /// <summary>Over at once when the reader wants to turn the pages again.</summary>
    private IEnumerator WaitInAutoMode(float seconds, Func<bool> isOver)
    {
        for (float time = 0; time < seconds && IsAutoMode && !isOver(); time += IsPause ? 0 : Time.DeltaTime) yield return null;
    }
}
