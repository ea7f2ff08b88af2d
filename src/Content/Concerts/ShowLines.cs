using Velmo.Content.Music;

namespace Velmo.Content.Concerts;

/// <summary>The lines of a song's page that direct its show, by what stands before their colon.</summary>
internal static class ShowLines
{
    private static readonly string[] Words = ["stage", "dancers", "dance", "band", "camera", "lights", "penlights"];

    public static IReadOnlyDictionary<string, string> Of(SongPage song) => song.Text.Split('\n')
        .Where(static line => Words.Contains(line.Split(' ', ':')[0]) && line.Contains(':'))
        .ToDictionary(static line => line[..line.IndexOf(':')].TrimEnd(), static line => line[(line.IndexOf(':') + 1)..].Trim());
}
