namespace Velmo.UI;

/// <summary>Feeds the gauge of a level with experience that grows.</summary>
public class ExpCounter : Component
{
    [Part] private readonly UIPartsGaugeExp expGauge = null!;

    public int LvNow { get; set; }

    public int LvMax { get; set; }

    public int ExpNeedNowLv { get; set; }

    public int ExpNeedNextLv { get; set; }

    public virtual void UpdateExp(int exp) => expGauge.Setup(LvNow, LvMax, exp, ExpNeedNowLv, ExpNeedNextLv);
}
