/*
 * Gathers the switches that developers can use in any scene. The attributes put each property and
 * method on a panel, which finds them by reflection, so one without a caller in code is still in
 * use. Most properties keep nothing themselves but read and write the state of the clock, the log
 * or the wording, and so show changes made elsewhere too. The touch effect values and the
 * photograph mode are held here. The methods that leave the panel's work done close the console.
 */
namespace Velmo;

/// <summary>What developers switch in any scene.</summary>
public sealed class GeneralDebug : DebugOptionBase<GeneralDebug>
{
    /// <summary>
    /// Constants, because the arguments of an attribute must be known when compiling. Options with
    /// the same text here share a category.
    /// </summary>
    public const string CategoryLog = "ログフィルタ";
    public const string CategoryScenario = "シナリオ";
    public const string CategoryDebugScene = "デバッグシーン";
    public const string CategoryGeneral = "全般";
    public const string CategoryWording = "WordingFilter";
    public const string CategoryEngineLog = "Engine";
    public const string CategoryTouchEffect = "TouchEffect";

    /// <summary>
    /// What was last asked for, which can differ from whether the touch effect screen is there.
    /// </summary>
    private bool isScenarioMode;

    /// <summary>
    /// The bounds here are only a description; the setter itself checks nothing but that the value
    /// is finite and above zero, so 8 set from code would be taken.
    /// </summary>
    [DebugOption(CategoryGeneral, "Time Scale", 60, Min = 0.1f, Max = 5, Step = 0.1f)]
    public float TimeScale
    {
        // Steps of 0.1 do not add up exactly in a float. Rounding to three places shows 1.3 where
        // the clock holds something like 1.3000001.
        get => MathF.Round(Time.TimeScale, 3, MidpointRounding.AwayFromZero);
        set
        {
            // A game that stands still could not be set going again by anything in it.
            if (!float.IsFinite(value) || value <= 0) return;
            Time.TimeScale = value;
            GameLoop.Current.Audio.Speed = value; // Songs go by what is heard.
        }
    }

    /// <summary>
    /// This switch and the five after it each stand for one type in the same filter, read through
    /// IsLogged and written through SetLogged.
    /// </summary>
    [DebugOption(CategoryLog, "System", 20)]
    public bool Log_System { get => IsLogged(LogFilterType.System); set => SetLogged(LogFilterType.System, value); }

    [DebugOption(CategoryLog, "API", 21)]
    public bool Log_API { get => IsLogged(LogFilterType.API); set => SetLogged(LogFilterType.API, value); }

    [DebugOption(CategoryLog, "Live", 22)]
    public bool Log_Live { get => IsLogged(LogFilterType.Live); set => SetLogged(LogFilterType.Live, value); }

    [DebugOption(CategoryLog, "UI", 23)]
    public bool Log_UI { get => IsLogged(LogFilterType.UI); set => SetLogged(LogFilterType.UI, value); }

    [DebugOption(CategoryLog, "Model2D", 24)]
    public bool Log_Model2D { get => IsLogged(LogFilterType.L2D); set => SetLogged(LogFilterType.L2D, value); }

    [DebugOption(CategoryLog, "Multiplay", 25)]
    public bool Log_Multiplay { get => IsLogged(LogFilterType.Multiplay); set => SetLogged(LogFilterType.Multiplay, value); }

    /// <summary>Texts show their keys.</summary>
    [DebugOption(CategoryWording, "DispKey")]
    public bool Wording_DispKey { get => WordingManager.DispKeyFlag; set => WordingManager.SetDispKey(value); }

    /// <summary>Lines of the engine that are less grave stay away.</summary>
    [DebugOption(CategoryEngineLog, "FilterLogType")]
    public LogKind FilterLogType { get => Log.Filter; set => Log.Filter = value; }

    /// <summary>
    /// Has no lower bound of its own, so the attribute's 0 holds, and 100 is the value at the
    /// start.
    /// </summary>
    [DebugOption(CategoryTouchEffect, "ScalePercent", Max = 400, Step = 5)]
    public float TouchEffectScalePercent { get; set; } = 100;

    [DebugOption(CategoryTouchEffect, "EnableLongTapWhileSwipe", 1)]
    public bool EnableLongTapWhileSwpipe { get; set; }

    [DebugOption(CategoryTouchEffect, "VisibleLongTap", 2)]
    public bool VisibleLongTap { get; set; } = true;

    /// <summary>No light under the finger, for whoever takes pictures.</summary>
    [DebugOption(CategoryScenario, "Scenario Photograph Mode", 10)]
    public bool ScenarioPhotographMode
    {
        get => isScenarioMode;
        set
        {
            // Kept before the check below, so the wish is remembered even when there is no screen
            // manager to carry it out.
            isScenarioMode = value;
            // Goes on only when the screen is still in the wrong state. Switched on while the
            // screen is active, it removes it; switched on again, it finds the screen gone and
            // returns. Switched off, it adds the screen only if it is missing.
            if (!ScreenManager.ExistsInstance || ScreenManager.Instance.IsActiveScreen(MenuScreenType.TouchEffect) != value) return;
            if (value) ScreenManager.Instance.RemoveScreen(MenuScreenType.TouchEffect);
            else ScreenManager.Instance.AddScreen(MenuScreenType.TouchEffect);
        }
    }

    [DebugOption(CategoryDebugScene, "Return To Title")]
    public void ReturnToTitle()
    {
        // Without a scene manager nothing is requested, but the console still closes.
        if (SceneManager.ExistsInstance) SceneManager.Instance.RequestScene(SceneManager.Scene.Title);
        Close();
    }

    /// <summary>Keeps what is logged for the next start.</summary>
    [DebugOption(CategoryLog, "Save", 26)]
    public void SaveLogSetting()
    {
        LogUtility.SaveLogSettings();
        Close();
    }

    [DebugOption(CategoryWording, "DisplayAllWordingLog", 1)]
    public void DisplayAllWordingLog()
    {
        foreach (string key in WordingManager.GetKeyAll()) Log.Info($"{key}: {WordingManager.Get(key)}");
    }

    private static void Close() => DebugConsole.Current?.Close();

    /// <summary>
    /// The filter is a set of bits. With 6 as the filter, a type of 2 gives 2 and is on, while a
    /// type of 1 gives 0 and is off.
    /// </summary>
    private static bool IsLogged(LogFilterType type) => (LogUtility.CurrentFilter & (uint)type) != 0;

    private static void SetLogged(LogFilterType type, bool isOn)
    {
        if (isOn) LogUtility.AddFilter(type);
        else LogUtility.RemoveFilter(type);
    }
}
