/*
 * Passes clicks on the time-of-day buttons and choices in the drop-down on to a ScenarioPlayer.
 * Whoever creates it must set Player before the first click, since the handlers don't check it.
 */
namespace Velmo;

/// <summary>Tries other light and other air on whoever stands in a story.</summary>
public sealed class ScenarioTestControls : Component
{
    [Part] private readonly CustomDropDown effectDropDown = null!;

    public ScenarioPlayer Player { get; set; } = null!;

    public void OnClickAfternoon() => Player.SetAmbientColor(ScenarioModelView.AmbientColorType.Afternoon);

    public void OnClickEvening() => Player.SetAmbientColor(ScenarioModelView.AmbientColorType.Evening);

    public void OnClickNight() => Player.SetAmbientColor(ScenarioModelView.AmbientColorType.Night);

    protected override void OnCreated() => effectDropDown.OnValueChanged.Add(_ => OnClickEffect());

    private void OnClickEffect()
    {
        // The choice is matched by its visible label, so a label changed in the template must be
        // changed here too. An unknown label gives null and leaves the current effect alone.
        ScenarioModelView.ModelEffectType? effect = effectDropDown.Options[effectDropDown.Value] switch
        {
            "なし" => ScenarioModelView.ModelEffectType.None,
            "雲・木漏れ日系" => ScenarioModelView.ModelEffectType.ShadeTree,
            "雲系" => ScenarioModelView.ModelEffectType.Cloud,
            "異常" => ScenarioModelView.ModelEffectType.LossLikely,
            _ => null,
        };
        if (effect is { } known) Player.AttachModelEffect(known);
    }
}
