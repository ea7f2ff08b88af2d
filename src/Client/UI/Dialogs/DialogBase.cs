using System.Collections;

namespace Velmo;

/// <summary>
/// The base of every dialog: a window over a darkened picture. Created it is invisible; it can be filled before it opens and right after.
/// It lives once and goes when it has closed.
/// </summary>
public abstract class DialogBase : Component
{
    /// <summary>Seconds in which the window opens, and closes.</summary>
    public const float DIALOG_OPEN_DURATION = 0.125f;

    private const string BACKGROUND_COVER_PREFAB_PATH = "UI/UIParts/UIPartsFillCover";
    private const float CoverDuration = 0.025f;

    /// <summary>Seconds that a dialog waits for its pictures at most.</summary>
    private const float MostPatience = 3;

    [Part] protected readonly DialogHeader? header;
    [Part] protected readonly SceneObject windowObject = null!;
    private UIPartsFillCover? fillCover;
    private CanvasGroup canvasGroup = null!;
    private Motion? windowTween;

    /// <summary>The close animation has ended; the dialog goes in this frame.</summary>
    public event Action? OnClose;

    /// <summary>The open animation has ended.</summary>
    public event Action? OnOpen;

    /// <summary>The sound with which it opens.</summary>
    public enum OpenSE
    {
        Default = 0,
        Reward = 1,
        CostumeCreate = 2,
        RankUp = 3,
        CoicesOpen = 4,
        None = 5,
    }

    public bool NeedBackgroundCover { get; set; } = true;

    public OpenSE Sound { get; set; }

    public DialogState CurrentState { get; private set; }

    /// <summary>Closing or closed: it takes no more clicks.</summary>
    protected bool IsLeaving => CurrentState >= DialogState.PlayCloseAnimation;

    /// <summary>Something that it shows is still on its way.</summary>
    protected virtual bool AwaitsPictures => AssetManager.Instance.IsActive;

    public virtual void Open()
    {
        OpenPreprocess();
        windowTween = windowObject.Transform.ScaleTo(1, DIALOG_OPEN_DURATION).With(Ease.Linear).OnFinish(OnFinishOpenAnimation);
        CurrentState = DialogState.PlayOpenAnimation;
        Darken(CoverDuration);
        PlaySound();
    }

    /// <summary>Closing twice does nothing. A dialog that is still opening turns round, and nobody hears that it has opened.</summary>
    public virtual void Close()
    {
        if (IsLeaving) return;
        windowTween?.Kill();
        windowTween = windowObject.Transform.ScaleTo(0, DIALOG_OPEN_DURATION).With(Ease.Linear).OnFinish(FinishClosing);
        CurrentState = DialogState.PlayCloseAnimation;
        fillCover.OrNone()?.Fader.Play(ColorUtility.BLACK_ALPHA_0, 0, CoverDuration, null);
    }

    /// <param name="titleKey">Like all keys: empty leaves what the template says.</param>
    public virtual void Initialize(
        string titleKey, string messageBodyKey, string okButtonLabelKey, string cancelButtonLabelKey,
        Action? onClickOK, Action? onClickCancel, DialogSize dialogSize) => Initialize(titleKey, dialogSize);

    /// <inheritdoc cref="Initialize(string, string, string, string, Action?, Action?, DialogSize)"/>
    public virtual void Initialize(string titleKey, string messageBodyKey, string okButtonLabelKey, Action? onClickOK, DialogSize dialogSize) =>
        Initialize(titleKey, dialogSize);

    /// <summary>The last two values have no effect: templates dock their parts.</summary>
    public void ChangeWindowSize(float width, float height, float messageLabelY, float buttonPositionY) =>
        ((RectTransform)windowObject.Transform).Size = new Vector2(width, height);

    /// <summary>For a dialog that is shown over a dark picture of its caller's.</summary>
    public void DestroyCover()
    {
        SetActiveBackground(false);
        fillCover = null;
    }

    /// <summary>For a dialog that brings a movement of its own: the window stands at once.</summary>
    protected void OpenAtOnce(float coverDuration)
    {
        OpenPreprocess();
        windowObject.Transform.LocalScale = Vector3.One;
        Darken(coverDuration);
        PlaySound();
        OnFinishOpenAnimation();
    }

    /// <summary>For a dialog that shows what was won: it comes together with its pictures, or after a moment without them.</summary>
    protected void OpenWithPictures(Action open)
    {
        OpenPreprocess();
        StartRoutine(AwaitPictures(open));
    }

    /// <summary>Lets the whole dialog vanish where it stands.</summary>
    protected void CloseByFading(float duration)
    {
        if (IsLeaving) return;
        canvasGroup.FadeTo(0, duration).With(Ease.Linear).OnFinish(FinishClosing);
        CurrentState = DialogState.PlayCloseAnimation;
        fillCover.OrNone()?.Fader.Play(ColorUtility.BLACK_ALPHA_0, 0, duration, null);
    }

