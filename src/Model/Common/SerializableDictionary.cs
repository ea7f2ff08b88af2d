namespace Kt;

/// <summary>A dictionary that is edited and stored as a list of entries.</summary>
public class SerializableDictionary<TKey, TValue, Type>
    where TKey : notnull
    where Type : KeyAndValue<TKey, TValue>
{
    public List<Type> list = [];

    private Dictionary<TKey, TValue>? table;

    /// <summary>The entries as they were at the first call.</summary>
    public Dictionary<TKey, TValue> GetTable() => table ??= ConvertListToDictionary(list);

    public static Dictionary<TKey, TValue> ConvertListToDictionary(List<Type> list)
    {
        return list.ToDictionary(entry => entry.Key, entry => entry.Value);
    }
}
