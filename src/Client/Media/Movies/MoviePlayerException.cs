namespace Velmo.Movie.Player;

/// <summary>A movie cannot be opened, or not be played to its end.</summary>
public sealed class MoviePlayerException : Exception
{
    public MoviePlayerException()
    {
    }

    public MoviePlayerException(string message, string? key, Exception? cause = null) : base(message, cause) => Key = key;

    /// <summary>None when it broke off while it played.</summary>
    public string? Key { get; } = "";
}
