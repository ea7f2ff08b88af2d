/*
 * Ties a toggle to LiveDebugSettings.AutoMode, which Bootstrap also reads when it decides who
 * plays, and offers the way to the VR scene.
 */
namespace Velmo;

/// <summary>Switches for lives.</summary>
[Scene("Switches for lives, and the way to the view for headsets; drawer=true opens the tools")]
public sealed class DebugSettings : SceneEntryPoint
{
    private const int FramesPerSecond = 60;

    [Part] private readonly CustomToggle autoMode = null!;

    /// <summary>Opens the drawer of tools at once: for a picture of it.</summary>
    public bool Drawer { get; set; }

    public void OnClickVRLive() => SceneManager.Instance.RequestScene(SceneManager.Scene.VRMode);

    protected override void OnCreated()
    {
        base.OnCreated();
        Screen.TargetFrameRate = FramesPerSecond;
    }

    protected override void OnFirstFrame()
    {
        // Takes the stored value before the listener is added, so that showing it does not count
        // as a change.
        autoMode.IsOn = LiveDebugSettings.AutoMode;
        autoMode.OnValueChanged.Add(static isOn => LiveDebugSettings.AutoMode = isOn);
        if (Drawer) DebugConsole.Current?.Open();
    }
}
