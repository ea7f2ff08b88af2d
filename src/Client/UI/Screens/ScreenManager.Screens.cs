using System.Collections;

namespace Velmo;

/// <summary>Leads single screens in and out.</summary>
public sealed partial class ScreenManager
{
    private readonly List<object?> bootArgs = [];
    private object? nextBootArg;

    /// <summary>
    /// Set it just before a navigation or <see cref="AddScreen"/>: it travels with that call and can be read while the screen boots.
    /// </summary>
    public object? BootArgObject
    {
        get => bootArgs.Count > 0 ? bootArgs[^1] : nextBootArg;
        set => nextBootArg = value;
    }

    /// <summary>What the booting screen was given, if it is exactly a T.</summary>
    public T? GetBootData<T>() => BootArgObject is T data && data.GetType() == typeof(T) ? data : default;

    /// <summary>Shows a screen beside the main one. One that is shown already stays as it is.</summary>
    public void AddScreen(MenuScreenType screenType)
    {
        if (Find(screenType) is not { } state || (state.IsActive && !state.IsLeaving)) return;
        StartRoutine(Enter(state, isForward: true, TakeBootArg()));
    }

    public void RemoveScreen(MenuScreenType screenType)
    {
        if (Find(screenType, "removeScreen:Not Register ScreenLayer;") is { } state) StartRoutine(Remove(state));
    }

    /// <summary>Makes a screen ahead of use and keeps it hidden.</summary>
    public void PreloadUIScreen(MenuScreenType screenType)
    {
        if (currentUI?.Data.ScreenType == screenType) LogUtility.LogError("PreloadUIScreen Same Screen not preload.");
        else if (Find(screenType) is { } state && !state.RefInstance.IsAlive() && CanCreate(state)) Create(state).SetActive(false);
    }

    /// <summary>Whether somebody has written its template.</summary>
    public bool ExistsScreen(MenuScreenType screenType) => screenMap.ContainsKey(screenType);

    /// <summary>Lets a screen stay that is just leaving. Others are not touched.</summary>
    internal void KeepScreen(ScreenLayer screen)
    {
        foreach (ScreenLayerState state in screenMap.Values)
            if (state.ScreenLayer == screen) TurnBack(state);
    }

    private object? TakeBootArg()
    {
        object? arg = nextBootArg;
        nextBootArg = null;
        return arg;
    }

    /// <summary>Found out before anything is touched, so that nobody leaves for a screen that cannot come.</summary>
    private bool CanCreate(ScreenLayerState state)
    {
        if (state.RefInstance.IsAlive()) return true;
        if (GetLayerObject(state.Data.DisplayLayer) is null)
        {
            LogUtility.LogError("Not Found Layer;" + state.Data.DisplayLayer);
            return false;
        }

        try
        {
            if (state.Data.ScreenPrefab.Has<ScreenLayer>()) return true;
            LogUtility.LogError("Not Found ScreenLayer;" + state.Data.Name);
        }
        catch (TemplateException exception)
        {
            LogUtility.LogException(exception);
        }

        return false;
    }

    private SceneObject Create(ScreenLayerState state)
    {
        SceneObject screen = state.Data.ScreenPrefab.Create(GetLayerObject(state.Data.DisplayLayer));
        (state.RefInstance, state.ScreenLayer) = (screen, screen.GetComponent<ScreenLayer>());
        return screen;
    }

    /// <summary>Over when the screen has booted and started. A screen that was still leaving has left before.</summary>
    private IEnumerator Enter(ScreenLayerState state, bool isForward, object? bootArg = null)
    {
        if (state.IsLeaving) FinishLeaving(state);
        if (state.IsActive || !CanCreate(state)) yield break;

        SceneObject root = state.RefInstance.OrNone() ?? Create(state);
        ScreenLayer screen = state.ScreenLayer!;
        int turn = ++state.Turn;
        screen.ScreenInsertDirection = isForward ? ScreenLayer.InsertDirection.Forward : ScreenLayer.InsertDirection.Back;
        root.SetActive(true);
        root.SetAsLastSibling();

        // What the screen was given stays readable until its boot is done. One that was given nothing reads nothing,
        // but does not hide for long what another one still needs.
        bootArgs.Add(bootArg);
        IEnumerator boot = screen.OnScreenLayerBoot(state.Data);
        bool isBooting = boot.MoveNext();
        if (bootArg is null) bootArgs.RemoveAt(bootArgs.LastIndexOf(null));
        for (; isBooting && state.Turn == turn; isBooting = boot.MoveNext()) yield return null;
        if (bootArg is not null) bootArgs.Remove(bootArg);

        // Whoever asked for the screen can still hand it something in the lines after the call.
        yield return null;
        if (state.Turn != turn || !state.IsActive) yield break;

        if (!isForward) screen.ReverseStartAnimationType();
        ApplyHeaderChoice(state.Data);
        screen.OnScreenLayerInitComponent();
        screen.OnScreenLayerStart();
    }

    private IEnumerator Remove(ScreenLayerState state)
    {
        int turn = state.Turn;
        AskToLeave(state);
        while (IsUndecided(state)) yield return null;
        if (state.Turn == turn && MayLeave(state)) yield return Leave(state, isForward: true);
    }

    private static void AskToLeave(ScreenLayerState state)
    {
        if (state.IsActive && !state.IsLeaving) state.ScreenLayer.OnScreenLayerWillExit();
    }

    private static bool IsUndecided(ScreenLayerState state) =>
        state.IsActive && !state.IsLeaving && state.ScreenLayer.WillExitBehaviour == ScreenLayer.WillExitBehaviourStatus.None;

    private static bool MayLeave(ScreenLayerState state) =>
        !state.IsActive || state.IsLeaving || state.ScreenLayer.WillExitBehaviour == ScreenLayer.WillExitBehaviourStatus.OK;

    private IEnumerator Leave(ScreenLayerState state, bool isForward)
    {
        if (!state.IsActive || state.IsLeaving) yield break;
        int turn = ++state.Turn;
        if (!isForward) state.ScreenLayer.ReverseExitAnimationType();
        IEnumerator exit = state.ScreenLayer.OnScreenLayerExitStart();
        while (exit.MoveNext() && state.Turn == turn) yield return null;
        if (state.Turn == turn) FinishLeaving(state);
    }

    private static void FinishLeaving(ScreenLayerState state)
    {
        state.Turn++;
        state.RefInstance!.SetActive(false);
        state.ScreenLayer!.OnScreenLayerExited();
    }

    /// <summary>A screen that is leaving comes back as it was, without a second boot.</summary>
    private static void TurnBack(ScreenLayerState state)
    {
        if (!state.IsLeaving) return;
        state.Turn++;
        state.ScreenLayer.TurnBack();
    }
}
