namespace Velmo;

/// <summary>The same show under the number that it had first.</summary>
public sealed class ScreenLayerSpecialTrainingAnimation : SpecialTrainingShow
{
    protected override MenuScreenType ScreenType => MenuScreenType.SpecialTrainingAnimation;
}
