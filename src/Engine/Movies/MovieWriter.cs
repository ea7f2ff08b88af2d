using System.Buffers.Binary;

namespace Velmo.Engine;

/// <summary>Packs pictures into a movie. The same pictures give the same bytes on every machine.</summary>
/// <param name="rateNumerator">Pictures a second, or in so many seconds as the denominator says.</param>
/// <param name="coarseness">The larger, the smaller the file and the worse the picture. Up to 8 nobody sees a difference.</param>
public sealed class MovieWriter(int width, int height, int rateNumerator, int rateDenominator = 1, int coarseness = MovieWriter.Good)
{
    public const int Good = 8;

    private readonly MovieEncoder encoder = new(width, height, coarseness);
    private readonly List<byte[]> frames = [];

    private MovieInfo Info => new(width, height, rateNumerator, rateDenominator, frames.Count);

    public MovieWriter Add(MoviePicture picture)
    {
        if (picture.Width != width || picture.Height != height)
            throw new ArgumentException($"{picture.Width} × {picture.Height} in a movie of {width} × {height}", nameof(picture));
        frames.Add(encoder.Encode(picture, Info.FindWhole(frames.Count) == frames.Count));
        return this;
    }

    public byte[] ToArray()
    {
        if (!Info.IsSound) throw new InvalidOperationException($"{Info} is no movie");
        var file = new byte[MovieFile.HeaderSize + frames.Count * MovieFile.EntrySize + frames.Sum(frame => frame.Length)];
        MovieFile.WriteHeader(file, Info, coarseness);
        int entry = MovieFile.HeaderSize, place = entry + frames.Count * MovieFile.EntrySize;
        foreach (byte[] frame in frames)
        {
            BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(entry), frame.Length);
            BinaryPrimitives.WriteUInt32LittleEndian(file.AsSpan(entry + 4), Checksum.Of(frame));
            frame.CopyTo(file, place);
            entry += MovieFile.EntrySize;
            place += frame.Length;
        }

        MovieFile.Seal(file, frames.Count);
        return file;
    }
}
