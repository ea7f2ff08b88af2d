namespace Velmo.Content.Concerts;

/// <summary>Lines of a song's page that begin with one of them direct its show. <see cref="ShowReader"/> understands them.</summary>
internal static class ShowWords
{
    public static readonly string[] All = ["stage", "dancers", "dance", "band", "camera", "lights", "penlights", "props", "frame", "movie"];
}
