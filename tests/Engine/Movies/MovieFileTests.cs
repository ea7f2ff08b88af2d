/*
 * Checks that what MovieWriter makes comes back through MovieFile close to its source, also when
 * frames are read out of order, and that a cut or altered file ends in InvalidDataException.
 * MovingLight can paint the same frame again at will, so a decoded picture is compared with a
 * fresh original. Several tests share the bytes in Small, each through streams of its own. The
 * last test feeds MovieDecoder directly, without a file around the data.
 */
using System.Security.Cryptography;

namespace Velmo.Engine.Tests.Movies;

public class MovieFileTests
{
    /// <summary>
    /// Shared by the tests and never written to: the one that damages bytes works on a copy.
    /// </summary>
    private static readonly byte[] Small = MovingLight.Make(48, 32, frames: 8, rate: 2);

    [Theory]
    [InlineData(320, 180)]
    [InlineData(37, 21)]
    public void A_movie_comes_back_nearly_as_it_was_and_takes_far_less_room(int width, int height)
    {
        byte[] file = MovingLight.Make(width, height, frames: 12, rate: 30);
        using var movie = new MovieFile(new MemoryStream(file));

        Assert.Equal(new MovieInfo(width, height, 30, 1, 12), movie.Info);
        var seen = new MoviePicture(width, height);
        for (int i = 0; i < 12; i++)
        {
            movie.Read(i, seen);
            MoviePicture wanted = MovingLight.Paint(width, height, i);
            // 38 dB allows a mean squared error of about 10.3 (65025 / 10^3.8), and the 36 dB of
            // the colour planes about 16.3.
            Assert.InRange(Loudness(wanted.Brightness, seen.Brightness), 38, 100);
            Assert.InRange(Loudness(wanted.Blue, seen.Blue), 36, 100);
            Assert.InRange(Loudness(wanted.Red, seen.Red), 36, 100);
        }

        // At 320 x 180 this allows 34560 bytes for 12 pictures. At 37 x 21 it would be 466 bytes
        // for the whole file, so the small size is not measured.
        if (width > 100) Assert.InRange(file.Length, 0, 12 * width * height / 20);
    }

    [Fact]
    public void Every_machine_sees_the_same_pictures()
    {
        // As one machine made it. Another sum on another machine means that movies drift there.
        using var movie = new MovieFile(new MemoryStream(Small));
        using var sum = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        // The file's bytes go in before the pictures, so a change in what the writer makes alters
        // the sum just as a change in the decoder does.
        sum.AppendData(Small);
        var picture = new MoviePicture(48, 32);
        for (int i = 0; i < 8; i++)
        {
            movie.Read(i, picture);
            sum.AppendData(picture.Brightness);
            sum.AppendData(picture.Red);
        }

        Assert.Equal("3AB6E96671BD7140", Convert.ToHexString(sum.GetHashAndReset())[..16]);
    }

    [Fact]
    public void A_jump_shows_the_same_picture_as_playing_up_to_it()
    {
        using var played = new MovieFile(new MemoryStream(Small));
        using var jumping = new MovieFile(new MemoryStream(Small));
        var inOrder = new MoviePicture[8];
        // Read fills the picture it is given, so each frame needs one of its own to be kept.
        for (int i = 0; i < 8; i++) played.Read(i, inOrder[i] = new MoviePicture(48, 32));

        var picture = new MoviePicture(48, 32);
        // Leaps ahead, goes back, asks for the same frame twice and returns to the start.
        foreach (int frame in (int[])[7, 2, 2, 5, 4, 6, 0])
        {
            jumping.Read(frame, picture);
            Assert.Equal(inOrder[frame].Brightness, picture.Brightness);
        }
    }

    [Fact]
    public void A_movie_cut_anywhere_is_refused()
    {
        // The constructor alone must refuse each shorter length, from the empty stream up; no
        // picture is read.
        for (int length = 0; length < Small.Length; length++)
            Assert.Throws<InvalidDataException>(() => new MovieFile(new MemoryStream(Small[..length])));
    }

    [Fact]
    public void Any_changed_byte_is_noticed_at_the_latest_when_its_picture_comes()
    {
        var picture = new MoviePicture(48, 32);
        for (int place = 0; place < Small.Length; place++)
        {
            byte[] damaged = [.. Small];
            // XOR with a value other than zero changes the byte whatever it was.
            damaged[place] ^= 0xA5;
            Assert.Throws<InvalidDataException>(() =>
            {
                using var movie = new MovieFile(new MemoryStream(damaged));
                // Damage inside a picture may pass the constructor, so all 8 are read before the
                // test gives up on an exception.
                for (int i = 0; i < 8; i++) movie.Read(i, picture);
            });
        }
    }

    [Fact]
    public void Noise_that_passes_for_a_picture_gives_a_wrong_one_and_no_crash()
    {
        var random = new Random(7);
        var decoder = new MovieDecoder(80, 48, coarseness: 255);
        var noise = new byte[400];
        // One decoder takes all 300 rounds, so each starts from what the noise before it left
        // behind. Nothing is asserted: an exception is the failure. The fixed seed repeats the
        // same noise in each run.
        for (int i = 0; i < 300; i++)
        {
            random.NextBytes(noise);
            decoder.Decode(noise, random.Next(noise.Length), isWhole: i % 9 == 0);
        }
    }

    /// <summary>How far the error lies below the picture, in dB.</summary>
    private static double Loudness(byte[] wanted, byte[] seen) =>
        10 * Math.Log10(255 * 255 / Math.Max(1e-9, wanted.Zip(seen, (one, other) => Math.Pow(one - other, 2)).Average()));
}
