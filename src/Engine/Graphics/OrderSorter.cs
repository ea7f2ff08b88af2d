/*
 * Radix sort that moves each command's number along with its key, one pass of SortByByte for each
 * differing byte. The arrays are reused, so a returned span holds only until the next Sort.
 */
namespace Velmo.Engine;

/// <summary>Sorts commands by their order; equal ones keep their sequence. Looks only at the bytes in which the orders differ.</summary>
internal sealed class OrderSorter
{
    private ulong[] keys = [];
    private ulong[] otherKeys = [];
    private int[] items = [];
    private int[] otherItems = [];
    private readonly int[] starts = new int[257];

    /// <summary>The numbers of the commands, back to front.</summary>
    public ReadOnlySpan<int> Sort(ReadOnlySpan<DrawCommand> commands)
    {
        int count = commands.Length;
        if (items.Length < count)
        {
            int room = Math.Max(count, items.Length * 2);
            (keys, otherKeys, items, otherItems) = (new ulong[room], new ulong[room], new int[room], new int[room]);
        }

        // Gathers the bits in which any key differs from the first: 0x0102 and 0x0302 give 0x0200,
        // so one pass at shift 8 is enough.
        ulong different = 0;
        bool isSorted = true;
        for (int i = 0; i < count; i++)
        {
            items[i] = i;
            keys[i] = commands[i].Order;
            different |= keys[i] ^ keys[0];
            isSorted &= i == 0 || keys[i] >= keys[i - 1];
        }

        if (isSorted) return items.AsSpan(0, count);
        for (int shift = 0; shift < 64; shift += 8)
            if ((byte)(different >> shift) != 0) SortByByte(count, shift);
        return items.AsSpan(0, count);
    }

    private void SortByByte(int count, int shift)
    {
        Array.Clear(starts);
        // Counting one place further on makes the sums give each byte value its first slot: bytes
        // 2, 0, 2 go to slots 1, 0, 2. Equal bytes keep their sequence, which preserves the passes
        // over lower bytes.
        for (int i = 0; i < count; i++) starts[(byte)(keys[i] >> shift) + 1]++;
        for (int value = 1; value < 256; value++) starts[value] += starts[value - 1];
        for (int i = 0; i < count; i++)
        {
            int to = starts[(byte)(keys[i] >> shift)]++;
            (otherKeys[to], otherItems[to]) = (keys[i], items[i]);
        }

        (keys, otherKeys) = (otherKeys, keys);
        (items, otherItems) = (otherItems, items);
    }
}
