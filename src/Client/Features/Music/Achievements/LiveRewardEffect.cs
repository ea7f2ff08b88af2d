namespace Velmo;

/// <summary>The badge of an achievement as it comes down, while its light flies apart. It plays each time it is shown.</summary>
public sealed class LiveRewardEffect : Component
{
    [Part] private readonly CustomImage image1 = null!;
    [Part] private readonly CustomImage image2 = null!;

    /// <param name="rankText">A letter such as "S".</param>
    public void SetUp(string rankText) => image1.SpriteName = image2.SpriteName = $"icon_{rankText}scoreAchievement";
}
