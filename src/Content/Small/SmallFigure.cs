/*
 * Paints a person once and then draws them in a chosen motion at a chosen time. The constructor
 * joins the picture's atlas, the skeleton with its face animations and the body animations of the
 * person's Manner. Draw poses the skeleton and paints its slots as textured triangles in draw
 * order. Calls share that one skeleton, so two of them must not overlap.
 */
using System.Runtime.InteropServices;
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Engine;

namespace Velmo.Content.Small;

/// <summary>One of the small people as players see them, drawn on a picture.</summary>
internal sealed class SmallFigure
{
    private readonly SKImage image;
    private readonly SkeletonData data;
    private readonly Skeleton skeleton;

    public SmallFigure(Traits person)
    {
        var picture = new SmallPicture(person);
        image = picture.Image;
        data = new SkeletonData(SmallSkeleton.Create(SmallFaces.Animations()), [picture.ToAtlas()]);
        data.Add(new SkelAnimationList { animations = [.. Manner.Of(person).Animations(Stature.Of(person))] });
        skeleton = new Skeleton(data);
    }

    /// <summary>
    /// Takes the full name with its side, such as "n_general_wait_01_f", and the figure has to have
    /// it.
    /// </summary>
    public float LengthOf(string motion) => data.FindAnimation(motion)!.Length;

    /// <param name="height">Of a person of average size without a hat; the feet stand in the origin.</param>
    public void Draw(SKCanvas canvas, float height, string motion, float time, string? face = null)
    {
        // Tracks start anew in each call, so time counts from the start of the motion and not from
        // the last drawing.
        var tracks = new SkeletonTracks(data);
        tracks.Play(0, motion, loops: true);
        if (face is not null) tracks.Play(1, face, loops: true);
        tracks.Advance(time);
        skeleton.Pose(tracks);

        canvas.Save();
        // The skeleton's y axis goes up and the canvas's down, hence the minus.
        canvas.Scale(height / SmallSkeleton.Height, -height / SmallSkeleton.Height);
        using SKShader paint = image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        foreach (int number in skeleton.DrawOrder)
        {
            SkeletonSlot slot = skeleton.Slots[number];
            if (slot.Attachment is not PictureAttachment { Texture: not null } picture) continue;
            SKPoint[] places = MemoryMarshal.Cast<Vector2, SKPoint>(picture.Shape.Place(skeleton, slot)).ToArray();
            // Uvs count from the bottom edge and pixels from the top: 0.25 in an image 400 high is
            // row 300.
            SKPoint[] texture = Array.ConvertAll(picture.Uvs, at => new SKPoint(at.X * image.Width, (1 - at.Y) * image.Height));
            using SKVertices vertices = SKVertices.CreateCopy(SKVertexMode.Triangles, places, texture, null, Array.ConvertAll(picture.Triangles, corner => (ushort)corner));
            var shade = new SKColor((byte)(slot.Color.R * 255), (byte)(slot.Color.G * 255), (byte)(slot.Color.B * 255));
            using var brush = new SKPaint { Shader = paint, ColorFilter = SKColorFilter.CreateBlendMode(shade, SKBlendMode.Modulate) };
            canvas.DrawVertices(vertices, SKBlendMode.Modulate, brush);
        }

        canvas.Restore();
    }
}
