using Velmo.Content.Drawing;
using Velmo.Shared;

namespace Velmo.Content.Stages;

/// <summary>Floors from above, in centimetres. Whoever plays has notes before them, so they are calm and rather dark.</summary>
internal static class Floors
{
    public const float Width = 1800, Depth = 540;

    /// <summary>Boards that run towards the crowd, each in a tone of its own.</summary>
    public static void DrawBoards(Pencil pencil, Hour hour, Tint wood, float wide)
    {
        var random = new SeededRandom(7);
        Tint colour = Dark(hour, wood);
        pencil.Canvas.Clear(colour);
        for (float x = 0; x < Width; x += wide)
        {
            pencil.Fill(Shape.Box(x, 0, wide, Depth), (random.NextFloat() < 0.5f ? colour.Light : colour.Line).Fade(0.02f + 0.08f * random.NextFloat()));
            float joint = Depth * random.NextFloat();
            pencil.Fill(Shape.Box(x, joint, wide, 2.4f), colour.Line.Fade(0.5f));
            pencil.Fill(Shape.Box(x - 1.4f, 0, 2.8f, Depth), colour.Line.Fade(0.8f));
        }
    }

    /// <summary>Plates or tiles.</summary>
    public static void DrawPlates(Pencil pencil, Tint colour, float wide, float deep)
    {
        var random = new SeededRandom(9);
        pencil.Canvas.Clear(colour.Line.Mix(colour, 0.3f));
        for (float y = 0; y < Depth; y += deep)
            for (float x = 0; x < Width; x += wide) pencil.Fill(Shape.Box(x + 1.4f, y + 1.4f, wide - 2.8f, deep - 2.8f, 3), colour.Mix(colour.Light, 0.09f * random.NextFloat()));
    }

    public static Tint Dark(Hour hour, Tint colour) => hour.Near.Mix(colour, 0.5f) is var floor && floor.L > 0.38f ? floor with { L = 0.38f } : floor;
}
