using System.Collections;

namespace Velmo;

/// <summary>Leads from one main screen to the next, one navigation at a time.</summary>
public sealed partial class ScreenManager
{
    private readonly LimitedStack<ScreenLayerState> uiScreenStack = new(16);
    private ScreenLayerState? currentUI;
    private ScreenLayerState? nextUI;
    private ScreenLayerState? prevUI;

    private enum History
    {
        Keep, Push, Pop,
    }

    /// <summary>Takes the place of the next way back, once. It gets to know whether the exit was to be waited for.</summary>
    public Action<bool>? OnBackUIScreenOverride { get; set; }

    /// <summary>A navigation is under way; others are dropped meanwhile.</summary>
    public bool IsUILayerWorking { get; private set; }

    /// <summary>For a main screen that leaves, or is asked whether it may: the way back will lead to it again.</summary>
    public bool WillComeBack { get; private set; }

    /// <summary>Replaces the main screen; the way back stays as it is.</summary>
    public void ChangeUIScreen(
        MenuScreenType screenType, bool isWaitExitAnimation = false, bool isForward = true, bool nextScreenAnimationIsForward = true)
    {
        object? bootArg = TakeBootArg();
        if (IsUILayerWorking) return;
        if (IsCurrent(screenType)) LogUtility.LogError("ChangeUIScreen Same Screen not change." + screenType);
        else if (Find(screenType) is { } target)
            StartRoutine(Navigate(target, History.Keep, isWaitExitAnimation, isForward, nextScreenAnimationIsForward, bootArg));
    }

    /// <summary>Replaces the main screen, which the way back then leads to.</summary>
    public void PushUIScreen(MenuScreenType screenType, bool isWaitExitAnimation = false)
    {
        object? bootArg = TakeBootArg();
        if (IsUILayerWorking) return;
        if (IsCurrent(screenType)) LogUtility.LogError("PushUIScreen Same Screen not change.");
        else if (Find(screenType) is { } target) StartRoutine(Navigate(target, History.Push, isWaitExitAnimation, true, true, bootArg));
    }

    public void BackUIScreen(bool isWaitExitAnimation = false)
    {
        object? bootArg = TakeBootArg();
        if (IsUILayerWorking)
        {
            LogUtility.LogWarning("[BackUIScreen]Layer is working");
        }
        else if (OnBackUIScreenOverride is { } instead)
        {
            Safely.Run(() => instead(isWaitExitAnimation));
            OnBackUIScreenOverride = null;
        }
        else if (uiScreenStack.Peek() is { } target)
        {
            StartRoutine(Navigate(target, History.Pop, isWaitExitAnimation, false, false, bootArg));
        }
    }

    /// <summary>From wherever the player is.</summary>
    public void GoHome(bool isWaitExitAnimation = false) =>
        ChangeUIScreen(MenuScreenType.Home, isWaitExitAnimation, isForward: false, nextScreenAnimationIsForward: false);

    public void ClearScreenStack() => uiScreenStack.Clear();

    public void PushScreenStack(MenuScreenType screenType)
    {
        if (Find(screenType) is { } state) uiScreenStack.Push(state);
    }

    private bool IsCurrent(MenuScreenType screenType) => currentUI is { IsActive: true } && currentUI.Data.ScreenType == screenType;

    private IEnumerator Navigate(
        ScreenLayerState target, History history, bool waitsForExit, bool exitsForward, bool entersForward, object? bootArg)
    {
        // Whatever ends this routine, the manager is idle again.
        IsUILayerWorking = true;
        try
        {
            if (!CanCreate(target)) yield break;
            ScreenLayerState? formerNext = nextUI, old = currentUI;
            nextUI = target;
            WillComeBack = history == History.Push;
            if (old is not null)
            {
                AskToLeave(old);
                while (IsUndecided(old)) yield return null;
                if (!MayLeave(old))
                {
                    nextUI = formerNext;
                    yield break;
                }

                StartRoutine(Leave(old, exitsForward));
                while (waitsForExit && old.IsLeaving) yield return null;
                if (history == History.Push) uiScreenStack.Push(old);
            }

            if (history == History.Pop) uiScreenStack.Pop();
            (prevUI, currentUI) = (old, target);
            yield return Enter(target, entersForward, bootArg);
            Safely.Run(() => OnChangeUILayer?.Invoke(target.Data.ScreenType));
            while (IsComing(target)) yield return null;
        }
        finally
        {
            IsUILayerWorking = false;
        }
    }

    private static bool IsComing(ScreenLayerState state) =>
        state.IsActive && state.ScreenLayer.ScreenLayerState < ScreenLayer.State.Playing;
}
