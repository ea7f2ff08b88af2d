namespace Velmo.Movie;

/// <summary>A part of a movie.</summary>
public sealed class MovieBundleData
{
    /// <summary>As the builder counted. Its place in the list is what counts.</summary>
    public int index;

    /// <summary>The first part gives the whole file its name.</summary>
    public string usmFileName = "";
}
