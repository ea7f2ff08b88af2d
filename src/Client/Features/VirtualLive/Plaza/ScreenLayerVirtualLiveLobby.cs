/*
 * Turns buttons, stick, arrow keys and the chat field into callbacks that the owner of the screen
 * sets. OnInitComponent wires the parts through lambdas that look up those callbacks when they
 * fire, so they may be set or replaced afterwards. OnUpdate polls stick and keys in each frame and
 * reports walking and its end. Opening a drawer slides the button row away, and closing the drawer
 * brings it back through OnCloseSelector.
 */
namespace Velmo;

/// <summary>What one can do on the square: walk, move, send stamps, write, and go to the concert.</summary>
public sealed partial class ScreenLayerVirtualLiveLobby : ScreenLayer
{
    private const float SlideTime = 0.25f;

    [Part] private readonly VirtualLiveAvatarMotionSelector avatarMotionSelector = null!;
    [Part] private readonly VirtualLiveStampSelector stampSelector = null!;
    [Part] private readonly VirtualLiveLobbyChatWindow chatWindow = null!;
    [Part] private readonly RectTransform buttonRoot = null!, closePosition = null!, openPosition = null!;
    [Part] private readonly CustomInputField chatInput = null!;
    [Part] private readonly VirtualLiveLobbyLiveStatusView liveStatusView = null!;
    [Part] private readonly FixedFloatingJoystick joyStick = null!;
    /// <summary>
    /// Whether the keys asked for a walk in the last frame. Keys have no release event here, so
    /// their end is found by comparing with this.
    /// </summary>
    private bool isKeyWalk;

    public Action<int>? OnEmoteAction { get; set; }

    public Action<int>? OnStampAction { get; set; }

    public Action<string>? OnSpeak { get; set; }

    public Action? OnGotoLive { get; set; }

    public Action<Vector2>? OnDragEvent { get; set; }

    public Action? OnVirtualPadUp { get; set; }

    public FixedFloatingJoystick JoyStick => joyStick;

    public VirtualLiveLobbyChatWindow ChatWindow => chatWindow;

    public void Open() => Slide(openPosition);

    public void Close() => Slide(closePosition);

    public void OnClickStamp()
    {
        stampSelector.Open();
        Close();
    }

    public void OnClickAction()
    {
        avatarMotionSelector.Open();
        Close();
    }

    /// <summary>For whoever has no Enter key at hand.</summary>
    public void OnClickTalk()
    {
        // The button sends through the same method as Enter; an empty field is opened for writing
        // instead.
        if (ValidateMessage(chatInput.Content)) OnSubmitTalk(chatInput.Content);
        else chatInput.BeginEdit();
    }

    public void OnCloseSelector() => Open();

    /// <summary>False when no drawer can be seen.</summary>
    public bool PutDrawersAway() => avatarMotionSelector.PutAway() || stampSelector.PutAway();

    /// <summary>Blanks alone say nothing, and stay.</summary>
    public void OnSubmitTalk(string text)
    {
        // Line breaks are dropped, not replaced, so "a\nb" becomes "ab". Trimming comes before the
        // check because ValidateMessage lets blanks pass.
        string message = text.Replace("\n", "", StringComparison.Ordinal).Trim();
        if (!ValidateMessage(message)) return;
        if (NGWordChecker.CheckNGWords(message)) NGWordChecker.ShowNGWordDialog(null);
        else OnSpeak?.Invoke(message);
        // Reached after a forbidden word as well, so the refused text is cleared like a sent one.
        chatInput.Content = "";
    }

    public static bool ValidateMessage(string? message) => !string.IsNullOrEmpty(message);

    public void Setup(MasterVirtualLiveSchedule? schedule) => liveStatusView.Setup(schedule);

    protected override void OnInitComponent()
    {
        // A screen that is inserted with Back skips the wiring. Running it twice would add a
        // second handler to OnJoystickUp.
        if (ScreenInsertDirection == InsertDirection.Back) return;
        liveStatusView.OnGotoLive = () => OnGotoLive?.Invoke();
        avatarMotionSelector.Setup();
        avatarMotionSelector.OnClickEmote = id => OnEmoteAction?.Invoke(id);
        avatarMotionSelector.OnClose = OnCloseSelector;
        stampSelector.Setup();
        stampSelector.OnClickStamp = id => OnStampAction?.Invoke(id);
        stampSelector.OnClose = OnCloseSelector;
        joyStick.OnJoystickUp += _ => OnVirtualPadUp?.Invoke();
        chatWindow.Initialize();
        chatInput.CharacterLimit = VisitorText.LongestLine;
        chatInput.OnSubmitted.Replace(OnSubmitTalk);
    }

    /// <summary>Arrow keys are a stick, too, and Enter writes. While a drawer or a question is open, both belong to it.</summary>
    protected override void OnUpdate()
    {
        bool isAsked = avatarMotionSelector.IsOpen || stampSelector.IsOpen || ScreenManager.Instance.HasDialog();
        // Zero while a drawer or dialog is open, so a walk by keys that is under way ends through
        // the last branch below.
        Vector2 keys = isAsked ? Vector2.Zero : Input.Axes;
        // The stick goes before the keys and keeps its own length. Keys are normalized: (1, 1)
        // becomes about (0.71, 0.71), no longer than a straight step.
        if (joyStick.Direction != Vector2.Zero) OnDragEvent?.Invoke(joyStick.Direction);
        else if (keys != Vector2.Zero) OnDragEvent?.Invoke(Vector2.Normalize(keys));
        else if (isKeyWalk) OnVirtualPadUp?.Invoke();
        // Updated after the branches, since they need the value of the last frame.
        isKeyWalk = keys != Vector2.Zero;
        if (!isAsked && !chatInput.IsEditing && Input.WentDown(Key.Enter)) chatInput.BeginEdit(Key.Enter);
    }

    /// <summary>Nobody runs on while another screen lies over the square.</summary>
    protected override void OnDisabled()
    {
        // OnUpdate does not run while the screen is disabled, so the end of a walk by keys must be
        // told here. Clearing the flag keeps it from being told again on return.
        if (isKeyWalk) OnVirtualPadUp?.Invoke();
        isKeyWalk = false;
    }

    protected override void OnExitScene() => stampSelector.Finish();

    private void Slide(RectTransform place) => buttonRoot.MoveAnchoredTo(place.AnchoredPosition, SlideTime).With(Ease.OutBack);
}
