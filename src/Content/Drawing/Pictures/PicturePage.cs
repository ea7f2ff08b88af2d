namespace Velmo.Content.Drawing;

/// <summary>A picture of people in a place, as a page describes it: for loading screens, tips, comics, banners and posters.</summary>
internal sealed record PicturePage(
    string Text, string? Bundle, string File, int Width, int Height, Setting Setting, IReadOnlyList<Actor> People, string? Title,
    string? Line, IReadOnlyList<Balloon> Balloons)
{
    /// <summary>Pictures of stories share their names, and differ by their bundles.</summary>
    public string Name => Bundle?.StartsWith("story/", StringComparison.Ordinal) == true ? $"{Bundle}/{File}" : File;

    public static IEnumerable<PicturePage> ReadAll() =>
        from page in EmbeddedText.Pages("pictures/")
        from text in page.Text.ReplaceLineEndings("\n").Split("\n\n", StringSplitOptions.RemoveEmptyEntries)
        select Read(text);

    /// <summary>"ship Loading/name" lies among the program's own files, "bundle b file name" in a bundle.</summary>
    public static PicturePage Read(string text)
    {
        PageLine[] lines = [.. TraitsReader.Lines(text).Select(line => new PageLine(line, default))];
        PageLine head = lines[0], place = lines.First(line => line.Key == "place");
        string first = head.First, file = head.Key == "ship" ? first : head.Word("file") ?? throw new InvalidDataException($"\"{head}\" names no file.");
        string[]? title = lines.FirstOrDefault(line => line.Key == "title")?.Text.Split('|', StringSplitOptions.TrimEntries);
        var picture = new PicturePage(
            text, head.Key == "ship" ? null : first, file, (int)head.Number("width", 1920), (int)head.Number(
                "height", 1080), Setting.Read(place, file),
            [.. lines.Where(line => line.Key == "actor").Select(line => Actor.Read(
                line, TraitsReader.Of((int)line.Numbers(1)[0])))],
            title?[0], title?.ElementAtOrDefault(1), [.. lines.Where(line => line.Key == "says").Select(Balloon.Read)]);
        foreach (PageLine line in lines.Where(line => line == head || line.Key is "place" or "actor")) line.Finish(); // Help has lines of its own.
        return picture;
    }
}
