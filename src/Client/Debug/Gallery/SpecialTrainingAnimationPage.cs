namespace Velmo;

/// <summary>The same show under its first number.</summary>
public sealed class SpecialTrainingAnimationPage : SpecialTrainingPage
{
    protected override MenuScreenType Screen => MenuScreenType.SpecialTrainingAnimation;
}
