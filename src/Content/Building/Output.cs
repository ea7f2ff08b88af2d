using Velmo.Engine;

namespace Velmo.Content;

/// <summary>Collects the files of one step.</summary>
public sealed class Output
{
    private readonly SortedDictionary<string, byte[]> files = new(StringComparer.Ordinal);

    /// <summary>Puts a file into a bundle: a picture, a text, a cue sheet. Its name without extension is the asset's name.</summary>
    public void Add(string bundle, string file, byte[] data) => Add(new FilePlace(bundle, file), data);

    /// <summary>Puts a file among those that come with the program, such as "Loading/longLoading_bg.png".</summary>
    public void Ship(string file, byte[] data) => Add(new FilePlace(FilePlace.Shipped, file), data);

    internal IEnumerable<(string Name, byte[] Data)> Shipped =>
        from file in files
        let place = FilePlace.Parse(file.Key)
        where place.Bundle == FilePlace.Shipped
        select (place.File, file.Value);

    internal byte[] Pack() => BundleWriter.Write(files.Select(file => (file.Key, file.Value)));

    private void Add(FilePlace place, byte[] data)
    {
        if (!files.TryAdd(place.ToString(), data)) throw new InvalidOperationException($"{place} was made twice");
    }
}
