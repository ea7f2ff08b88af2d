/*
 * Filters the clicks that reach the toggle and lays covers over it while it is switched off. It
 * keeps no press of its own, so a click depends only on the group, the shared interval and what
 * the base class does with it.
 */
namespace Velmo.UI;

/// <summary>The game's switch. Any finger may flip it; the one that is on in a group cannot be switched off.</summary>
public class CustomToggle : Toggle
{
    public enum DisableActionType
    {
        None = 0,
        Grayout = 1,
    }

    public SeType SE { get; set; }

    public InputManager.IntervalUseType Interval { get; set; } = InputManager.IntervalUseType.Use;

    public DisableActionType DisableType { get; set; } = DisableActionType.Grayout;

    public Graphic? CoverImage { get; set; }

    public Graphic[] OptionalCoverImages { get; set; } = [];

    public Color DisableColor { get; set; } = new(0, 0, 0, 0.5f);

    public void HideCover() => ControlCovers.Hide(CoverImage, OptionalCoverImages);

    public override void OnPointerClick(PointerEvent pointer)
    {
        // Asked before the interval check, so a tap on the chosen toggle makes no sound and does
        // not hold up a tap on its neighbour.
        if (IsOn && Group is not null) return;
        if (CustomSelectableDefine.CheckPointerClickAction(this, Interval, SE)) base.OnPointerClick(pointer);
    }

    protected override void OnCreated()
    {
        if (!Enabled) ShowCover();
    }

    protected override void OnEnabled() => HideCover();

    protected override void OnDisabled() => ShowCover();

    private void ShowCover()
    {
        // With None the toggle gets no cover when it is switched off; HideCover runs whatever the
        // type.
        if (DisableType == DisableActionType.Grayout) ControlCovers.Show(CoverImage, OptionalCoverImages, DisableColor);
    }
}
