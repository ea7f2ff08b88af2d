namespace Velmo;

/// <summary>The old picture becomes the new one.</summary>
public sealed class NewSpecialTrainingAnimationPage : SpecialTrainingPage
{
    protected override MenuScreenType Screen => MenuScreenType.NewSpecialTrainingAnimation;
}
