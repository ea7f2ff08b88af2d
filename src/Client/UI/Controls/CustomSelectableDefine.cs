namespace Velmo.UI;

/// <summary>What all controls of the game have in common.</summary>
public static class CustomSelectableDefine
{
    /// <summary>Whether a click counts. It does not when the last one was less than 0.2 s ago, and then it makes no sound either.</summary>
    public static bool CheckPointerClickAction(Control selectable, InputManager.IntervalUseType interval, SeType se)
    {
        if (InputManager.Instance.CheckAndResetIntervalTime(interval)) return false;
        if (!selectable.IsUsable) return true;
        if (se == SeType.Decide) SoundManager.Instance.PlaySEOneShot("SE_DECIDE1");
        if (se == SeType.Cancel) SoundManager.Instance.PlaySEOneShot("SE_CANCEL");
        return true;
    }
}
