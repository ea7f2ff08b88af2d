namespace Velmo;

/// <summary>An option that is one of several texts.</summary>
public readonly record struct StringList(IReadOnlyList<string>? List, int Index)
{
    /// <summary>None without a list, and when the index leads out of it.</summary>
    public string? GetValue() => List is not null && Index >= 0 && Index < List.Count ? List[Index] : null;
}
