/*
 * Carries the live settings between LiveSettingData and the controls of one page. Setup fills the
 * controls, and UpdateLocalData reads them back when the dialog saves. Picture mode and quality
 * are two controls but share one stored LiveMode, and a device without a stage offers fewer
 * choices, so the two methods must be changed together.
 */
using Kt.NativePlugin;
using static Velmo.LiveSettingData;

namespace Velmo;

/// <summary>How lives are played and seen.</summary>
public sealed class OptionLiveSetting : Component
{
    [Part] private readonly OptionNumber noteSpeed = null!;
    [Part] private readonly OptionNumber timingAdjust = null!;
    [Part] private readonly OptionNumber brightness = null!;
    [Part] private readonly OptionNumber laneAlpha = null!;
    [Part] private readonly CustomToggle cutIn = null!;
    [Part] private readonly CustomToggle fever = null!;
    [Part] private readonly CustomToggle joiningLine = null!;
    [Part] private readonly CustomToggle vibration = null!;
    [Part] private readonly CustomToggle highQuality = null!;
    [Part] private readonly CustomIndexToggleGroup pictureMode = null!;

    /// <summary>
    /// Whether the loaded mode was a 3D one, which the picture buttons can't show on a device
    /// without a stage.
    /// </summary>
    private bool likesStage;

    public void Setup(LiveSettingData data)
    {
        likesStage = data.LiveMode is LiveModeType.High3D or LiveModeType.Default3D;
        (noteSpeed.Value, timingAdjust.Value) = (data.NoteSpeed, data.TimingAdjustData);
        (brightness.Value, laneAlpha.Value) = (ToPercent(data.Brightness), ToPercent(data.LaneTransparent));
        (cutIn.IsOn, fever.IsOn) = (data.UseCutIn, data.FeverMode == FeverModeType.Default);
        (joiningLine.IsOn, vibration.IsOn) = (data.UseSimultaneousPushingLine, data.UseVibration);
        highQuality.IsOn = data.QualityType == MVQualityType.High;
        // Without a stage a stored 3D mode shows as button 1, since button 0 is hidden there.
        pictureMode.SelectedIndex = data.LiveMode switch
        {
            LiveModeType.High3D or LiveModeType.Default3D => LiveModeButton.HasStage ? 0 : 1,
            LiveModeType.Mode2D => 1,
            _ => 2,
        };
    }

    public void UpdateLocalData(LiveSettingData data)
    {
        (data.NoteSpeed, data.TimingAdjustData) = (noteSpeed.Value, (int)timingAdjust.Value);
        (data.Brightness, data.LaneTransparent) = (brightness.Value / 100, laneAlpha.Value / 100);
        (data.UseCutIn, data.FeverMode) = (cutIn.IsOn, fever.IsOn ? FeverModeType.Default : FeverModeType.Low);
        (data.UseSimultaneousPushingLine, data.UseVibration) = (joiningLine.IsOn, vibration.IsOn);
        data.QualityType = highQuality.IsOn ? MVQualityType.High : MVQualityType.Default;
        // Button 0 takes its mode from the quality toggle. Button 1 normally means 2D, but without
        // a stage it keeps a 3D mode that was loaded: High3D shows as 1 and is saved as High3D
        // again.
        data.LiveMode = pictureMode.SelectedIndex switch
        {
            0 => highQuality.IsOn ? LiveModeType.High3D : LiveModeType.Default3D,
            1 when likesStage && !LiveModeButton.HasStage => data.LiveMode,
            1 => LiveModeType.Mode2D,
            _ => LiveModeType.Low,
        };
    }

    /// <summary>
    /// The result only changes the number on the page, within the bounds of OptionNumber, and is
    /// stored when the dialog saves.
    /// </summary>
    public void OnClickMeasure() => TapTimingAdjust.Begin(value => timingAdjust.Value = value);

    protected override void OnCreated()
    {
        // The parent is switched, so that whatever shares it with the toggle goes too.
        vibration.Transform.Parent!.SceneObject.SetActive(Haptic.Device is not null);
        highQuality.Transform.Parent!.SceneObject.SetActive(LiveModeButton.HasStage);
        pictureMode.IndexToggles[0].SceneObject.SetActive(LiveModeButton.HasStage);
    }

    /// <summary>
    /// Drops what is below a whole percent: 0.755 shows as 75 and is saved as 0.75.
    /// </summary>
    private static int ToPercent(float part) => (int)(part * 100);
}
