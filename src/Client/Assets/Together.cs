namespace Velmo;

/// <summary>Things that end at once.</summary>
internal sealed class Together(params IDisposable?[] things) : IDisposable
{
    public void Dispose()
    {
        foreach (IDisposable? thing in things) thing?.Dispose();
    }
}
