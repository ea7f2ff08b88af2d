/*
 * Paints what belongs to the trunk once, when constructed, and then hands it to a stack in three
 * separate steps, so that a caller can put other layers in between. Most layers bend by two
 * functions of a place: its depth, and how much of it hangs. The neck has a bend of its own from
 * the posture.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Living;

/// <summary>Legs, neck, trunk, and what is worn around the neck.</summary>
internal sealed class BodyLayers
{
    private const float Density = 3.3f, SoftDensity = 2.6f;

    /// <summary>Legs end below every view.</summary>
    private static readonly SKRect Room = new(-170, -60, 170, 330);

    private readonly Posture posture;
    /// <summary>
    /// Each of these may be missing, and Add then skips it; the neck must exist.
    /// </summary>
    private readonly PaintedLayer? behind, legs, torso, neckwear;
    private readonly PaintedLayer neck;

    public BodyLayers(LayerSheet sheet, Body body, Outfit outfit, Tint skin, Posture posture)
    {
        this.posture = posture;
        behind = sheet.Paint("behind the neck", Room, SoftDensity, 16, pencil => new NeckPainter(pencil, body, outfit).DrawBehind());
        legs = sheet.Paint("legs", Room, SoftDensity, 17, pencil => new LegPainter(pencil, body, outfit, skin).Draw());
        neck = sheet.Paint("neck", Room, Density, 9, pencil => new TorsoPainter(pencil, body, outfit, skin).DrawNeckAlone())!;
        torso = sheet.Paint("torso", Room, Density, 13, pencil => new TorsoPainter(pencil, body, outfit, skin).DrawClothesAlone());
        neckwear = sheet.Paint("around the neck", Room, Density, 10, pencil => new NeckPainter(pencil, body, outfit).Draw());
    }

    /// <summary>
    /// Lies at one depth behind the middle, and hangs from y = 60 down: at y = 100 by 40.
    /// </summary>
    public void AddBehind(LayerStack stack) => Add(stack, behind, _ => -14, at => MathF.Max(0, at.Y - 60));

    public void AddTrunk(LayerStack stack)
    {
        // Legs hang from y = 118, twice as strongly as the clothes below do from 130.
        Add(stack, legs, Depth, at => MathF.Max(0, at.Y - 118) * 0.8f);
        stack.Add(neck, neck.Places, posture.OfNeck(neck.Places));
        Add(stack, torso, Depth, at => MathF.Max(0, at.Y - 130) * 0.4f);
    }

    public void AddNeckwear(LayerStack stack) => Add(stack, neckwear, at => Depth(at) + 4, at => MathF.Max(0, at.Y - 76) * 0.5f);

    private void Add(LayerStack stack, PaintedLayer? layer, Func<Vector2, float> depth, Func<Vector2, float> hang)
    {
        if (layer is not null) stack.Add(layer, layer.Places, posture.OfBody(layer.Places, depth, hang));
    }

    /// <summary>A chest goes further than the collar, which stays with the neck.</summary>
    private static float Depth(Vector2 at) => 18 * MathF.Max(0, 1 - at.X * at.X / 2500) * (0.3f + 0.7f * Posture.Soft((at.Y - 56) / 26));
}
