/*
 * Draws Count small notes as sprites from one atlas under an orthographic camera and reports the
 * device's statistics. OnFirstFrame paints one texture per colour with CreateNote, packs them, and
 * only then creates the renderers, which take their sprites from the atlas. OnUpdate keeps no
 * state per note: it works out place and size anew from the index and the time since the scene
 * loaded.
 */
namespace Velmo;

/// <summary>A flock of note heads, packed onto one page: however many there are, they share a draw call.</summary>
[Scene("Thousands of moving sprites, and what they take to draw")]
public sealed class Sprites : Component
{
    private const float HalfWidth = 960, HalfHeight = 540;

    private static readonly string[] Colors = ["#66dd11", "#33bbee", "#ffaa00", "#ee4466", "#bb33ee"];

    private readonly SpriteAtlas atlas = new(512);
    private SpriteRenderer[] notes = [];
    private Text report = null!;

    public int Count { get; set; } = 2000;

    protected override void OnFirstFrame()
    {
        Camera camera = new SceneObject("camera").AddComponent<Camera>();
        (camera.HalfHeight, camera.Near, camera.Order, camera.BackgroundColor) = (HalfHeight, -1, -1, Color.Parse("#181640"));
        camera.Layers = RenderLayers.Mask("Default");
        // With one pixel per unit and a half height of 540, a texture pixel is one unit of a view
        // 1080 units high.
        foreach (string color in Colors) atlas.Pack(new Sprite(CreateNote(Color.Parse(color))) { PixelsPerUnit = 1 });

        notes = new SpriteRenderer[Count];
        for (int i = 0; i < Count; i++)
        {
            notes[i] = new SceneObject("note").AddComponent<SpriteRenderer>();
            notes[i].Sprite = atlas.Sprites[i % Colors.Length];
            notes[i].SortingOrder = i % 7;
        }

        Canvas canvas = Canvas.CreateRoot("CanvasRoot");
        report = new SceneObject("report", canvas.SceneObject, isRect: true).AddComponent<Text>();
        (report.FontSize, report.Alignment) = (32, TextAlignment.Center);
        report.RectTransform.AnchoredPosition = new Vector2(0, -490);
        report.RectTransform.Size = new Vector2(1800, 60);
    }

    protected override void OnUpdate()
    {
        float time = (float)Time.SinceSceneLoad;
        // The golden ratio's fraction spreads the starting points evenly for whatever Count.
        // Speeds run from 0.03 to 0.07 crossings a second, so a crossing takes about 14 to 33
        // seconds.
        for (int i = 0; i < notes.Length; i++)
        {
            // Five strings that swing; each note runs along its own.
            float way = (i * 0.6180339f + time * (0.03f + i % 11 * 0.004f)) % 1;
            // Middles lie at -300 to 300 and swings reach 40 to 208, so a note's centre stays
            // within 508 of the middle, inside the half height of 540.
            float height = (i % 5 - 2) * 150 + (40 + i % 13 * 14) * MathF.Sin(way * 9 + time * 1.3f + i % 5);
            // X runs from -1344 to 1344, so the jump from the end of a string to its start happens
            // beyond HalfWidth.
            notes[i].Transform.LocalPosition = new Vector3((way * 2 - 1) * (HalfWidth * 1.4f), height, 0);
            notes[i].Transform.LocalScale = new Vector3(0.2f + i % 7 * 0.07f);
        }

        if (Time.Frame % 30 == 0 && GameLoop.Current.Graphics.Device is { } device) report.Content = device.Statistics.ToString();
    }

    /// <summary>An ellipse 5 : 4 with its right end raised by 24°.</summary>
    private static Texture CreateNote(Color color)
    {
        const int size = 64;
        var texture = new Texture(size, size);
        byte[] pixels = new byte[size * size * 4];
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(24));
        for (int i = 0; i < size * size; i++)
        {
            var at = new Vector2(i % size - size / 2f + 0.5f, i / size - size / 2f + 0.5f);
            // Turns the point back by 24° so that the ellipse can be measured along its own axes.
            Vector2 turned = new(at.X * cos + at.Y * sin, at.Y * cos - at.X * sin);
            // Length is 1 on the rim; 27, midway between the radii 30 and 24, makes the difference
            // roughly pixels. The rim itself gets 0.5, which smooths the edge over about one
            // pixel. Colour is multiplied by this coverage as well as alpha.
            float inside = Math.Clamp((1 - (turned / new Vector2(30, 24)).Length()) * 27 + 0.5f, 0, 1);
            Color here = Color.Lerp(color, Color.White, 0.35f * Math.Clamp((at.Y - at.X) / size + 0.5f, 0, 1));
            (pixels[i * 4], pixels[i * 4 + 1]) = ((byte)(here.R * inside * 255), (byte)(here.G * inside * 255));
            (pixels[i * 4 + 2], pixels[i * 4 + 3]) = ((byte)(here.B * inside * 255), (byte)(inside * 255));
        }

        texture.Write(pixels);
        return texture;
    }
}
