namespace Velmo;

/// <summary>
/// Small things that fall, rise or fly through a picture: many far ones, a few near ones, which are larger, quicker and out of focus. No large one
/// crosses a face.
/// </summary>
public sealed class ScenarioDrift : ScenarioAir
{
    private const float Near = 0.55f;

    private static readonly ValueName GlowName = "_Glow";

    /// <summary>Kinds beside each other, sharp above and soft below.</summary>
    public Texture Picture { get; set; } = Texture.White;

    public int Kinds { get; set; } = 1;

    public int Count { get; set; } = 40;

    /// <summary>Widths of the farthest and of the nearest.</summary>
    public Vector2 Sizes { get; set; } = new(20, 60);

    /// <summary>Units a second, for the nearest.</summary>
    public Vector2 Way { get; set; } = new(0, -100);

    /// <summary>How far each swings aside.</summary>
    public float Sway { get; set; }

    /// <summary>Degrees a second.</summary>
    public float Turning { get; set; }

    /// <summary>On: it turns in the air and is seen from all sides.</summary>
    public bool Tumbles { get; set; }

    /// <summary>On: its upper edge looks to where it came from.</summary>
    public bool IsAlongWay { get; set; }

    /// <summary>How much of its light comes and goes.</summary>
    public float Twinkle { get; set; }

    public float Opacity { get; set; } = 1;

    public Color[] Tones { get; set; } = [Color.White];

    /// <summary>0 covers what is behind, 1 adds its light to it.</summary>
    public float Glow
    {
        get;
        set
        {
            field = value;
            Material = new Material(Shader.Find("Velmo/Glow"));
            Material.Values.Set(GlowName, value);
        }
    }

    protected override void Draw(DrawList list)
    {
        Rect area = RectTransform.Rect;
        Matrix4x4 toWorld = Transform.LocalToWorld;
        float presence = Presence, high = (float)Picture.Height * Kinds / (2 * Picture.Width);
        var room = new Vector2(area.Width, area.Height) + new Vector2(2 * Sizes.Y * MathF.Max(1, high));
        Span<Vertex> corners = list.AddQuads(Picture, Count, Material);
        for (int i = 0; i < Count; i++)
        {
            float depth = MathF.Pow(Course.Chance(i, 1), 1.8f), size = float.Lerp(Sizes.X, Sizes.Y, depth) / 2;
            Vector2 travelled = Way * (Age * float.Lerp(0.4f, 1, depth) * (0.8f + 0.4f * Course.Chance(i, 3)));
            Vector2 place = Wrap(i, travelled, room) + area.Center;
            place.X += Sway * (0.4f + depth) * MathF.Sin(Age * (0.7f + 0.8f * Course.Chance(i, 6)) + i);

            float turn = IsAlongWay ? MathF.Atan2(-Way.X, Way.Y) + MathF.PI : float.DegreesToRadians(Course.Chance(i, 7) * 360 * MathF.Min(1, Turning) + Turning * Age * (Course.Chance(i, 8) - 0.5f) * 2);
            (float sin, float cos) = MathF.SinCos(turn);
            float flat = Tumbles ? MathF.Cos(Age * (1 + 2 * Course.Chance(i, 9)) + i) : 1;
            // One after the other.
            float there = Math.Clamp(presence * 1.6f - 0.6f * Course.Chance(i, 10), 0, 1) * Opacity * FreeOfFaces(place / area.Height, depth);
            if (Twinkle > 0) there *= 1 - Twinkle * (0.5f + 0.5f * MathF.Sin(Age * (2 + 3 * Course.Chance(i, 11)) + i * 2.4f));

            // What turns away from the light is darker.
            float light = 0.82f + 0.18f * MathF.Abs(flat);
            Color tone = Tones[i % Tones.Length];
            var uv = new Rect(new Vector2(i % Kinds / (float)Kinds, depth < Near ? 0.5f : 0), new Vector2(1f / Kinds, 0.5f));
            Place(
                corners[(4 * i)..], toWorld, place, new Vector2(cos, sin) * size * flat, new Vector2(-sin, cos) * size * high,
                DrawnColor * new Color(tone.R * light, tone.G * light, tone.B * light, tone.A * there), uv);
        }
    }

    /// <summary>Whoever leaves at one edge comes back at the other, elsewhere along it.</summary>
    private static Vector2 Wrap(int i, Vector2 travelled, Vector2 room)
    {
        Vector2 at = new Vector2(Course.Chance(i, 4), Course.Chance(i, 5)) + travelled / room;
        int across = (int)MathF.Floor(at.X), along = (int)MathF.Floor(at.Y);
        at = new Vector2(at.X + Course.Chance(i, 20 + along), at.Y + Course.Chance(i, 90 + across));
        return new Vector2(at.X - MathF.Floor(at.X) - 0.5f, at.Y - MathF.Floor(at.Y) - 0.5f) * room;
    }

    /// <summary>Faces are in the upper middle, as wide as three people stand.</summary>
    private static float FreeOfFaces(Vector2 place, float depth)
    {
        Vector2 off = (place - new Vector2(0, 0.16f)) / new Vector2(0.75f, 0.24f);
        return float.Lerp(1, Course.Smooth(off.Length(), 0.7f, 1.2f), Course.Smooth(depth, 0.2f, 0.5f));
    }
}
