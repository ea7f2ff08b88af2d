/*
 * Turns total experience into progress within the current level, fills the gauge with it and
 * writes the missing amount beside it, if there is a text for that.
 */
namespace Velmo.UI;

/// <summary>Shows how far the next level is, and what is missing.</summary>
public sealed class UIPartsGaugeExp : Component
{
    [Part] private readonly UIPartsGauge gauge = null!;
    [Part] private readonly CustomText? restText = null;

    public bool VisibleRestText
    {
        get => restText is { SceneObject.ActiveSelf: true };
        set => restText?.SceneObject.SetActive(value);
    }

    public void Setup(int lvNow, int lvMax, int expNow, int expNeedNowLv, int expNeedNextLv) =>
        Setup(lvNow, lvMax, expNow, expNeedNowLv, expNeedNextLv, "MSG_REST_VALUE");

    public void Setup(int lvNow, int lvMax, int expNow, int expNeedNowLv, int expNeedNextLv, string restWordingKey)
    {
        if (lvNow == lvMax)
        {
            gauge.Setup(1, 1);
            restText?.SetWordingText("WORD_MAX");
        }
        else
        {
            // Both totals count from the level's start: with 150 now, 100 for this level and 300
            // for the next, the bar gets 50 of 200, a quarter, and the text 150.
            gauge.Setup(expNow - expNeedNowLv, expNeedNextLv - expNeedNowLv);
            restText?.SetWordingText(restWordingKey, expNeedNextLv - expNow);
        }
    }
}
