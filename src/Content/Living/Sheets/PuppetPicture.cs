/*
 * Draws the bent layers of a pose in their order, each as textured triangles cut from one picture.
 * Neighbouring layers with the same masks are gathered in a canvas layer, which is cut to the
 * masks when the group ends. The pose must have been bent before, since its places are read as
 * they are.
 */
using SkiaSharp;
using Velmo.Engine;

namespace Velmo.Content.Living;

/// <summary>Draws a figure as the game does, but on a canvas: for sheets that people look at.</summary>
internal static class PuppetPicture
{
    /// <param name="canvas">In the painter's units.</param>
    public static void Draw(SKCanvas canvas, PuppetPose pose, SKImage picture)
    {
        using SKShader shader = picture.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        IReadOnlyList<BentLayer> masks = [];
        foreach (BentLayer layer in pose.Layers)
        {
            if (layer.Opacity <= 0) continue;
            // Lists are compared by reference, so layers form one group only if they share the
            // same list object and follow each other.
            if (layer.Masks != masks)
            {
                if (masks.Count > 0) EndMask(masks);
                masks = layer.Masks;
                if (masks.Count > 0) canvas.SaveLayer();
            }

            Put(layer, layer.Opacity);
        }

        // The last group has no successor to close it.
        if (masks.Count > 0) EndMask(masks);

        // What was drawn stays where its masks are.
        void EndMask(IReadOnlyList<BentLayer> on)
        {
            using var cut = new SKPaint { BlendMode = SKBlendMode.DstIn };
            canvas.SaveLayer(cut);
            foreach (BentLayer mask in on) Put(mask, 1);
            // The first Restore keeps of the group only what the masks cover; the second lays the
            // result on the canvas.
            canvas.Restore();
            canvas.Restore();
        }

        void Put(BentLayer layer, float opacity)
        {
            Matrix3x2 whole = layer.Whole;
            SKPoint[] places = new SKPoint[layer.Texture.Length], texture = new SKPoint[places.Length];
            for (int i = 0; i < places.Length; i++)
            {
                places[i] = Vector2.Transform(new Vector2(layer.X[i], layer.Y[i]), whole);
                // Texture heights count from the bottom, pixels from the top: 0.25 of 1000 becomes
                // row 750.
                texture[i] = new SKPoint(layer.Texture[i].X * picture.Width, (1 - layer.Texture[i].Y) * picture.Height);
            }

            using SKVertices vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, places, texture, null, layer.Layer.Triangles);
            using var paint = new SKPaint { Shader = shader, Color = SKColors.White.WithAlpha((byte)(opacity * 255)) };
            canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
        }
    }
}
