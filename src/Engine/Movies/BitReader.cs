namespace Velmo.Engine;

/// <summary>Reads what <see cref="BitWriter"/> wrote. Behind the end it goes on with zeros: damaged data give a wrong picture in the usual time.</summary>
internal struct BitReader : IBitCoder
{
    private readonly byte[] bytes;
    private readonly int end;
    private int at;
    private uint range = uint.MaxValue;
    private uint place;

    public BitReader(byte[] bytes, int length)
    {
        (this.bytes, end) = (bytes, length);
        // The first byte is only there to take a carry.
        at = 1;
        for (int i = 0; i < 4; i++) place = place << 8 | Next();
    }

    public bool Code(ref ushort chance, bool bit)
    {
        uint share = (range >> 12) * chance;
        bit = place >= share;
        if (bit)
        {
            place -= share;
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
            place = place << 8 | Next();
        }

        return bit;
    }

    private uint Next() => at < end ? bytes[at++] : 0u;
}
