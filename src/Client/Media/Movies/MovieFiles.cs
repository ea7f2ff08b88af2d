namespace Velmo.Movie;

/// <summary>Movies on the disk: a folder for each bundle, with the file that its parts make. It is kept from one run to the next.</summary>
internal static class MovieFiles
{
    private static string movie_data_storage_path => Path.Combine(Folders.Persistent, "movie");

    /// <summary>Joins the parts, unless the file is there in its full length.</summary>
    /// <param name="read">Gives the bytes of a part.</param>
    public static async Task<MovieData> Join(string key, MovieBundleBuildData parts, Func<string, Task<byte[]>> read)
    {
        if (parts.movieBundleDatas.Count == 0) throw new InvalidDataException($"{key} has no parts");
        string path = "";
        if (!Folders.TryJoin(movie_data_storage_path, key, out string folder) || !Folders.TryJoin(folder, parts.movieBundleDatas[0].usmFileName, out path))
            throw new InvalidDataException($"{key} wants to lie outside of its folder");

        if (new FileInfo(path) is not { Exists: true } file || file.Length != parts.totalbyte) await Write(path, parts, read);
        var data = new MovieData();
        data.FilePathDatas.Add(path);
        return data;
    }

    private static async Task Write(string path, MovieBundleBuildData parts, Func<string, Task<byte[]>> read)
    {
        string folder = Path.GetDirectoryName(path)!;
        Directory.CreateDirectory(folder);
        // What the bundle held before it was renewed.
        foreach (string old in Directory.GetFiles(folder)) File.Delete(old);
        try
        {
            await using var file = new FileStream(path, FileMode.CreateNew);
            foreach (MovieBundleData part in parts.movieBundleDatas) await file.WriteAsync(await read(part.usmFileName));
        }
        catch
        {
            File.Delete(path);
            throw;
        }
    }
}
