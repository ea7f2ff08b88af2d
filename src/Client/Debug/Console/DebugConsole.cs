namespace Velmo;

/// <summary>
/// The drawer of tools: F12 opens it over everything, in any scene, and while it is open hands reach nothing else. Players have none.
/// </summary>
public sealed class DebugConsole : Component
{
    [Part] private readonly SceneObject panel = null!;
    [Part] private readonly Toggle[] tabs = null!;
    [Part] private readonly DebugOptionsTab[] pages = null!;
    [Part] private readonly DebugPins pins = null!;

    /// <summary>None in a game that is only played.</summary>
    public static DebugConsole? Current { get; private set; }

    public bool IsOpen => panel.ActiveSelf;

    /// <summary>Before the first scene. It stays for the whole run.</summary>
    public static void Create()
    {
        LogUtility.LoadLogSettings();
        DebugTools.Create();
        Current = Templates.Create<DebugConsole>();
        Current.SceneObject.OutliveScenes();
    }

    public void Open()
    {
        panel.SetActive(true);
        pins.SceneObject.SetActive(false);
        Input.Front = SceneObject;
    }

    public void Close()
    {
        panel.SetActive(false);
        pins.SceneObject.SetActive(true);
        Input.Front = null;
    }

    protected override void OnCreated()
    {
        for (int i = 0; i < tabs.Length; i++)
        {
            DebugOptionsTab page = pages[i];
            page.Pins = pins;
            tabs[i].OnValueChanged.Add(page.SceneObject.SetActive);
        }
    }

    /// <summary>After everybody else: the key that closes the drawer does nothing below it.</summary>
    protected override void OnLateUpdate()
    {
        foreach (Keystroke stroke in Input.Keystrokes)
        {
            if (stroke.IsRepeat || !(stroke.Key == Key.F12 || (IsOpen && stroke.Key == Key.Escape))) continue;
            if (IsOpen) Close();
            else Open();
        }
    }

    protected override void OnDestroyed()
    {
        if (Current == this) Current = null;
    }
}
