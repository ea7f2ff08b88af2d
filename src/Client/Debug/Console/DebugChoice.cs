/*
 * Steps an option through its enumeration's values, wrapping at both ends.
 */
namespace Velmo;

/// <summary>One of the names of an enumeration.</summary>
public sealed class DebugChoice : DebugSpinner
{
    public override void ShowValue() => Show(Option.Value!.ToString());

    protected override void SetOffset(int offset)
    {
        Array values = Enum.GetValues(Option.Type!);
        // Adding Length avoids a negative remainder: with 4 values, index 0 and offset -1 give 3,
        // the last.
        Write(values.GetValue((Array.IndexOf(values, Option.Value) + offset + values.Length) % values.Length)!);
    }
}
