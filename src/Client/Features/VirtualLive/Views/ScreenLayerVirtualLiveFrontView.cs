/*
 * Connects the buttons of the hall with their selectors and passes each choice on to whoever has
 * set the matching action. OnInitComponent wires what needs no controller, and Setup adds the item
 * selector, which does. Opening a selector slides the row of buttons away, and its OnClose brings
 * the row back. Jump mode swaps the action button for the jump buttons and also lets the space bar
 * through.
 */
namespace Velmo;

/// <summary>What one can do in the hall: choose lights, throw something, send a stamp, move, and jump while everybody does. It acts through its listeners.</summary>
public sealed class ScreenLayerVirtualLiveFrontView : ScreenLayer
{
    private const float SlideTime = 0.25f;

    [Part] private readonly CustomButton penlightButton = null!, itemButton = null!, stampButton = null!, actionButton = null!;
    [Part] private readonly JumpButton[] jumpButtons = null!;
    [Part] private readonly JumpTimeImageView jumpTimeImageView = null!;
    [Part] private readonly VirtualLiveAvatarMotionSelector avatarMotionSelector = null!;
    [Part] private readonly VirtualLiveStampSelector stampSelector = null!;
    [Part] private readonly VirtualLivePenlightSelector penlightSelector = null!;
    [Part] private readonly VirtualLiveItemSelector itemSelector = null!;
    [Part] private readonly VirtualLiveItemMessageDialog messageDialog = null!;
    [Part] private readonly StampView stampView = null!;
    [Part] private readonly RectTransform buttonRoot = null!, closePosition = null!, openPosition = null!;
    [Part] private readonly CanvasGroup signs = null!;
    private bool isJumpMode;

    public Action<int>? OnEmoteAction { get; set; }

    public Action<int>? OnStampAction { get; set; }

    public Action<PenlightColorData>? OnPenlightColorRightAction { get; set; }

    public Action<PenlightColorData>? OnPenlightColorLeftAction { get; set; }

    public Action<int, string>? OnItemAction { get; set; }

    /// <summary>Hears how high, from 0 to 1.</summary>
    public Action<float>? OnJumpAction { get; set; }

    /// <summary>Arrow keys lead through what has been opened, and nobody walks.</summary>
    public bool IsChoosing => penlightSelector.IsOpen || itemSelector.IsOpen || stampSelector.IsOpen || avatarMotionSelector.IsOpen;

    public void Setup(VirtualLiveController controller)
    {
        SetIntensity(0);
        // Set up here and not in OnInitComponent with the other selectors, because it needs the
        // controller and the message dialog.
        itemSelector.SetController(controller, messageDialog);
        itemSelector.Setup();
        // Looks OnItemAction up at the click, so a listener may be set after Setup; without one
        // the click goes nowhere.
        itemSelector.OnClickItem = (id, message) => OnItemAction?.Invoke(id, message);
        itemSelector.OnClose = OnCloseSelector;
    }

    /// <summary>Explains the hall to whoever is here for the first time, as soon as they see it.</summary>
    public static void OfferHelp() => TutorialUtility.ShowTutorialSlideByType(MasterRuleSlide.VIRTUAL_IN_LIVE);

    public void SetActiveJumpButton(bool isActive)
    {
        // A repeated call with the same value would otherwise open or close the buttons again. As
        // the mode starts off, a first call with false does nothing.
        if (isJumpMode == isActive) return;
        isJumpMode = isActive;
        actionButton.Enabled = !isActive;
        foreach (JumpButton button in jumpButtons)
        {
            if (isActive) button.OpenButton();
            else button.CloseButton();
        }

        if (isActive) jumpTimeImageView.Open();
        else jumpTimeImageView.Close();
    }

    /// <summary>While nobody is on the stage nothing can be thrown there.</summary>
    public void SetActiveItemSelector(bool isActive)
    {
        itemButton.Enabled = isActive;
        // Disabling the button alone would leave a selector that is already open in use.
        if (!isActive && itemSelector.IsOpen) itemSelector.Close();
    }

    /// <summary>The round signs come and go with the hall.</summary>
    public void SetIntensity(float intensity) => signs.Alpha = intensity;

    public void UpdateCoin() => itemSelector.UpdateCoin();

    public void OnRejectedItem() => itemSelector.OnRejectedItem();

    public void Open() => Slide(openPosition);

    public void Close() => Slide(closePosition);

    public void OnClickStamp(int stampId)
    {
        OnStampAction?.Invoke(stampId);
        // The listener has been told by now, whether or not the stamp is known; an unknown one
        // merely shows no balloon. Without a camera StampView keeps it at size 1.
        if (MasterDataManager.Instance.GetMasterStamp(stampId) is { } stamp) stampView.Play(stamp, null);
    }

    public void OnCloseSelector() => Open();

    protected override void OnInitComponent()
    {
        // All the wiring below is skipped for this direction, so anything needed in that case too
        // belongs above this line.
        if (ScreenInsertDirection == InsertDirection.Back) return;
        Lead(penlightButton, penlightSelector);
        Lead(itemButton, itemSelector);
        Lead(stampButton, stampSelector);
        Lead(actionButton, avatarMotionSelector);
        foreach (JumpButton button in jumpButtons) button.OnClickJumpButton.Replace(power => OnJumpAction?.Invoke(power));
        avatarMotionSelector.OnClickEmote = id => OnEmoteAction?.Invoke(id);
        stampSelector.OnClickStamp = OnClickStamp;
        (penlightSelector.OnClickColorRight, penlightSelector.OnClickColorLeft) = (color => OnPenlightColorRightAction?.Invoke(color), color => OnPenlightColorLeftAction?.Invoke(color));
        // The item selector is missing here because Setup gives it the same OnClose.
        foreach (VirtualLiveSelectorBase selector in (VirtualLiveSelectorBase[])[avatarMotionSelector, stampSelector, penlightSelector])
        {
            selector.Setup();
            selector.OnClose = OnCloseSelector;
        }

        stampView.Setup();
    }

    /// <summary>The space bar jumps, too, as high as one can.</summary>
    protected override void OnUpdate()
    {
        // Bound to the same flag as the jump buttons, so the key does nothing while they are
        // closed.
        if (isJumpMode && Input.WentDown(Key.Space)) OnJumpAction?.Invoke(1);
    }

    protected override void OnExitScene() => stampSelector.Finish();

    /// <summary>
    /// Replaces the click handler, so wiring a button again does not open its selector twice.
    /// </summary>
    private void Lead(CustomButton button, VirtualLiveSelectorBase selector) => button.OnClick.Replace(() =>
    {
        selector.Open();
        Close();
    });

    /// <summary>
    /// The two places are markers of which just the position is read, so moving them in the layout
    /// changes where the row stops. OutBack runs a little past the goal before it settles.
    /// </summary>
    private void Slide(RectTransform place) => buttonRoot.MoveAnchoredTo(place.AnchoredPosition, SlideTime).With(Ease.OutBack);
}
