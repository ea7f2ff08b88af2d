/*
 * Keeps a ring of recent flashes and paints each as a quad that fades up the field and over time.
 * Show writes an entry with age 0, OnUpdate ages them, and Draw passes over those that have
 * reached ShowTime.
 */
using Velmo.Engine;

namespace Velmo;

/// <summary>Lights up the lanes of a hit or a touch, far up the field.</summary>
public sealed class LaneFlashView : Renderer
{
    private const float ShowTime = 0.2f, Strength = 0.3f, Top = 0.35f;
    private const int MostFlashes = 32;

    /// <summary>By <see cref="HitColor"/>, the same as in the shader "Velmo/Hit".</summary>
    private static readonly Color[] Lights =
        [new(1, 0.29f, 0.58f), new(0, 0.8f, 0.72f), new(0.38f, 0.47f, 1), new(1, 0.72f, 0.1f), new(0.72f, 0.7f, 1)];

    /// <summary>
    /// An age of ShowTime or more marks a free place, and there is no other flag.
    /// </summary>
    private readonly (HitLight Light, float Age)[] flashes = new (HitLight, float)[MostFlashes];
    private int next;

    public LaneFlashView()
    {
        SortingOrder = FieldOrder.LaneFlashes;
        Clear();
    }

    /// <summary>
    /// Gives each place the full age, so Draw skips it before it reads the default light.
    /// </summary>
    public void Clear() => Array.Fill(flashes, (default, ShowTime));

    public void Show(in HitLight light)
    {
        flashes[next] = (light, 0);
        // Goes round without looking for a free place: a 33rd flash within ShowTime replaces the
        // oldest.
        next = (next + 1) % MostFlashes;
    }

    protected override void OnUpdate()
    {
        foreach (ref (HitLight Light, float Age) flash in flashes.AsSpan()) flash.Age += Time.DeltaTime;
    }

    protected override void Draw(DrawList list, Camera camera)
    {
        foreach (ref readonly (HitLight Light, float Age) flash in flashes.AsSpan())
        {
            if (flash.Age >= ShowTime) continue;
            HitLight light = flash.Light;
            // Both end lanes count, hence the 1: lanes 2 to 4 are three lanes, and half of that is
            // 1.5 times widthX.
            Vector2 middle = FieldPlace.OnLine(light.Left, light.Right), half = new((light.Right - light.Left + 1) * LiveConfig.widthX / 2, 0);
            // Both ends share one colour, so only the opacity changes along the way. After 0.1 s
            // the near edge has 0.3 * (1 - 0.5) = 0.15.
            Color far = Lights[(int)light.Color].WithAlpha(0), near = far.WithAlpha(Strength * (1 - flash.Age / ShowTime));
            Span<Vertex> corners = list.AddQuads(Texture.White, 1);
            corners[0] = Corner(middle - half, 1, near);
            corners[1] = Corner(middle - half, Top, far);
            corners[2] = Corner(middle + half, Top, far);
            corners[3] = Corner(middle + half, 1, near);
        }

        Vertex Corner(Vector2 onLine, float view, Color color) =>
            new(Vector3.Transform(new Vector3(FieldPlace.Recede(onLine, view), 0), Transform.LocalToWorld), color, new Vector2(0.5f));
    }
}
