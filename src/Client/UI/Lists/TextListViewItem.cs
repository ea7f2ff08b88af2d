/*
 * Shows the entry's index as digits, written to a stack buffer each time the cell is given data.
 */
using System.Globalization;

namespace Velmo.UI;

/// <summary>A cell that shows its number.</summary>
public sealed class TextListViewItem : ListViewItem
{
    [Part] private readonly CustomText text = null!;

    public override void SetData(int index)
    {
        base.SetData(index);
        // The longest int, -2147483648, has 11 characters.
        Span<char> digits = stackalloc char[11];
        index.TryFormat(digits, out int length, provider: CultureInfo.InvariantCulture);
        text.SetContent(digits[..length]);
    }
}
