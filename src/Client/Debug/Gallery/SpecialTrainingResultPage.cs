namespace Velmo;

/// <summary>What special training has brought.</summary>
public sealed class SpecialTrainingResultPage : SpecialTrainingPage
{
    protected override MenuScreenType Screen => MenuScreenType.SpecialTrainingResult;
}
