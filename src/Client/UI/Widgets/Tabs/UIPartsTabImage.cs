/*
 * Draws a tab as chosen or not, and scales it while it is pressed. Change may be called before
 * creation: it then only stores the state, and OnCreated draws it. The press motion always starts
 * from the current scale and aims at BaseScale or a multiple of it, so BaseScale has to be read in
 * OnCreated before any press.
 */
namespace Velmo.UI;

/// <summary>A tab with a look of its own for being chosen.</summary>
public sealed class UIPartsTabImage : Component, IPointerHandler
{
    [Part] private readonly CustomImage backgroundImage = null!;
    [Part] private readonly SceneObject triangleImage = null!;
    [Part] private readonly CustomText text = null!;
    [Part] private readonly SceneObject? badge = null;
    private Motion? pressTween;
    private CustomToggle? toggle;
    private bool isOn;
    private bool wasCreated;

    public enum PressActionType
    {
        None = 0,
        Scale = 1,
    }

    public PressActionType PressType { get; set; } = PressActionType.Scale;

    public float ScaleTime { get; set; } = 0.125f;

    public Vector3 BaseScale { get; private set; }

    /// <summary>
    /// Changes the look only; the toggle is not written.
    /// </summary>
    public bool IsOn { get => isOn; set => Change(value); }

    public bool IsShowBadge { get => badge is { ActiveSelf: true }; set => badge?.SetActive(value); }

    /// <summary>To be bound to the toggle.</summary>
    public void Change(bool isOn)
    {
        this.isOn = isOn;
        if (!wasCreated) return;
        backgroundImage.SpriteName = isOn ? "bg_tab_yw" : "bg_tab_dbl";
        triangleImage.SetActive(isOn);
        text.Color = isOn ? ColorUtility.FONT_COLOR_BLACK : ColorUtility.FONT_COLOR_WHITE;
    }

    public void KillPressTween() => pressTween?.Kill();

    public void OnPointerDown(PointerEvent pointer) => ScaleTo(BaseScale * CustomButton.PRESS_SCALE_RATIO);

    public void OnPointerUp(PointerEvent pointer) => ScaleTo(BaseScale);

    protected override void OnCreated()
    {
        BaseScale = Transform.LocalScale;
        toggle = this.GetComponent<CustomToggle>();
        wasCreated = true;
        // Follows wasCreated, since Change would otherwise return before drawing. A toggle's state
        // wins over one set earlier.
        IsOn = toggle?.IsOn ?? isOn;
    }

    protected override void OnEnabled() => Switch(true);

    protected override void OnDisabled() => Switch(false);

    private void Switch(bool isEnabled)
    {
        // Hiding the tab is no reason to switch its toggle off.
        if (toggle is not null && SceneObject.ActiveInHierarchy) toggle.Enabled = isEnabled;
        if (PressType == PressActionType.None) return;
        // Being switched off in the middle of a press would leave the tab at a pressed size, so
        // the motion ends and the scale is put back. With PressType None the scale is not touched.
        KillPressTween();
        Transform.LocalScale = BaseScale;
    }

    private void ScaleTo(Vector3 scale)
    {
        if (PressType == PressActionType.None) return;
        // Ends the motion before, so that press and release do not both pull at the scale.
        KillPressTween();
        pressTween = Transform.ScaleTo(scale, ScaleTime).With(Ease.OutCubic);
    }
}
