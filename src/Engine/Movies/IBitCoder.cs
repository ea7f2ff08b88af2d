namespace Velmo.Engine;

/// <summary>Writes bits or reads them, so that whoever names the bits of a picture says it once for both ways.</summary>
internal interface IBitCoder
{
    /// <summary>Writes the bit and gives it back, or gives the one that it reads.</summary>
    /// <param name="chance">Of a bit that is off, in 4096ths. It learns from each bit; the less a bit surprises, the less room it takes.</param>
    bool Code(ref ushort chance, bool bit);
}
