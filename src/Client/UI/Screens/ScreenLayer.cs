using System.Collections;

namespace Velmo;

/// <summary>
/// The base of every screen. The manager leads it from boot to exit; a screen overrides the hooks that it needs. An error in a hook is
/// logged and counts as its answer: the boot is done, the screen may leave, the exit is done.
/// </summary>
public abstract partial class ScreenLayer : Component
{
    protected SceneObject screenRootObject = null!;
    protected SceneObject? componentRootObject;
    protected ScreenLayerData screenData = null!;
    protected State state;

    private bool isBootDone;
    private bool isExitDone;
    private bool isManualExit;

    public enum State
    {
        None = 0,
        Booting = 1,
        InitComponent = 2,
        Starting = 3,
        Playing = 4,
        Exiting = 5,
        Exit = 6,
    }

    public enum WillExitBehaviourStatus
    {
        /// <summary>No answer yet.</summary>
        None = 0,
        OK = 1,

        /// <summary>The screen stays.</summary>
        Cancel = 2,
    }

    public enum InsertDirection
    {
        Forward = 0,
        Back = 1,
    }

    public RectTransform RectTransform => (RectTransform)Transform;

    public State ScreenLayerState => state;

    public WillExitBehaviourStatus WillExitBehaviour { get; protected set; }

    public InsertDirection ScreenInsertDirection { get; set; }

    /// <summary>Boots the screen; over when the screen has reported that it is ready.</summary>
    internal IEnumerator OnScreenLayerBoot(ScreenLayerData screenData)
    {
        this.screenData = screenData;
        LockTaps();
        state = State.Booting;
        (inAnimType, outAnimType) = (screenData.StartAnimationType, screenData.ExitAnimationType);
        isReverseStartAnimation = isReverseExitAnimation = false;
        isBootDone = false;
        SetContentsActive(false);
        if (!Safely.Run(OnBoot)) isBootDone = true;
        while (!isBootDone) yield return null;
    }

    internal void OnScreenLayerInitComponent()
    {
        state = State.InitComponent;
        WillExitBehaviour = WillExitBehaviourStatus.None;
        SetContentsActive(true);
        Safely.Run(OnInitComponent);
        StartInAnimation();
    }

    internal void OnScreenLayerStart() => Safely.Run(OnScreenStart);

    /// <summary>Asks the screen whether it may leave. It can answer later.</summary>
    internal void OnScreenLayerWillExit()
    {
        if (!Safely.Run(OnWillExit)) WillExitBehaviour = WillExitBehaviourStatus.OK;
    }

    /// <summary>Lets the screen leave; over when its way out is.</summary>
    internal IEnumerator OnScreenLayerExitStart()
    {
        LockTaps();
        isExitDone = isManualExit = false;
        state = State.Exiting;
        bool isSound = Safely.Run(OnExitStart);
        StartOutAnimation();
        if (!isSound && isManualExit) isExitDone = true;
        while (!isExitDone) yield return null;
    }

    internal void OnScreenLayerExited()
    {
        RemoveAnimation();
        UnlockTaps();
        state = State.Exit;
        Safely.Run(OnExited);
    }

    internal void OnScreenLayerExitScene() => Safely.Run(OnExitScene);

    /// <summary>The contents were just made visible.</summary>
    protected virtual void OnInitComponent()
    {
    }

    /// <summary>The screen stands in its place.</summary>
    protected virtual void OnFinishStartAnimation()
    {
    }

    /// <summary>The screen has begun to come in.</summary>
    protected virtual void OnScreenStart()
    {
    }

    /// <summary>Before the way out begins, which can still be changed here.</summary>
    protected virtual void OnExitStart()
    {
    }

    /// <summary>The screen was just hidden.</summary>
    protected virtual void OnExited()
    {
    }

    /// <summary>The scene is about to change.</summary>
    protected virtual void OnExitScene()
    {
    }

    /// <summary>Call the base when you override it.</summary>
    protected override void OnCreated()
    {
        screenRootObject = SceneObject;
        componentRootObject = SceneObject.Children.Count > 0 ? SceneObject.Children[0] : null;
    }

    /// <summary>Prepares the screen and ends with <see cref="ScreenBootDone"/>, now or later.</summary>
    protected virtual void OnBoot() => ScreenBootDone();

    /// <summary>Answers with <see cref="ScreenWillExitDone"/>, now or later.</summary>
    protected virtual void OnWillExit() => ScreenWillExitDone();

    protected void ScreenBootDone() => isBootDone = true;

    protected void ScreenWillExitDone(WillExitBehaviourStatus status = WillExitBehaviourStatus.OK) => WillExitBehaviour = status;

    /// <summary>This exit is over when the screen calls <see cref="ScreenExitDone"/>. To be called when it has begun.</summary>
    protected void ExitModeManual() => isManualExit = true;

    protected void ExitModeAuto() => isManualExit = false;

    protected void ScreenExitDone() => isExitDone = true;

    private void SetContentsActive(bool isActive)
    {
        foreach (SceneObject child in SceneObject.Children.ToArray()) child.SetActive(isActive);
    }

    private void LockTaps()
    {
        if (!screenData.EnableTapScreenAnimation) ScreenManager.Instance.DisableTapScreen(this);
    }

    private void UnlockTaps()
    {
        if (!screenData.EnableTapScreenAnimation) ScreenManager.Instance.ReleaseTapScreen(this);
    }
}
