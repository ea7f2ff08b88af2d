/*
 * Draws two upright pictures across the far end of the sea, clouds first and then the town four
 * metres nearer. The cameras differ only in one shader value, so two sets are filled once in
 * OnCreated and Draw picks one.
 */
namespace Velmo;

/// <summary>The painted shore and the clouds above it.</summary>
public sealed class SeaTown : SeaPainter
{
    private const float Width = 420, CloudHeight = 60;

    private static readonly ValueName BelowValue = "_Below";

    private readonly Material walls = new(Shader.Find("Velmo/SeaTown")), air = new(Shader.Find("Velmo/SeaClouds"));
    private readonly ShaderValues above = new(), below = new();

    public Texture? Town { get; set; }

    public Texture? Clouds { get; set; }

    protected override void OnCreated()
    {
        // The base finds Sea, which Draw needs.
        base.OnCreated();
        below.Set(BelowValue, 1f);
        above.Set(BelowValue, 0f);
    }

    protected override void Draw(DrawList list, Camera camera)
    {
        // Without either picture neither is drawn.
        if (Town is null || Clouds is null) return;
        ShaderValues values = Sea.IsBelow(camera) ? below : above;
        float drift = 0.5f * MathF.Sin(Sea.Breath * MathF.Tau / NightSea.Bars);
        AddQuad(list, Clouds, air, new Vector3(drift, CloudHeight, SeaStaff.Shore + 4), new Vector2(360, 112.5f), 0, Color.White, values);
        // Keeps the picture's proportions: one four times as wide as high becomes 105 high.
        float height = Width * Town.Height / Town.Width;
        AddQuad(list, Town, walls, new Vector3(0, height / 2 - 0.6f, SeaStaff.Shore), new Vector2(Width, height), 0, Color.White, values);
    }
}
