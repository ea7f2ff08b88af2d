using System.Buffers.Binary;

namespace Velmo.Engine;

/// <summary>
/// A movie on the disk: a header, the length and checksum of each picture, then the pictures. The header is checked when the file is opened, a
/// picture when it is read. <see cref="MovieWriter"/> makes such files.
/// </summary>
public sealed class MovieFile : IDisposable
{
    internal const int HeaderSize = 32, EntrySize = 8;

    private const uint Mark = 'M' | 'O' << 8 | 'V' << 16 | '1' << 24;

    private readonly Stream stream;
    private readonly (int Length, uint Checksum)[] frames;
    private readonly long[] places;
    private readonly MovieDecoder decoder;
    private readonly byte[] bytes;

    /// <summary>The last decoded picture, −1 before the first.</summary>
    private int current = -1;

    /// <param name="stream">Belongs to the movie from now on.</param>
    /// <exception cref="InvalidDataException">The file is no movie, or a damaged one.</exception>
    public MovieFile(Stream stream)
    {
        this.stream = stream;
        try
        {
            var header = new byte[HeaderSize];
            stream.ReadExactly(header);
            if (Read(header, 0) != unchecked((int)Mark)) throw new InvalidDataException("not a movie");
            Info = new MovieInfo(Read(header, 8), Read(header, 12), Read(header, 16), Read(header, 20), Read(header, 24));
            int coarseness = Read(header, 28);
            if (!Info.IsSound || coarseness is < 1 or > 255 || (long)Info.TotalFrames * EntrySize > stream.Length) throw new InvalidDataException("damaged");

            byte[] start = new byte[HeaderSize + Info.TotalFrames * EntrySize];
            stream.Position = 0;
            stream.ReadExactly(start);
            if (Checksum.Of(start.AsSpan(8)) != (uint)Read(start, 4)) throw new InvalidDataException("damaged");

            frames = new (int, uint)[Info.TotalFrames];
            places = new long[Info.TotalFrames];
            long place = start.Length;
            for (int i = 0; i < frames.Length; i++)
            {
                frames[i] = (Read(start, HeaderSize + i * EntrySize), (uint)Read(start, HeaderSize + i * EntrySize + 4));
                places[i] = place;
                if (frames[i].Length < 0) throw new InvalidDataException("damaged");
                place += frames[i].Length;
            }

            if (place != stream.Length) throw new InvalidDataException("cut short");
            bytes = new byte[frames.Max(frame => frame.Length)];
            decoder = new MovieDecoder(Info.Width, Info.Height, coarseness);
        }
        catch (EndOfStreamException error)
        {
            stream.Dispose();
            throw new InvalidDataException("cut short", error);
        }
        catch
        {
            stream.Dispose();
            throw;
        }
    }

    public MovieInfo Info { get; }

    /// <summary>
    /// Decodes a picture. The one after the last takes the least time; for any other all are decoded since the last that stands for itself.
    /// </summary>
    /// <exception cref="InvalidDataException">The picture is damaged.</exception>
    public void Read(int frame, MoviePicture into)
    {
        int whole = Info.FindWhole(frame);
        int first = current >= whole && current <= frame ? current + 1 : whole;
        for (int next = first; next <= frame; next++) Decode(next);
        decoder.CopyTo(into);
    }

    public void Dispose() => stream.Dispose();

    internal static void WriteHeader(Span<byte> file, MovieInfo info, int coarseness)
    {
        ReadOnlySpan<int> numbers =
            [unchecked((int)Mark), 0, info.Width, info.Height, info.RateNumerator, info.RateDenominator, info.TotalFrames, coarseness];
        for (int i = 0; i < numbers.Length; i++) BinaryPrimitives.WriteInt32LittleEndian(file[(4 * i)..], numbers[i]);
    }

    /// <summary>Puts the checksum of header and lengths into the header.</summary>
    internal static void Seal(Span<byte> file, int frames) =>
        BinaryPrimitives.WriteUInt32LittleEndian(file[4..], Checksum.Of(file[8..(HeaderSize + frames * EntrySize)]));

    private static int Read(ReadOnlySpan<byte> from, int place) => BinaryPrimitives.ReadInt32LittleEndian(from[place..]);

    private void Decode(int frame)
    {
        (int length, uint checksum) = frames[frame];
        // Until it is whole, nothing follows from it.
        current = -1;
        stream.Position = places[frame];
        stream.ReadExactly(bytes, 0, length);
        if (Checksum.Of(bytes.AsSpan(0, length)) != checksum) throw new InvalidDataException($"picture {frame} is damaged");
        decoder.Decode(bytes, length, Info.FindWhole(frame) == frame);
        current = frame;
    }
}
