using System.Collections;

namespace Velmo;

/// <summary>
/// Lets one finger press one control at a time, keeps clicks of the whole game 0.2 s apart, and tells a long press from a short one. All
/// times are real ones: they go on when the game is slowed.
/// </summary>
public sealed class InputManager : SingletonComponent<InputManager>
{
    private const double INTERVAL_SEC = 0.2;
    private const double LONG_PRESS_SEC = 0.4;

    private double intervalStartTime = double.NegativeInfinity;
    private PointerEvent? longPress;
    private Routine? longPressCheckCoroutine;
    private Action? onLongPress;
    private Action? onFinishedControlSelectable;

    /// <summary>Whether a click obeys the time between two clicks.</summary>
    public enum IntervalUseType
    {
        None = 0,
        Use = 1,
    }

    /// <summary>What a control knows of its press.</summary>
    public enum ControlState
    {
        NoControl = 0,
        Press = 1,

        /// <summary>Let go where it was pressed: a click may follow.</summary>
        ClickCheck = 2,
    }

    /// <summary>The finger that may act on controls.</summary>
    public int ControlPointerId { get; set; }

    /// <summary>Whether a control is pressed.</summary>
    public bool ControledSelectable { get; private set; }

    /// <summary>Whether exactly one finger touches the screen, or has done so until now: a quick swipe may be over in the frame that shows it.</summary>
    public bool EnableControledTouchCount()
    {
        int down = 0, lifted = 0;
        foreach (Touch touch in Input.Touches)
        {
            if (!touch.IsPointer) continue;
            if (touch.IsOver) lifted++;
            else down++;
        }

        return down == 1 || (down == 0 && lifted == 1);
    }

    public bool EnableControledTouch(PointerEvent pointer) => pointer.Id == ControlPointerId;

    /// <param name="onFinished">Runs when the press ends, also when something else ends it: a list that begins to scroll.</param>
    public void StartControlSelectable(Action onFinished)
    {
        FinishControlSelectable();
        ControledSelectable = true;
        onFinishedControlSelectable = onFinished;
    }

    public void FinishControlSelectable()
    {
        Action? finished = onFinishedControlSelectable;
        onFinishedControlSelectable = null;
        ControledSelectable = false;
        finished?.Invoke();
    }

    /// <summary>Whether a click comes too early and has to be refused; if not, the time to the next one begins.</summary>
    public bool CheckAndResetIntervalTime(IntervalUseType type)
    {
        if (type == IntervalUseType.None) return false;
        if (CheckIntervalTime()) return true;
        ResetIntervalTime();
        return false;
    }

    public bool CheckIntervalTime() => Time.RealtimeSinceStartup - intervalStartTime < INTERVAL_SEC;

    public void ResetIntervalTime() => intervalStartTime = Time.RealtimeSinceStartup;

    public void StartLongPressCheck(PointerEvent pointer, Action onLongPress)
    {
        CancelLongPressCheck();
        (longPress, this.onLongPress) = (pointer, onLongPress);
        longPressCheckCoroutine = StartRoutine(CheckLongPress());
    }

    public void CancelLongPressCheck()
    {
        onLongPress = null;
        StopRoutine(longPressCheckCoroutine);
        longPressCheckCoroutine = null;
    }

    /// <summary>By what the device has told: while a frame hangs, nobody knows yet whether the finger still rests.</summary>
    public bool IsPassedLongPressTime() => onLongPress is not null && longPress!.Time - longPress.PressTime >= LONG_PRESS_SEC;

    /// <summary>Also when the finger is lifted: it may have rested through a frame that hung.</summary>
    public void TellLongPress()
    {
        if (!IsPassedLongPressTime()) return;
        Action call = onLongPress!;
        onLongPress = null;
        call();
    }

    private IEnumerator CheckLongPress()
    {
        while (onLongPress is not null)
        {
            TellLongPress();
            yield return null;
        }
    }
}
