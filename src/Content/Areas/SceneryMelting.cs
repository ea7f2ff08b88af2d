using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <summary>Brushes for soft transitions.</summary>
internal static class SceneryMelting
{
    /// <summary>From one colour to another, from left to right.</summary>
    public static void GradientAcross(this Scenery scene, SKPath shape, float left, float right, SKColor from, SKColor to) => scene.Pencil.Fill(
        shape, SKShader.CreateLinearGradient(new SKPoint(left, 0), new SKPoint(right, 0), [from, to], SKShaderTileMode.Clamp));

    /// <summary>From one colour to another, downwards, and each may be clear.</summary>
    public static void Melt(this Scenery scene, SKPath shape, float top, float bottom, SKColor from, SKColor to) => scene.Pencil.Fill(
        shape, SKShader.CreateLinearGradient(new SKPoint(0, top), new SKPoint(0, bottom), [from, to], SKShaderTileMode.Clamp));
}
