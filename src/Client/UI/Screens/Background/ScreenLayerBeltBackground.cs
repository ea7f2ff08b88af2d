namespace Velmo;

/// <summary>A belt across the screen, from which signs hang: below the header, or in the middle.</summary>
public sealed class ScreenLayerBeltBackground : ScreenLayer
{
    [Part] private readonly SceneObject upperBelt = null!;
    [Part] private readonly RectTransform middleBelt = null!;

    /// <summary>It is given this when it is to run across the middle.</summary>
    public sealed record AcrossTheMiddle;

    protected override void OnBoot()
    {
        bool isInTheMiddle = ScreenManager.Instance.GetBootData<AcrossTheMiddle>() is not null;
        upperBelt.SetActive(!isInTheMiddle);
        middleBelt.SceneObject.SetActive(isInTheMiddle);
        ScreenBootDone();
    }

    protected override void OnScreenStart() => SlideIn(middleBelt);

    protected override void OnExitStart() => SlideOut(middleBelt);
}
