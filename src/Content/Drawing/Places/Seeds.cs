namespace Velmo.Content.Drawing;

/// <summary>Seeds made from names, the same in every run and on every machine.</summary>
internal static class Seeds
{
    public static long Of(string name)
    {
        ulong hash = 14695981039346656037;
        foreach (char letter in name) hash = (hash ^ letter) * 1099511628211;
        return (long)hash;
    }
}
