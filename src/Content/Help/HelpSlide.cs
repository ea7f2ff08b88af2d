using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;

namespace Velmo.Content.Help;

/// <summary>A picture that explains one thing: people who do it, a sign, and a sentence below.</summary>
/// <param name="Scene">What is drawn, as for any other picture.</param>
internal sealed record HelpSlide(PicturePage Scene, string Sign, string Sentence)
{
    private const float Letters = 42, LineHeight = 54, Edge = 24, SignRoom = 140;

    /// <summary>All helps, page by page: an empty line ends a picture.</summary>
    public static IEnumerable<HelpSlide> ReadAll() =>
        EmbeddedText.Read("help/slides.txt").ReplaceLineEndings("\n").Split("\n\n", StringSplitOptions.RemoveEmptyEntries).Select(Read);

    public SKImage Draw() => Picture.Draw(Scene.Width, Scene.Height, canvas =>
    {
        using SKImage scene = ScenePicture.Draw(Scene);
        canvas.DrawImage(scene, 0, 0, SKSamplingOptions.Default);
        string[] lines = Wrap(Scene.Width - SignRoom - (4 * Edge));
        float height = (lines.Length * LineHeight) + 56;
        SKRect panel = SKRect.Create(Edge, Scene.Height - height - Edge, Scene.Width - (2 * Edge), height);
        var brush = new Brush(canvas);
        brush.Box(new SKRect(panel.Left, panel.Top + 8, panel.Right, panel.Bottom + 8), 44, Palette.Ink.WithAlpha(70), Palette.Ink.WithAlpha(70));
        brush.Box(panel, 44, SKColors.White, SKColors.White);
        brush.Note(panel.Left + 84, panel.MidY, 124, new SKColor(0xFF, 0x7C, 0xB0), Palette.Rose);
        brush.Icon(Sign, panel.Left + 84, panel.MidY, 58, SKColors.White);
        for (int i = 0; i < lines.Length; i++)
            brush.Text(lines[i], panel.Left + SignRoom + 16 + (Brush.WidthOf(lines[i], Letters) / 2), panel.MidY + ((i - ((lines.Length - 1) / 2f)) * LineHeight), Letters, Palette.Ink);
    });

    private static HelpSlide Read(string text)
    {
        string[] lines = text.Split('\n');
        return new HelpSlide(PicturePage.Read(text), Of("sign "), Of("text "));

        string Of(string key) => Array.Find(lines, line => line.StartsWith(key, StringComparison.Ordinal))?[key.Length..].Trim()
            ?? throw new InvalidDataException($"\"{lines[0]}\" has no line \"{key}\"");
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
