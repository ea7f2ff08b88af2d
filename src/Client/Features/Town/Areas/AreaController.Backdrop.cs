namespace Velmo;

/// <content>Behind a menu the town is a picture that lives: no signs, no balloons, and taps go nowhere.</content>
public sealed partial class AreaController
{
    [Part] private readonly SceneObject targetTransform = null!;
    [Part] private readonly SceneObject veil = null!;

    public bool IsBackdrop
    {
        get;
        set
        {
            field = value;
            veil.SetActive(value);
            areaCamera.EnabledInputEvent = !value;
            HasSigns = !value;
        }
    }

    /// <summary>Over doors, shops and people, and what people say.</summary>
    public bool HasSigns
    {
        get;
        set
        {
            field = value;
            areaIconHUDParent.SetActive(value);
            targetTransform.SetActive(value);
            CurrentAreaDataContoller.OrNone()?.IconAreaObjectsParent?.SetActive(value);
            foreach (AreaObjectCharacter somebody in spawnCharacters.Values) somebody.ViewComponent.ShowSigns(value);
        }
    } = true;
}
