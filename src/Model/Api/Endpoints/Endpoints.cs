using System.Reflection;

namespace Velmo;

/// <summary>The table of all calls, sorted by theme into the files beside this one.</summary>
public static partial class Endpoints
{
    public static IReadOnlyList<Endpoint> All => Table.Entries;

    /// <summary>Read when first asked for: the entries of the other files may not be there yet while this class begins.</summary>
    private static class Table
    {
        public static readonly Endpoint[] Entries =
            [.. typeof(Endpoints).GetFields(BindingFlags.Public | BindingFlags.Static).Select(field => field.GetValue(null)).Cast<Endpoint>()];
    }
}
