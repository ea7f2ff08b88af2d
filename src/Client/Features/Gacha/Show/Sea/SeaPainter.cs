namespace Velmo;

/// <summary>Draws a part of the night sea, once for the viewer and once for what the water mirrors.</summary>
public abstract class SeaPainter : ShowPainter
{
    protected NightSea Sea { get; private set; } = null!;

    protected override void OnCreated() => Sea = this.GetComponentInParent<NightSea>(includeInactive: true)!;
}
