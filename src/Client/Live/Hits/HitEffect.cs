namespace Velmo;

/// <summary>One kind of light that hits give off. Its template says what it looks like; it shows as many at once as come.</summary>
public abstract class HitEffect : Renderer
{
    private const int MostAtOnce = 12;

    private readonly (LaneHit Hit, double Start)[] shown = new (LaneHit, double)[MostAtOnce];
    private int next;

    protected HitEffect() => Clear();

    public Color Light { get; set; } = Color.White;

    /// <summary>Seconds until it is gone.</summary>
    public float Duration { get; set; } = 0.3f;

    /// <summary>The hits that it shows now.</summary>
    public IEnumerable<LaneHit> Shown => shown.Where(it => AgeSince(it.Start) < 1).Select(static it => it.Hit);

    public void Play(in LaneHit hit)
    {
        shown[next] = (hit, Time.Now);
        next = (next + 1) % MostAtOnce;
    }

    public void Clear() => Array.Fill(shown, (default, double.NegativeInfinity));

    /// <summary>0 when it begins, 1 when it is gone.</summary>
    public float AgeSince(double start) => (float)(Time.Now - start) / Duration;

    public abstract void Paint(DrawList list, in LaneHit hit, float age);

    protected override void Draw(DrawList list, Camera camera)
    {
        foreach (ref readonly (LaneHit Hit, double Start) it in shown.AsSpan())
            if (AgeSince(it.Start) is < 1 and var age) Paint(list, it.Hit, age);
    }
}
