/*
 * Draws single parts of the face by handing the class's own drawing methods one part at a time, so
 * that a caller gets an ear, a nose or a brow without the rest.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>The face of a living person, each part alone.</summary>
internal sealed partial class FacePainter
{
    public void DrawEarAlone(int earSide)
    {
        // The sign of earSide picks the ear whose bounds have their middle on that side of x = 0.
        // With 0 nothing matches, and First throws.
        SKPath ear = Ears().First(each => each.Bounds.MidX * earSide > 0);
        DrawOutline([ear]);
        DrawEar(ear);
    }

    public void DrawBareFace()
    {
        SKPath contour = Contour();
        DrawOutline([contour]);
        FillSkin(contour);
    }

    /// <summary>Cheeks that burn, laid over the face as strongly as somebody blushes.</summary>
    public void DrawBlush()
    {
        Tint red = face.Skin.Mix(Tint.Of("#ff3a58"), 0.5f), line = face.Skin.Mix(Tint.Of("#e0304a"), 0.6f);
        foreach (int eyeSide in new[] { -1, 1 })
        {
            // The place is mirrored, 4 outwards from either eye, but the three strokes below
            // aren't: on both cheeks they lean to the right as they rise.
            Vector2 at = Eye(eyeSide) + new Vector2(eyeSide * 4, 14.5f);
            pencil.Haze(at, 13, 8, red.Fade(0.95f));
            for (int i = 0; i < 3; i++)
                pencil.Brush(line.Fade(0.75f), 1.1f, Taper.Both, at + new Vector2(-4.6f + i * 4.4f, 2.2f), at + new Vector2(-3.2f + i * 4.4f, -2.4f));
        }
    }

    public void DrawNoseAlone() => DrawNose(head.OnFace(0, 24.4f - 0.4f * face.Grown, NoseDepth));

    public void DrawBrowAlone(int eyeSide, Tint hair, float opacity) => DrawBrow(eyeSide, hair.Line.Mix(hair, 0.25f).Fade(opacity));

    /// <summary>The middle of closed lips.</summary>
    public Vector2 Lips => MouthPlace;
}
