namespace Velmo.Client.Bench.Live;

/// <summary>
/// What others do between two frames on a screen: they fill the processor's caches. Without them only the first hit, whose code and data
/// nobody has used for seconds, would find them full of other things.
/// </summary>
internal sealed class OtherPrograms
{
    private const int CacheLine = 64;

    private readonly byte[] work = new byte[32 << 20];

    public void Run()
    {
        for (int i = 0; i < work.Length; i += CacheLine) work[i]++;
    }
}
