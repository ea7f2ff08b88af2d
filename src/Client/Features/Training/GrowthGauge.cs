namespace Velmo;

/// <summary>How far a card is on a level. What it has learnt already is mint, what is being added rose.</summary>
public sealed class GrowthGauge : Component
{
    [Part] private readonly UIPartsGauge heldGauge = null!;

    /// <param name="heldExp">What the card had before.</param>
    /// <param name="exp">What it has with all that is added.</param>
    public void Show(GrowthLevels levels, int heldExp, int exp)
    {
        int level = levels.At(exp);
        (int now, int next) = levels.SpanOf(level);
        this.GetComponent<UIPartsGaugeExp>()!.Setup(level, levels.Highest, exp, now, next);
        if (next > now) heldGauge.Setup(heldExp - now, next - now);
        else heldGauge.Setup(heldExp >= now ? 1f : 0f);
    }
}
