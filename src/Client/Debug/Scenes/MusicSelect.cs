/*
 * Shows a jacket twice, sharp in its frame and blurred as the light behind the screen, with moving
 * sound bars and strings tied from the record to the chosen song. OnCreated wires the pictures,
 * the tones and the bars once. After that OnLateUpdate alone keeps things moving: it sizes the
 * bars, ties the strings anew and blurs the jacket's picture into the light.
 */
namespace Velmo;

/// <summary>
/// The choice of a song as the design guide paints it, from templates, styles and shaders alone. The jacket gives the light, the difficulty
/// gives the colour.
/// </summary>
[Scene("The choice of a song, made of templates, styles and shaders alone")]
public sealed class MusicSelect : Component
{
    private static readonly Color Dusk = Color.Parse("#4A3A90");

    [Part] private readonly Box light = null!;
    [Part] private readonly Box jacket = null!;
    [Part] private readonly Ellipse record = null!;
    [Part] private readonly Box chosen = null!;
    [Part] private readonly Line[] @string = null!;
    [Part] private readonly RectMask sound = null!;

    private readonly RenderTexture picture = new(420, 420);
    private readonly RenderTexture blurred = new(240, 135, TextureFormat.RgbaHalf); // Eight bits would show as stripes.
    /// <summary>
    /// In the order of their index, which OnLateUpdate uses again as the phase of each bar.
    /// </summary>
    private readonly List<RectTransform> bars = [];
    private Camera painter = null!;

    /// <summary>The colour of the chosen difficulty.</summary>
    public Color Difficulty { get; set; } = Color.Parse("#EE4466");

    protected override void OnCreated()
    {
        painter = Templates.Create("MusicSelectJacket").GetComponentInChildren<Camera>()!;
        painter.Target = picture;
        jacket.Picture = new Sprite(picture);
        light.Picture = new Sprite(blurred);
        light.Material = new Material(Shader.Find("Velmo/Tones"));
        // Difficulty is read only while the scene is created, here and in AddBar; a later change
        // recolours nothing.
        light.Material.Values.Set("_Dark", Mix(Mix(Difficulty, Dusk, 0.42f), Color.White, 0.1f));
        light.Material.Values.Set("_Middle", Mix(Difficulty, Color.White, 0.3f));
        light.Material.Values.Set("_Light", Mix(Difficulty, Color.White, 0.66f));
        for (int i = 0; i < 19; i++) AddBar(i);
    }

    protected override void OnLateUpdate()
    {
        for (int i = 0; i < bars.Count; i++)
        {
            // The first sine moves with time, the second is fixed for each bar and limits how high
            // it can go. Their product stays within 0 and 1, so a bar is 22 to 82 high.
            float beat = MathF.Abs(MathF.Sin(i * 1.7f + (float)Time.SinceSceneLoad * 3) * MathF.Sin(i * 0.45f + 1));
            bars[i].Size = new Vector2(11, 22 + 60 * beat);
        }

        // With five strings the places run from -2 to 2, evenly about the middle.
        for (int i = 0; i < @string.Length; i++) Tie(@string[i], i - 2);
        GameLoop.Current.Graphics.Blur(picture, blurred, 7);
    }

    /// <summary>From the record to the chosen song, wherever the window's shape has put them. The strings leave close together.</summary>
    private void Tie(Line it, int place)
    {
        Rect disc = record.RectTransform.Rect, row = chosen.RectTransform.Rect;
        // Record, row and line each have their own space, so both ends go through world space into
        // the line's. Neighbours leave 7.5 apart and arrive 34 apart.
        Vector3 leaving = record.Transform.TransformPoint(new Vector3(disc.Max.X, disc.Center.Y - place * 7.5f, 0));
        Vector3 arriving = chosen.Transform.TransformPoint(new Vector3(row.Min.X, row.Center.Y - place * 34, 0));
        Vector3 from = it.Transform.InverseTransformPoint(leaving), to = it.Transform.InverseTransformPoint(arriving);
        // Tied to the 8 below: nine points make eight steps, and the last one lands exactly on the
        // row.
        it.PointCount = 9;
        for (int i = 0; i < it.PointCount; i++)
        {
            float way = i / 8f, fall = way * way * (3 - 2 * way);
            // The added arch is 0 at both ends, so they stay tied. A quarter of the way along it
            // lifts the string by about 21.
            float height = float.Lerp(from.Y, to.Y, fall) + 40 * MathF.Sin(way * MathF.PI) * (1 - way);
            it.SetPoint(i, new Vector2(float.Lerp(from.X, to.X, way), height));
        }
    }

    private void AddBar(int index)
    {
        var bar = new SceneObject("bar", sound.SceneObject, isRect: true).AddComponent<Box>();
        bar.Corner = 5.5f;
        // The first four bars fade in with alpha 0.1, 0.2, 0.3 and 0.4; the others stay at 0.4.
        bar.Fill = Difficulty.WithAlpha(0.4f * Math.Min(1, (index + 1) / 4f));
        RectTransform place = bar.RectTransform;
        place.AnchorMin = place.AnchorMax = place.Pivot = Vector2.Zero;
        place.AnchoredPosition = new Vector2(index * 20, -6);
        bars.Add(place);
    }

    private static Color Mix(Color from, Color to, float part) => Color.Lerp(from, to, part);
}
