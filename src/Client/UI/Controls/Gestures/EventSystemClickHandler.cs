namespace Velmo.UI;

/// <summary>Makes any area clickable: by a short touch, and by the second of two quick ones only if wanted.</summary>
public sealed class EventSystemClickHandler : Component, IPointerHandler
{
    private const double CLICK_JUDGE_TIME = 0.45;

    public bool EnableDoubleClick { get; set; }

    public Listeners OnClickEvent { get; } = new();

    public void OnPointerClick(PointerEvent pointer)
    {
        if (IsClick(pointer, EnableDoubleClick)) OnClickEvent.Invoke();
    }

    /// <summary>The time between two clicks begins only if all else is right.</summary>
    internal static bool IsClick(PointerEvent pointer, bool enableDoubleClick) =>
        pointer.Time - pointer.PressTime <= CLICK_JUDGE_TIME
        && (enableDoubleClick
            || (pointer.ClickCount <= 1 && !InputManager.Instance.CheckAndResetIntervalTime(InputManager.IntervalUseType.Use)));
}
