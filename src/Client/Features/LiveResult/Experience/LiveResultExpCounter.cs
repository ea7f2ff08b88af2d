namespace Velmo;

/// <summary>A level on its way from before a live to after it.</summary>
public abstract class LiveResultExpCounter : ExpCounter
{
    private string levelType = "";
    private UpdateExpResult? expResult;

    protected bool HasGained => GainOf(expResult) > 0;

    /// <summary>What the live has added.</summary>
    public static int GainOf(UpdateExpResult? result) => result is null ? 0 : Math.Max(result.afterTotalExp - result.beforeTotalExp, 0);

    /// <summary>What has yet to flow into gauges. In the end it says what they have got: nobody should miss that by a tap.</summary>
    public static string TextOf(int gain, float progress) =>
        gain == 0 ? "" : progress < 1 ? $"{gain - (int)(gain * progress):N0}" : $"+{gain:N0}";

    /// <param name="progress">0 is before the live, 1 after it.</param>
    public void UpdateExpNormalize(float progress)
    {
        if (expResult is not null) UpdateExp(expResult.beforeTotalExp + (int)(GainOf(expResult) * progress));
    }

    public override void UpdateExp(int exp)
    {
        LvNow = LevelUtility.GetLvFromExp(levelType, LvMax, exp);
        ExpNeedNowLv = LevelUtility.GetNeedsLvUpExp(levelType, LvNow);
        ExpNeedNextLv = LevelUtility.GetNeedsLvUpExp(levelType, Math.Min(LvNow + 1, LvMax));
        base.UpdateExp(exp);
        ShowLevel();
    }

    /// <param name="levelType">One of those in <see cref="MasterLevel"/>.</param>
    protected void Setup(string levelType, int lvMax, UpdateExpResult? expResult)
    {
        (this.levelType, LvMax, this.expResult) = (levelType, lvMax, expResult);
        UpdateExpNormalize(0);
    }

    protected abstract void ShowLevel();
}
