/*
 * Holds what the views of one deck slot share: its data, the two callbacks and the switch between
 * filled and empty display. OnCreated hooks the button's long press and Setup stores data and
 * callbacks. A long press, or a tap on a card that no click callback claims, ends in OnLongPress,
 * which opens the detail. Before Setup, both do nothing.
 */
namespace Velmo;

/// <summary>A member of a deck: a card, whose detail a long press opens, or the place where one is missing.</summary>
public abstract class DeckCardViewBase : Component
{
    [Part] private readonly SceneObject leaderObj = null!;
    [Part] private readonly SceneObject existObj = null!;
    [Part] private readonly SceneObject emptyObj = null!;
    [Part] private readonly SceneObject? plusObj = null;
    [Part] private readonly SceneObject? lockObj = null;
    private CustomButton? button;
    private Action<CardDeckCutOutViewDataBase>? onClickEvent;
    private Action<CardDeckCutOutViewDataBase>? onLongPressEvent;

    public bool EnableToutch
    {
        get => button is { Enabled: true };
        set
        {
            if (button is not null) button.Enabled = value;
        }
    }

    /// <summary>Whether it invites to choose a card.</summary>
    public bool VisiblePlus { get => plusObj is { ActiveSelf: true }; set => plusObj?.SetActive(value); }

    public bool VisibleLock
    {
        get => lockObj is { ActiveSelf: true };
        set
        {
            lockObj?.SetActive(value);
            // Runs even without a lock part. Unlocking turns touch on again, whatever EnableToutch
            // was set to before.
            EnableToutch = !value;
        }
    }

    protected CardDeckCutOutViewDataBase? ViewData { get; private set; }

    public virtual void Setup(
        CardDeckCutOutViewDataBase data, Action<CardDeckCutOutViewDataBase>? onClick, Action<CardDeckCutOutViewDataBase>? onLongPress)
    {
        (ViewData, onClickEvent, onLongPressEvent) = (data, onClick, onLongPress);
        existObj.SetActive(data.ExistsCard());
        emptyObj.SetActive(!data.ExistsCard());
        // An empty slot has no detail to open, so only its tap remains.
        if (button is not null) button.EnableLongPress = data.ExistsCard();
    }

    /// <summary>
    /// Setup does not call this, so the caller has to. Slot 0 leads; without data the mark is
    /// hidden, since null is not 0.
    /// </summary>
    public void UpdateLeaderDisplay() => leaderObj.SetActive(ViewData?.MemberIndex == 0);

    /// <summary>Where a tap has nothing else to do, it opens the detail as well.</summary>
    public void OnClick()
    {
        if (ViewData is null) return;
        if (onClickEvent is not null) onClickEvent(ViewData);
        else if (ViewData.ExistsCard()) OnLongPress();
    }

    protected override void OnCreated()
    {
        button = this.GetComponent<CustomButton>();
        if (button is not null) button.OnLongPressEvent += OnLongPress;
    }

    private void OnLongPress()
    {
        if (ViewData is null) return;
        // The callback runs first, before the detail covers the screen.
        onLongPressEvent?.Invoke(ViewData);
        ScreenLayerCardDetail.Open(ViewData);
    }
}
