namespace Velmo;

/// <summary>The show in which the untrained picture of a card becomes the trained one.</summary>
public sealed class ScreenLayerNewSpecialTrainingAnimation : SpecialTrainingShow
{
    protected override MenuScreenType ScreenType => MenuScreenType.NewSpecialTrainingAnimation;
}
