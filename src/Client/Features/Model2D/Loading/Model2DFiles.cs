namespace Velmo;

/// <summary>Where a loader reads: a bundle or what ships with the program, at once or elsewhere while the game goes on.</summary>
public abstract class Model2DFiles(bool isAsync)
{
    public bool IsAsync { get; } = isAsync;

    /// <summary>Hands over none when there is no such file of this kind.</summary>
    /// <param name="file">As the record names it, perhaps with a folder.</param>
    /// <returns>What to wait for; none when it has been handed over already.</returns>
    public abstract object? Load<T>(string file, Action<T?> onLoaded) where T : class;

    /// <summary>How the log calls a file.</summary>
    public abstract string NameOf(string file);
}
