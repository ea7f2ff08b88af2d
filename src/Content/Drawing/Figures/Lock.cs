using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>
/// A lock of hair, formed like a blade: the outer side of its bend is widest late and stays wide, the inner one is widest early and runs thin.
/// </summary>
internal sealed class Lock
{
    private readonly Ribbon ribbon;

    /// <param name="bend">The side of the bend's outside: −1 or 1 across the line.</param>
    /// <param name="root">The width at the root as a share of the full one.</param>
    public Lock(ReadOnlySpan<Vector2> line, float width, int bend, float root = 0.6f)
    {
        Root = line[0];
        Tip = line[^1];
        ribbon = new Ribbon(line, (t, s) => width * (s * bend >= 0 ? Outer(t, root) : Inner(t, root)));
        Outline = ribbon.Outline();
    }

    /// <summary>A place on its middle line, 0 at the root.</summary>
    public Vector2 At(float t) => ribbon.At(t);

    public Vector2 Root { get; }

    public Vector2 Tip { get; }

    public SKPath Outline { get; }

    /// <summary>Paints without an outline, so that roots melt into the hair around them.</summary>
    public void Paint(Pencil pencil, Tint colour, Tint tips, float fadeFrom = 0.58f, bool isBehind = false)
    {
        Tint middle = colour.Mix(tips, 0.45f);
        // Between distant hues a straight mix turns grey; a third colour of more strength keeps it alive.
        float strength = MathF.Sqrt(colour.A * colour.A + colour.B * colour.B) + MathF.Sqrt(tips.A * tips.A + tips.B * tips.B);
        float mixed = 2 * MathF.Sqrt(middle.A * middle.A + middle.B * middle.B);
        if (mixed > 0.001f && mixed < strength * 0.8f) middle = middle with { A = middle.A * strength * 0.8f / mixed, B = middle.B * strength * 0.8f / mixed };

        pencil.Fill(Outline, Gradient(colour, middle, tips, fadeFrom));
        int dark = ShadedSide(pencil.Light);
        SKPath shade = ribbon.Part(0.3f, 1, t => dark * float.Lerp(1, 0.1f, Ease((t - 0.3f) / 0.42f)), _ => dark * 1.02f);
        pencil.Within(Outline, () => pencil.Fill(shade, Gradient(Shade(colour), Shade(middle), Shade(tips), fadeFrom)));

        pencil.Brush(colour.Line.Fade(0.4f), 0.75f, Taper.Both, ribbon.Strand(0.3f, 0.93f, dark * 0.5f));
        if (!isBehind) pencil.Brush(colour.Mix(tips, 0.4f).Light.Fade(0.5f), 0.95f, Taper.Both, ribbon.Strand(0.22f, 0.82f, -dark * 0.45f));
    }

    /// <summary>Edge lines from the tip upwards that fade towards the root.</summary>
    public void Edge(Pencil pencil, SKColor line, float from = 0.32f)
    {
        foreach (int side in new[] { -1, 1 })
        {
            float full = side == ShadedSide(pencil.Light) ? 0.85f : 0.5f;
            var edge = new Ribbon(ribbon.Strand(from, 0.995f, side), (t, _) => full * MathF.Pow(t, 0.7f) * MathF.Min(1, 0.25f + (1 - t) * 9));
            pencil.Fill(edge.Outline(), line);
        }
    }

    private int ShadedSide(int light)
    {
        Vector2 across = ribbon.At(0.6f, 1) - ribbon.At(0.6f, -1);
        return across.X * light - across.Y * 0.4f > 0 ? -1 : 1;
    }

    private SKShader Gradient(Tint colour, Tint middle, Tint tips, float from) =>
        SKShader.CreateLinearGradient(
            Root, Tip, [colour, colour, middle, tips], [0, from, from + (1 - from) * 0.55f, 1], SKShaderTileMode.Clamp);

    /// <summary>Fair hair would look grey in the shade of cloth.</summary>
    private static Tint Shade(Tint hair) => hair.Shade with { B = MathF.Max(hair.Shade.B, 1.2f * hair.B) };

    private static float Ease(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    private static float Outer(float t, float root) => t < 0.62f
        ? float.Lerp(root, 1, MathF.Sin(t / 0.62f * MathF.PI / 2))
        : 1 - MathF.Pow((t - 0.62f) / 0.38f, 1.9f);

    private static float Inner(float t, float root) => t < 0.38f
        ? float.Lerp(root, 0.95f, MathF.Sin(t / 0.38f * MathF.PI / 2))
        : 0.95f * MathF.Pow(1 - (t - 0.38f) / 0.62f, 1.35f);
}
