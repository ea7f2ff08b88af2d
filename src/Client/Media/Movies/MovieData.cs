namespace Velmo.Movie;

/// <summary>The files of a movie, in the order in which they play.</summary>
public sealed class MovieData
{
    public List<string> FilePathDatas { get; } = [];
}
