/*
 * Steps through a StringList by writing a copy with another index.
 */
namespace Velmo;

/// <summary>One of the texts of a list.</summary>
public sealed class StringListControl : DebugSpinner
{
    public override void ShowValue() => Show(((StringList)Option.Value!).GetValue());

    protected override void SetOffset(int offset)
    {
        var value = (StringList)Option.Value!;
        // Adding the count keeps the remainder from being negative: one back from 0 of 3 gives (0
        // - 1 + 3) % 3 = 2. A null or empty list stays as it is.
        if (value.List is { Count: > 0 } list) Write(value with { Index = (value.Index + offset + list.Count) % list.Count });
    }
}
