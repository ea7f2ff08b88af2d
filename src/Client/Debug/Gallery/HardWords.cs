namespace Velmo;

/// <summary>
/// Finds words that nobody could read: too small, too pale, divided, cut off, or with others lying on them. Paleness is measured in the
/// picture, since colours say nothing of what lies behind them.
/// </summary>
internal sealed class HardWords
{
    /// <summary>In interface units. Nobody can read smaller ones from where they sit.</summary>
    private const float LeastFontSize = 20;

    private const float LeastContrast = 3;

    /// <summary>With less than this, nothing is there to be seen: it has faded out, or something covers it.</summary>
    private const float Unseen = 1.15f;

    private readonly List<Word> words = [];
    private readonly List<Rect> parts = [];

    /// <summary>Looks at all words on the screen.</summary>
    public HardWords()
    {
        foreach (Text text in ScreenManager.Instance.SceneObject.GetComponentsInChildren<Text>())
            if (text.Content.Any(char.IsLetterOrDigit) && ReadableTexts.IsSeen(text)) AddWords(text);
    }

    /// <summary>Says what is wrong with which words.</summary>
    /// <param name="pixels">What <see cref="Screenshot.SaveAsync"/> took in the same frame.</param>
    public IEnumerable<string> Judge(byte[] pixels, int width)
    {
        Word[] seen = [.. words.Select(word => word with { Contrast = Contrast(pixels, width, word.Place) }).Where(static word => word.Contrast > Unseen)];
        foreach (Word word in seen)
        {
            if (word.Size < LeastFontSize) yield return FormattableString.Invariant($"small {word.Size:0}: {word}");
            if (word.Contrast < LeastContrast) yield return FormattableString.Invariant($"pale {word.Contrast:0.0}: {word}");
            if (word.IsCut) yield return $"cut off: {word}";
            if (word.IsDivided) yield return $"divided: {word}";
        }

        for (int i = 0; i < seen.Length; i++)
            for (int other = i + 1; other < seen.Length; other++)
                if (seen[i].Place.Overlaps(seen[other].Place)) yield return $"on each other: {seen[i]} and {seen[other]}";
    }

    private void AddWords(Text text)
    {
        if (Canvas.PlaceOf(text.RectTransform) is not { } middle || IsCovered(text, middle)) return;
        Rect window = WindowOf(text);
        float size = text.FontSize * text.Transform.WorldScale.Y / ScreenManager.Instance.RootScale;
        string content = text.Content;
        for (int start = 0, end; start < content.Length; start = end + 1)
        {
            end = content.IndexOfAny([' ', '\n', '<', '>'], start);
            if (end < 0) end = content.Length;
            if (!content.AsSpan(start, end - start).ContainsAnyExceptInRange('\0', '/')) continue;
            parts.Clear();
            text.Layout.AddRects(start, end, parts);
            if (parts.Count == 0) continue;
            Rect place = PlaceOf(text, parts[0]), visible = place.Intersect(window);
            // What a list hides below its edge can be scrolled in.
            if (visible.Width < 2 || visible.Height < place.Height - 2) continue;
            bool isCut = visible.Width < place.Width - 2;
            words.Add(new Word(text.Name, content[start..end], size, visible, isCut, IsDivided: parts.Count > 1 && !content.AsSpan(start, end - start).Contains('-')));
        }
    }

    /// <summary>Whatever comes later in the tree is drawn in front. An area for touches has no picture.</summary>
    private static bool IsCovered(Text text, Vector2 middle) =>
        GameLoop.Current.Interface.TryHit(middle, out PointerHit hit) && hit.Object.GetComponent<TouchArea>() is null
        && string.CompareOrdinal(PathTo(hit.Object), PathTo(text.SceneObject)) > 0;

    /// <summary>The place of each object on the way there, among its siblings.</summary>
    private static string PathTo(SceneObject part) =>
        part.Parent is { } parent ? $"{PathTo(parent)}{(char)(part.SiblingIndex + 1)}" : $"{(char)(part.SiblingIndex + 1)}";

    /// <summary>The letters' own height. A line has room above and below them.</summary>
    private static Rect PlaceOf(Text text, Rect part)
    {
        Vector2 room = new(0, part.Height * 0.24f), corner = text.RectTransform.Rect.Min;
        return PlaceOf(text.RectTransform, Rect.FromCorners(corner + part.Min + room, corner + part.Max - room));
    }

    /// <summary>In pixels of the picture.</summary>
    private static Rect PlaceOf(RectTransform owner, Rect part)
    {
        Vector2 a = Canvas.PlaceOf(owner, part.Min) ?? default, b = Canvas.PlaceOf(owner, part.Max) ?? default;
        return Rect.FromCorners(Vector2.Min(a, b), Vector2.Max(a, b));
    }

    /// <summary>What lists leave to be seen.</summary>
    private static Rect WindowOf(Text text)
    {
        var window = new Rect(0, 0, Screen.Width, Screen.Height);
        for (SceneObject? it = text.SceneObject; it is not null; it = it.Parent)
        {
            if (it.GetComponent<RectMask>() is { } mask && it.Transform is RectTransform list)
                window = window.Intersect(PlaceOf(list, new Rect(list.Rect.Min + mask.Fade, list.Rect.Size - 2 * mask.Fade)));
        }

        return window;
    }

    /// <summary>Between what is commonest in a place and what differs most from it.</summary>
    private static float Contrast(byte[] pixels, int width, Rect place)
    {
        Span<int> counts = stackalloc int[256];
        int all = 0;
        for (int y = (int)place.Min.Y; y < (int)place.Max.Y; y++)
        {
            for (int x = (int)place.Min.X; x < (int)place.Max.X; x++)
            {
                int at = (y * width + x) * 4;
                counts[(int)(MathF.Sqrt(Luminance(pixels[at], pixels[at + 1], pixels[at + 2])) * 255)]++;
                all++;
            }
        }

        int ground = 0, darkest = 0, lightest = 255;
        for (int i = 0; i < 256; i++)
            if (Around(counts, i) > Around(counts, ground)) ground = i;

        // A few pixels may belong to something else.
        for (int sum = 0; darkest < 255 && (sum += counts[darkest]) <= all / 50;) darkest++;
        for (int sum = 0; lightest > 0 && (sum += counts[lightest]) <= all / 50;) lightest--;
        return Math.Max(Ratio(ground, darkest), Ratio(lightest, ground));

        static int Around(ReadOnlySpan<int> counts, int at) => counts[at] + counts[Math.Max(at - 1, 0)] + counts[Math.Min(at + 1, 255)];
        static float Ratio(int light, int dark) => (LuminanceOf(light) + 0.05f) / (LuminanceOf(dark) + 0.05f);
        static float LuminanceOf(int step) => step / 255f * (step / 255f);
    }

    private static float Luminance(byte red, byte green, byte blue)
    {
        return 0.2126f * Linear(red) + 0.7152f * Linear(green) + 0.0722f * Linear(blue);

        static float Linear(byte value) => value <= 10 ? value / 255f / 12.92f : MathF.Pow((value / 255f + 0.055f) / 1.055f, 2.4f);
    }

    private sealed record Word(string Name, string Content, float Size, Rect Place, bool IsCut, bool IsDivided)
    {
        public float Contrast { get; init; }

        public override string ToString() => FormattableString.Invariant($"\"{Content}\" ({Name} at {Place.Min.X:0}, {Place.Min.Y:0})");
    }
}
