using System.Collections.Concurrent;

namespace Velmo;

/// <summary>What could not be read any more. The title tells the player.</summary>
public static class Losses
{
    private static readonly ConcurrentQueue<string> untold = new();

    /// <param name="wordingKey">A text that says what is lost and how to go on.</param>
    public static void Add(string wordingKey)
    {
        if (!untold.Contains(wordingKey)) untold.Enqueue(wordingKey);
    }

    /// <summary>The next loss to tell, once.</summary>
    public static string? Take() => untold.TryDequeue(out string? wordingKey) ? wordingKey : null;
}
