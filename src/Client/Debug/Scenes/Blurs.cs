/*
 * Draws a small scene into `picture` and blurs it anew in each frame, once for each strength. The
 * sprites made in `OnCreated` hold the blurred textures themselves, so the boxes follow without
 * being touched again. `Strengths`, `blurred` and the boxes share one index.
 */
namespace Velmo;

/// <summary>One picture at five strengths, from sharp to the softest that stands behind a list. The background is the last of them.</summary>
[Scene("A picture, blurred more and more")]
public sealed class Blurs : DrawnScene
{
    private const int Size = 512;

    private static readonly int[] Strengths = [0, 4, 12, 28, 56];

    private readonly RenderTexture picture = new(Size, Size);
    private readonly RenderTexture[] blurred = [.. Strengths.Select(static _ => new RenderTexture(Size, Size, TextureFormat.RgbaHalf))];

    protected override void OnCreated()
    {
        Templates.Create("BlurredFerry").GetComponentInChildren<Camera>()!.Target = picture;
        SceneObject root = Canvas.CreateRoot("CanvasRoot").SceneObject;
        Box back = Place<Box>(root, default, default);
        back.RectTransform.Stretch();
        // Takes the last texture, so the background is the softest only while `Strengths` rises.
        back.Picture = new Sprite(blurred[^1]);

        for (int i = 0; i < Strengths.Length; i++)
        {
            // The 2 is the middle index of five, giving -720 to 720 in steps of 360; another
            // number of strengths needs another middle.
            Vector2 place = new((i - 2) * 360, 20);
            Box box = Place<Box>(root, place, new Vector2(320));
            (box.Corner, box.Picture, box.RimWidth) = (36, new Sprite(blurred[i]), 8);
            box.Shadows = [new Shadow(new Color(0.267f, 0.267f, 0.4f, 0.34f), new Vector2(0, -16), 40)];
            Text name = Place<Text>(root, place - new Vector2(0, 220), new Vector2(320, 60));
            (name.Content, name.FontSize, name.Alignment) = (Strengths[i] == 0 ? "sharp" : $"{Strengths[i]}", 40, TextAlignment.Center);
        }
    }

    protected override void OnLateUpdate()
    {
        // Each blur starts from the sharp picture, not from the one before, so the strengths don't
        // add up.
        for (int i = 0; i < Strengths.Length; i++) GameLoop.Current.Graphics.Blur(picture, blurred[i], Strengths[i]);
    }

    protected override void OnDestroyed()
    {
        // Textures made by hand here are freed by hand, the source as well as each blurred one.
        picture.DestroyImmediate();
        foreach (RenderTexture it in blurred) it.DestroyImmediate();
    }
}
