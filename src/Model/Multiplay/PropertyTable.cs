namespace Velmo.Multiplay;

/// <summary>Properties of a room or of one of its players, or the changes of some. None as a value deletes the key.</summary>
/// <remarks>Values are bool, int, long, float, string, byte[], int[] or string[], and arrive as what they were; a name of an enumeration arrives as its int.</remarks>
public sealed class PropertyTable : Dictionary<string, object?>
{
    public PropertyTable()
        : base(StringComparer.Ordinal)
    {
    }

    public PropertyTable(PropertyTable other)
        : base(other, StringComparer.Ordinal)
    {
    }

    public void Merge(PropertyTable changes)
    {
        foreach ((string key, object? value) in changes)
        {
            if (value is null) Remove(key);
            else this[key] = value;
        }
    }
}
