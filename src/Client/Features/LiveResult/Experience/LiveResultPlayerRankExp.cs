/*
 * Counts the player's experience by the user level table; the inherited counter calls ShowLevel
 * after each update.
 */
namespace Velmo;

public sealed class LiveResultPlayerRankExp : LiveResultExpCounter
{
    [Part] private readonly CustomText rankText = null!;

    public void Setup(UpdateExpResult? expResult) => Setup(MasterLevel.LEVEL_TYPE_USER, LevelUtility.GetLvMax(MasterLevel.LEVEL_TYPE_USER), expResult);

    protected override void ShowLevel() => rankText.Content = $"{LvNow}";
}