    protected virtual void OnFinishOpenAnimation()
    {
        CurrentState = DialogState.Show;
        Safely.Run(OnFinishOpenAnimationCallback);
        // A dialog over a locked screen must be usable, also when somebody locks it anew.
        if (!ScreenManager.ExistsInstance || SceneObject.Parent != ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_Overlay)) return;
        canvasGroup.IsFree = true;
        ScreenManager.Instance.EnableTapScreenForce();
    }

    protected virtual void OnFinishOpenAnimationCallback() => OnOpen?.Invoke();

    protected virtual void OnFinishCloseAnimationCallback() => OnClose?.Invoke();

    protected virtual void OnHardwareBackKeyProcess()
    {
    }

    /// <summary>Call the base when you override it, or at least <see cref="SetupBackgroundGrayoutCover"/>.</summary>
    protected override void OnCreated()
    {
        canvasGroup = this.GetComponent<CanvasGroup>() ?? SceneObject.AddComponent<CanvasGroup>();
        canvasGroup.Interactable = true;
        SetupBackgroundGrayoutCover();
        windowObject.Transform.LocalScale = Vector3.Zero;
        CurrentState = DialogState.Instantiated;
    }

    protected override void OnUpdate()
    {
        if (Input.WentDown(Key.Escape)) OnHardwareBackKeyProcess();
    }

    /// <summary>What comes before the opening, for dialogs that move by themselves.</summary>
    protected void OpenPreprocess()
    {
        if (SceneObject.Parent is { } parent) SceneObject.SetLayer(parent.Layer);
        SceneObject.SetAsLastSibling();
        SetActiveBackground(true);
    }

    protected void Darken(float duration = CoverDuration) => fillCover.OrNone()?.Fader.Play(ColorUtility.BLACK_ALPHA_HALF, 0, duration, null);

    protected void SetActiveBackground(bool isActive) => fillCover.OrNone()?.SceneObject.SetActive(isActive);

    protected void SetupBackgroundGrayoutCover()
    {
        if (!NeedBackgroundCover) return;
        fillCover = Templates.Create(BACKGROUND_COVER_PREFAB_PATH, SceneObject).GetComponent<UIPartsFillCover>()!;
        fillCover.SceneObject.SetAsFirstSibling();
        fillCover.FillColor = ColorUtility.BLACK_ALPHA_0;
    }

    protected void AdjustDialogSize(DialogSize dialogSize)
    {
        float height = dialogSize switch
        {
            DialogSize.Small => 462,
            DialogSize.Medium => 640,
            DialogSize.Large => 720,
            _ => 0,
        };
        if (height > 0) ChangeWindowSize(1120, height, 0, 0);
    }

    /// <summary>Shows the wording of a key, unless the key is empty.</summary>
    protected static void SetWording(CustomText? text, string key)
    {
        if (key.Length > 0) text?.SetWordingText(key);
    }

    /// <summary>A click answers once: it calls back and closes. An error in the callback keeps no dialog on the screen.</summary>
    protected void CallAndClose(Action? callback)
    {
        if (IsLeaving) return;
        Safely.Run(callback);
        Close();
    }

    private void PlaySound()
    {
        if (CueOf(Sound) is { } cue) SoundManager.Instance.PlaySEOneShot(cue);
    }

    private static string? CueOf(OpenSE sound) => sound switch
    {
        OpenSE.Default => "SE_UI_DIALOG_OPEN",
        OpenSE.Reward => "SE_REWARD_DIALOG_OPEN",
        OpenSE.CostumeCreate => "SE_UI_COSTUME_RESULT",
        OpenSE.RankUp => "SE_RANKUP",
        OpenSE.CoicesOpen => "SE_UI_CHOICES_OPEN",
        _ => null,
    };

    private void Initialize(string titleKey, DialogSize dialogSize)
    {
        if (titleKey.Length > 0 && header is not null) header.TitleKey = titleKey;
        AdjustDialogSize(dialogSize);
        SetActiveBackground(false);
        CurrentState = DialogState.Initialized;
    }

    private IEnumerator AwaitPictures(Action open)
    {
        double end = Time.RealtimeSinceStartup + MostPatience;
        yield return null; // Whoever shows it fills it right after.
        while (AwaitsPictures && Time.RealtimeSinceStartup < end) yield return null;
        if (!IsLeaving) open();
    }

    private void FinishClosing()
    {
        canvasGroup.Interactable = false;
        Safely.Run(OnFinishCloseAnimationCallback);
        CurrentState = DialogState.Closed;
        SceneObject.Destroy();
    }
}
