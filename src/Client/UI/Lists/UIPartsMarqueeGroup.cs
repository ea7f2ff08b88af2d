/*
 * Polls its marquees every frame and restarts them together once none has IsMove set, so the
 * slowest run sets the pace.
 */
namespace Velmo.UI;

/// <summary>Names that run together: each once, then all again.</summary>
public sealed class UIPartsMarqueeGroup : Component
{
    private bool enableMarquee;

    /// <summary>
    /// To be filled before this component is created and before EnableMarquee is set: each goes
    /// through the array only at that moment.
    /// </summary>
    public UIPartsMarquee[] Marquees { get; set; } = [];

    public bool EnableMarquee
    {
        get => enableMarquee;
        set
        {
            enableMarquee = value;
            foreach (UIPartsMarquee marquee in Marquees) marquee.EnableMarquee = value;
        }
    }

    protected override void OnCreated()
    {
        foreach (UIPartsMarquee marquee in Marquees) marquee.IsMarqueeGroup = true;
    }

    protected override void OnUpdate()
    {
        if (!enableMarquee) return;
        foreach (UIPartsMarquee marquee in Marquees)
            if (marquee.IsMove) return;
        foreach (UIPartsMarquee marquee in Marquees) marquee.Restart();
    }
}
