namespace Velmo;

/// <summary>A level of a card, and how far the next one is.</summary>
public sealed class LvGauge : Component
{
    [Part] private readonly CustomText lvText = null!;
    [Part] private readonly UIPartsGaugeExp exp = null!;

    public void Setup(int lvNow, int lvMax, int expNow, int expNeedNowLv, int expNeedNextLv)
    {
        lvText.SetWordingText("WORD_LEVEL_FORMAT", lvNow, lvMax);
        exp.Setup(lvNow, lvMax, expNow, expNeedNowLv, expNeedNextLv);
    }
}
