using System.Globalization;
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;
using Velmo.Content.Solid;

namespace Velmo.Content.Help;

/// <summary>A picture that explains one thing: people who do it, a sign, and a sentence.</summary>
/// <param name="Scene">What is drawn, as for any other picture.</param>
/// <param name="Call">What to do, in a few large words; none where the sentence says it all.</param>
/// <param name="Lesson">What happens on a field of notes before the people; none without such a field.</param>
/// <param name="Listeners">People of a concert's audience: "does 04 at 640 turn 20 wears 03 01" is a move, a place, degrees, a coat, and something for the head.</param>
/// <param name="Photo">A picture that the game itself has drawn, in place of the people; none for most.</param>
internal sealed record HelpSlide(PicturePage Scene, string Sign, string Sentence, string? Call, string? Lesson, string[] Listeners, string? Photo)
{
    private const float Letters = 42, LineHeight = 54, LargeLetters = 60, Edge = 24, SignRoom = 140;

    /// <summary>All helps, page by page: an empty line ends a picture.</summary>
    public static IEnumerable<HelpSlide> ReadAll() =>
        EmbeddedText.Read("help/slides.txt").ReplaceLineEndings("\n").Split("\n\n", StringSplitOptions.RemoveEmptyEntries).Select(Read);

    public SKImage Draw() => Picture.Draw(Scene.Width, Scene.Height, canvas =>
    {
        using SKImage scene = Photo is null ? ScenePicture.Draw(Scene) : SKImage.FromEncodedData(typeof(HelpSlide).Assembly.GetManifestResourceStream($"help/{Photo}.webp"));
        canvas.DrawImage(scene, 0, 0, SKSamplingOptions.Default);
        foreach (string listener in Listeners) DrawListener(canvas, listener.Split(' '));
        if (Lesson is not null) new NoteLesson(canvas).Draw(Lesson);
        if (Call is not null)
        {
            DrawCall(canvas, Call);
            return;
        }

        string[] lines = Wrap(Scene.Width - SignRoom - (4 * Edge));
        float height = (lines.Length * LineHeight) + 56;
        // In the game's own pictures one's hands, and the audience, are below.
        SKRect panel = SKRect.Create(Edge, Photo is null ? Scene.Height - height - Edge : Edge, Scene.Width - (2 * Edge), height);
        var brush = new Brush(canvas);
        brush.Box(new SKRect(panel.Left, panel.Top + 8, panel.Right, panel.Bottom + 8), 44, Palette.Ink.WithAlpha(70), Palette.Ink.WithAlpha(70));
        brush.Box(panel, 44, SKColors.White, SKColors.White);
        brush.Note(panel.Left + 84, panel.MidY, 124, new SKColor(0xFF, 0x7C, 0xB0), Palette.Rose);
        brush.Icon(Sign, panel.Left + 84, panel.MidY, 58, SKColors.White);
        for (int i = 0; i < lines.Length; i++)
            brush.Text(lines[i], panel.Left + SignRoom + 16 + (Brush.WidthOf(lines[i], Letters) / 2), panel.MidY + ((i - ((lines.Length - 1) / 2f)) * LineHeight), Letters, Palette.Ink);
    });

    private void DrawListener(SKCanvas canvas, string[] words)
    {
        const float size = 560;
        using SKImage somebody = AudiencePortraits.FilmLarge($"avatar_motion{words[1]}", float.DegreesToRadians(Number(5)), $"avatar_costume{words[7]}", words.Length > 8 ? $"avatar_accessory{words[8]}" : null);
        canvas.DrawImage(somebody, Number(3) - (size / 2), Scene.Height - size - 50, SKSamplingOptions.Default);

        float Number(int word) => float.Parse(words[word], CultureInfo.InvariantCulture);
    }

    /// <summary>To be read in two seconds: what to do, and below it how.</summary>
    private void DrawCall(SKCanvas canvas, string call)
    {
        const float height = 164;
        SKRect panel = SKRect.Create(Edge, Scene.Height - height - Edge, Scene.Width - (2 * Edge), height);
        var brush = new Brush(canvas);
        brush.Box(new SKRect(panel.Left, panel.Top + 8, panel.Right, panel.Bottom + 8), 44, Palette.Ink.WithAlpha(70), Palette.Ink.WithAlpha(70));
        brush.Box(panel, 44, SKColors.White, SKColors.White);
        brush.Note(panel.Left + 92, panel.MidY, 132, new SKColor(0xFF, 0x7C, 0xB0), Palette.Rose);
        brush.Icon(Sign, panel.Left + 92, panel.MidY, 62, SKColors.White);
        float left = panel.Left + SignRoom + 40;
        brush.Text(call, left + (Brush.WidthOf(call, LargeLetters) / 2), panel.MidY - 30, LargeLetters, Palette.Ink);
        brush.Text(Sentence, left + (Brush.WidthOf(Sentence, Letters * 0.9f) / 2), panel.MidY + 38, Letters * 0.9f, Palette.Soft);
    }

    private static HelpSlide Read(string text)
    {
        string[] lines = text.Split('\n');
        string[] listeners = [.. lines.Where(static line => line.StartsWith("does ", StringComparison.Ordinal))];
        return new HelpSlide(PicturePage.Read(text), Of("sign "), Of("text "), Find("call "), Find("lesson "), listeners, Find("photo "));

        string Of(string key) => Find(key) ?? throw new InvalidDataException($"\"{lines[0]}\" has no line \"{key}\"");

        string? Find(string key) => Array.Find(lines, line => line.StartsWith(key, StringComparison.Ordinal))?[key.Length..].Trim();
    }

    private string[] Wrap(float room)
    {
        List<string> lines = [""];
        foreach (string word in Sentence.Split(' '))
        {
            string longer = lines[^1].Length == 0 ? word : $"{lines[^1]} {word}";
            if (Brush.WidthOf(longer, Letters) <= room) lines[^1] = longer;
            else lines.Add(word);
        }

        return [.. lines];
    }
}
