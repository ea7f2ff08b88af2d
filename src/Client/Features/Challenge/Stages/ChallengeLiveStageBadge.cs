namespace Velmo;

/// <summary>The number of a challenge stage. Its plate grows more precious on the way up; extra stages have a word in place of a number.</summary>
public sealed class ChallengeLiveStageBadge : Component
{
    private const int DigitSize = 52, ExtraPlate = 5;

    [Part] private readonly UIPartsRankNumber rankNo = null!;
    [Part] private readonly SceneObject exImage = null!;
    [Part] private readonly CustomImage bgSprite = null!;

    public void Setup(int stageNo, bool isEx)
    {
        rankNo.Setup(stageNo, DigitSize, RankUpColorType.NAVY);
        rankNo.SceneObject.SetActive(!isEx);
        exImage.SetActive(isEx);
        bgSprite.SpriteName = $"frame_stage_{(isEx ? ExtraPlate : PlateOf(stageNo))}_small";
    }

    private static int PlateOf(int stageNo) => stageNo switch
    {
        <= 10 => 1,
        <= 15 => 2,
        <= 20 => 3,
        _ => 4,
    };
}
