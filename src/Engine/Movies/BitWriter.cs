namespace Velmo.Engine;

/// <summary>A range coder: each bit takes its share of a range that grows ever narrower, and the bytes say where in it the picture lies.</summary>
internal struct BitWriter() : IBitCoder
{
    private readonly MemoryStream bytes = new();
    private ulong low;
    private uint range = uint.MaxValue;

    // A carry can still run through the last byte and all the full ones behind it.
    private byte last;
    private long waiting = 1;

    public bool Code(ref ushort chance, bool bit)
    {
        uint share = (range >> 12) * chance;
        if (bit)
        {
            low += share;
            range -= share;
            chance -= (ushort)(chance >> 5);
        }
        else
        {
            range = share;
            chance += (ushort)((4096 - chance) >> 5);
        }

        while (range < 1 << 24)
        {
            range <<= 8;
            Shift();
        }

        return bit;
    }

    public byte[] Finish()
    {
        for (int i = 0; i < 5; i++) Shift();
        return bytes.ToArray();
    }

    private void Shift()
    {
        if (low is < 0xFF000000 or > uint.MaxValue)
        {
            byte carry = (byte)(low >> 32);
            bytes.WriteByte((byte)(last + carry));
            while (--waiting > 0) bytes.WriteByte((byte)(0xFF + carry));
            last = (byte)(low >> 24);
        }

        waiting++;
        low = (uint)low << 8;
    }
}
