using System.Globalization;

namespace Velmo.Engine;

/// <summary>What a player can read at this moment, and where: for whoever plays the game without eyes.</summary>
public static class ReadableTexts
{
    private const double Interval = 0.1;

    /// <summary>Single letters tell nothing: they are icons.</summary>
    public static IEnumerable<Text> All =>
        from root in GameLoop.Current.Scenes.Roots
        from text in root.GetComponentsInChildren<Text>()
        where text.Content.Length > 1 && IsSeen(text)
        select text;

    /// <summary>Whether nothing around it is switched off, has faded out or is without size. Something may still lie on it.</summary>
    public static bool IsSeen(Text text)
    {
        for (SceneObject? it = text.SceneObject; it is not null; it = it.Parent)
            if (!it.ActiveSelf || it.Transform.LocalScale.X == 0 || it.GetComponent<CanvasGroup>() is { Alpha: 0 }) return false;
        return true;
    }

    /// <inheritdoc cref="Canvas.PlaceOf(RectTransform)"/>
    public static Vector2? PlaceOf(Text text) => Canvas.PlaceOf(text.RectTransform);

    /// <summary>Keeps a file up to date: a line for each text that begins with its place, in pixels from the upper left corner.</summary>
    internal static Action KeepIn(string path)
    {
        double next = 0;
        return () =>
        {
            if (Time.RealtimeSinceStartup < next) return;
            next = Time.RealtimeSinceStartup + Interval;
            // Whoever reads it never meets half a file.
            File.WriteAllLines($"{path}.new", All.Select(Describe).OfType<string>());
            File.Move($"{path}.new", path, overwrite: true);
        };
    }

    private static string? Describe(Text text) => PlaceOf(text) is { } place
        ? string.Create(CultureInfo.InvariantCulture, $"{place.X:0} {Screen.Height - place.Y:0} {text.Content.ReplaceLineEndings(" ")}")
        : null;
}
