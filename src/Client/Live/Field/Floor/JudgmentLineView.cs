/*
 * Draws the line through 121 points that bend under up to eight plucks at once. Excute stores a
 * pluck for a hit, OnUpdate ages them, and Draw has Bend work out the shape anew from those ages.
 * Only the plucks carry the swing from frame to frame.
 */
namespace Velmo;

/// <summary>The string on which notes are played. A hit plucks it, while a thin straight line keeps its place.</summary>
public sealed class JudgmentLineView : Renderer
{
    private const float SwingTime = 0.3f, Swings = 2.5f, Depth = 0.34f, Reach = 0.9f, Width = 0.05f;
    private const float Glow = 0.3f;
    private const int MostPlucks = 8;

    private static readonly Color GlowColor = new(0.62f, 0.55f, 1, 0.8f);

    private readonly Vector2[] points = new Vector2[121];
    private readonly Pluck[] plucks = new Pluck[MostPlucks];
    private readonly Vector2[] ends = new Vector2[2];
    private int next;

    public JudgmentLineView()
    {
        float half = LiveConfig.widthX * LiveConfig.LaneCount / 2;
        for (int i = 0; i < points.Length; i++)
            points[i] = new Vector2(float.Lerp(-half, half, i / (points.Length - 1f)), LiveConfig.JudgmentPositions[0].Y);
        (ends[0], ends[1]) = (points[0], points[^1]);
        SortingOrder = FieldOrder.JudgmentLine;
        Clear();
    }

    /// <summary>Fades it in and out, from 0 to 1.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>
    /// A pluck of full age counts as over. Default ones would have age 0 and count as just begun.
    /// </summary>
    public void Clear() => Array.Fill(plucks, new Pluck(0, 0, SwingTime));

    /// <summary>Lets it swing where a note was hit.</summary>
    public void Excute(INote note)
    {
        if (note.Result < NoteResult.Good) return;
        float middle = FieldPlace.OnLine(note.LaneStartF, note.LaneEndF).X;
        // A note on one lane bends the line by half a lane plus 0.9 to either side of its middle.
        plucks[next] = new Pluck(middle, (note.LaneEndF - note.LaneStartF + 1) * LiveConfig.widthX / 2 + Reach, 0);
        // After the last slot it starts over, so a ninth pluck replaces the oldest.
        next = (next + 1) % MostPlucks;
    }

    protected override void OnUpdate()
    {
        foreach (ref Pluck pluck in plucks.AsSpan()) pluck.Age += Time.DeltaTime;
    }

    protected override void Draw(DrawList list, Camera camera)
    {
        Matrix4x4 toWorld = Transform.LocalToWorld;
        ReadOnlySpan<Vector2> line = Bend() ? points : ends;
        Matrix4x4 middle = Matrix4x4.CreateTranslation(0, ends[0].Y, 0) * toWorld;
        Shape shine = Shape.Box(new Vector2(ends[1].X - ends[0].X, Width * 3)) with { Blur = Glow };
        list.AddShape(shine, middle, GlowColor.WithAlpha(GlowColor.A * Alpha));
        AddLine(ends, Width * 0.4f, Color.White.WithAlpha(0.5f));
        AddLine(line, Width, Color.White);

        void AddLine(ReadOnlySpan<Vector2> through, float width, Color color)
        {
            color = color.WithAlpha(color.A * Alpha);
            list.AddLine(through, width, toWorld, color);
        }
    }

    /// <summary>Whether it swings at all.</summary>
    private bool Bend()
    {
        bool swings = false;
        // Straight again first, as the plucks below add up on the same points.
        foreach (ref Vector2 point in points.AsSpan()) point.Y = ends[0].Y;
        foreach (ref readonly Pluck pluck in plucks.AsSpan())
        {
            if (pluck.Age >= SwingTime) continue;
            swings = true;
            // Positive is down. At 0.06 seconds, a fifth of the time, left is 0.8 and the cosine
            // -1, so the middle stands 0.34 * 0.64 = 0.22 above the line.
            float left = 1 - pluck.Age / SwingTime, depth = Depth * left * left * MathF.Cos(MathF.Tau * Swings * pluck.Age / SwingTime);
            foreach (ref Vector2 point in points.AsSpan())
            {
                float away = MathF.Abs(point.X - pluck.Middle) / pluck.Reach;
                // Full depth in the middle, half of it at half the reach and none at the edge, so
                // the bend runs smoothly into the straight line.
                if (away < 1) point.Y -= depth * (0.5f + 0.5f * MathF.Cos(MathF.PI * away));
            }
        }

        return swings;
    }

    private record struct Pluck(float Middle, float Reach, float Age);
}
