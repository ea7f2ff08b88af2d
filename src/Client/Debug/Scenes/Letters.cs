/*
 * Shows text in three groups: a panel of sizes, effects straight on the background, and a panel
 * whose story wraps. OnFirstFrame builds them all, and each goes through Write, which gives a
 * common style that callers then change. Afterwards OnUpdate only rewrites the score, while
 * endless motions move the judgement and the story's box.
 */
namespace Velmo;

/// <summary>Letters of every size, in both scripts: on paper, on a picture, counting, and in lines that break anew as their box moves.</summary>
[Scene("Texts in every size, with outline and shadow, counting and wrapping")]
public sealed class Letters : DrawnScene
{
    private static readonly Color Soft = Color.Parse("#77779A"), Rose = Color.Parse("#FF5599"), Dusk = Color.Parse("#5B2E7A");

    /// <summary>
    /// Used again in each frame, so that counting needs no new string. The longest number,
    /// 1,182,450, takes 9 of the 16 places.
    /// </summary>
    private readonly char[] digits = new char[16];
    private Text score = null!;

    /// <summary>What the lines of every size say.</summary>
    public string Sample { get; set; } = "Last Ferry 港の灯 24";

    protected override void OnFirstFrame()
    {
        SceneObject root = AddCanvas(new Gradient(Color.Parse("#FFC08A"), Color.Parse("#C86BA8"), 120));
        ShowSizes(AddPanel(root, new Vector2(-470, 0), new Vector2(860, 960)));
        ShowEffects(root);
        ShowWrapping(AddPanel(root, new Vector2(470, -310), new Vector2(860, 340)));
    }

    protected override void OnUpdate()
    {
        // The remainder starts the count anew every 4 seconds: it climbs by 400,000 a second,
        // reaches 1,182,450 after almost 3 seconds, and stands there for the last one.
        int points = Math.Min((int)(Time.SinceSceneLoad * 400_000) % 1_600_000, 1_182_450);
        points.TryFormat(digits, out int length, "N0");
        score.SetContent(digits.AsSpan(0, length));
    }

    private void ShowSizes(SceneObject panel)
    {
        float y = 430;
        foreach (int size in new[] { 24, 28, 32, 40, 48, 64 })
        {
            // Half a line's height is taken before writing and half after, because Write places
            // texts by their middle. Size 24 is written at 430 - 22.8 = 407.2 and leaves y at
            // 384.4.
            y -= size * 0.95f;
            Write(panel, $"{size}", new Vector2(-350, y), 24, Soft);
            // 450 is half of the width Write gives, so the left edge of each sample is at -290,
            // whatever its size.
            Text sample = Write(panel, Sample, new Vector2(-290 + 450, y), size, Ink);
            (sample.Font, sample.Alignment) = (size < 40 ? Font.Medium : Font.ExtraBold, TextAlignment.Left);
            y -= size * 0.95f;
        }

        Write(panel, "港", new Vector2(-250, -250), 192, Ink);
        Write(panel, "S", new Vector2(-40, -250), 192, Rose);
        Write(panel, $"{Icon.Parse("zap")} 7<size=28>/10</size>", new Vector2(220, -200), 48, Ink);
        Write(panel, $"{Icon.Parse("gem")} <color=#FF5599>4,250</color>", new Vector2(220, -300), 48, Ink);
    }

    private void ShowEffects(SceneObject root)
    {
        // Kept in a field since OnUpdate writes the points into it.
        score = Write(root, "0", new Vector2(470, 370), 128, Color.White);
        (score.OutlineWidth, score.OutlineColor) = (10, Dusk);
        score.Shadow = new Shadow(Dusk.WithAlpha(0.6f), new Vector2(0, -10), 30);

        Text judgement = Write(root, "Perfect", new Vector2(250, 190), 84, Rose);
        (judgement.OutlineWidth, judgement.OutlineColor) = (8, Color.White);
        judgement.Transform.ScaleTo(new Vector3(1.15f), 0.5f).Loop(-1, LoopKind.ToAndFro);

        Text level = Write(root, "EXPERT 24", new Vector2(680, 190), 48, Color.White);
        (level.OutlineWidth, level.OutlineColor) = (7, Color.Parse("#A3305B"));

        Text call = Write(root, "つぎの港へ Tap to go on", new Vector2(470, 40), 40, Color.White);
        call.Shadow = new Shadow(Ink.WithAlpha(0.7f), new Vector2(0, -3), 14);
    }

    private static void ShowWrapping(SceneObject panel)
    {
        Text story = Write(panel, "「最後のフェリー」は夜明けに出る。The last ferry leaves at first light, 灯りを<color=#FF5599>ひとつずつ</color>かぞえながら。", default, 32, Soft);
        (story.Font, story.IsWrapped, story.Alignment) = (Font.Medium, true, TextAlignment.Left);
        // Replaces the single line's box that Write has made; with wrapping on, the width now
        // decides where lines break.
        story.RectTransform.Size = new Vector2(760, 240);
        // Only the width moves, from 760 to 440 and back, 4 seconds each way.
        Motion.To(() => story.RectTransform.Size, size => story.RectTransform.Size = size, new Vector2(440, 240), 4).Loop(-1, LoopKind.ToAndFro);
    }

    /// <summary>
    /// Gives one centred line that does not wrap, in a box 900 wide and one and a half times the
    /// size high. Callers that want another font, alignment or box set it on the text they get
    /// back.
    /// </summary>
    private static Text Write(SceneObject on, string content, Vector2 middle, float size, Color color)
    {
        Text text = Place<Text>(on, middle, new Vector2(900, size * 1.5f));
        (text.Content, text.Font, text.FontSize, text.Color) = (content, Font.ExtraBold, size, color);
        (text.IsWrapped, text.Alignment) = (false, TextAlignment.Center);
        return text;
    }
}
