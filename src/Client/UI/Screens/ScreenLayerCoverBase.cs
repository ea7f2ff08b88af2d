namespace Velmo;

/// <summary>A screen above the present one, which lies in the dark meanwhile.</summary>
public abstract class ScreenLayerCoverBase : ScreenLayer
{
    private const float CoverTime = 0.025f;

    private UIPartsFillCover? fillCover;

    /// <summary>Call the base when you override it.</summary>
    protected override void OnInitComponent()
    {
        fillCover ??= Templates.Create<UIPartsFillCover>(SceneObject.Parent);
        fillCover.SceneObject.SetAsFirstSibling();
        fillCover.FillColor = ColorUtility.BLACK_ALPHA_0;
    }

    protected override void OnScreenStart() => fillCover?.Fader.Play(ColorUtility.BLACK_ALPHA_HALF, 0, CoverTime, null);

    protected override void OnExitStart() => fillCover?.Fader.Play(ColorUtility.BLACK_ALPHA_0, 0, CoverTime, null);
}
