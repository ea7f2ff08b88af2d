namespace Velmo.Engine;

/// <summary>
/// A place in a camera's one order: sorting layer, then order number, then distance, the far ones first. What has the same place is
/// drawn in the order in which it was added.
/// </summary>
public readonly record struct DrawOrder
{
    private const int OrderBits = 26;
    private const int HighestOrder = (1 << (OrderBits - 1)) - 1;

    internal readonly ulong Key;

    public DrawOrder(int sortingLayer, int order, float distance = 0)
    {
        uint bits = BitConverter.SingleToUInt32Bits(distance + 0f); // Minus zero becomes zero.
        uint nearToFar = (bits & 0x80000000) != 0 ? ~bits : bits | 0x80000000;
        uint upwards = (uint)(Math.Clamp(order, -HighestOrder, HighestOrder) + HighestOrder);
        Key = ((ulong)(uint)sortingLayer << (OrderBits + 32)) | ((ulong)upwards << 32) | ~nearToFar;
    }
}
