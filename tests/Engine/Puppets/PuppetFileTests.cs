/*
 * Writes the PaperFriend model to bytes and checks that reading restores it and that damaged bytes
 * are refused with InvalidDataException. No other exception may escape, whichever number in the
 * file is wrong.
 */
using System.Buffers.Binary;

namespace Velmo.Engine.Tests.Puppets;

public sealed class PuppetFileTests
{
    private readonly byte[] file = PuppetFile.Write(PaperFriend.Create());

    /// <summary>
    /// Comparing bytes avoids comparing models part by part. The name is handed to Read from
    /// outside.
    /// </summary>
    [Fact]
    public void What_is_read_writes_the_same_file() => Assert.Equal(file, PuppetFile.Write(PuppetFile.Read("friend", file)));

    [Fact]
    public void A_file_cut_off_at_any_byte_is_refused()
    {
        for (int length = 0; length < file.Length; length++)
            Assert.Throws<InvalidDataException>(() => PuppetFile.Read("friend", file[..length]));
    }

    /// <summary>Every number of the file in turn says something impossible. What is then read can be shown without looking again.</summary>
    [Theory]
    [InlineData(int.MaxValue)]
    [InlineData(-2)]
    [InlineData(0x7FC00000)] // not a number
    [InlineData(0x7F800000)] // infinite
    public void No_number_in_a_file_is_believed(int number)
    {
        int refused = 0;
        // Moves on by one byte, not four, so the number also lands across the borders of
        // neighbouring fields.
        for (int at = 0; at + sizeof(int) <= file.Length; at++)
        {
            byte[] damaged = [.. file];
            BinaryPrimitives.WriteInt32LittleEndian(damaged.AsSpan(at), number);
            try
            {
                // A file that still reads must also pass the check; both may refuse with the same
                // exception, and any other fails the test.
                PuppetCheck.Run(PuppetFile.Read("friend", damaged));
            }
            catch (InvalidDataException)
            {
                refused++;
            }
        }

        // Some damage yields a valid file, such as -2 as a coordinate, so only a share of refusals
        // is asked for.
        Assert.True(refused > file.Length / 4, $"{refused} of {file.Length} were refused");
    }

    [Fact]
    public void A_painter_hears_what_does_not_fit_together()
    {
        PuppetModel friend = PaperFriend.Create();
        // A box has corners 0 to 3, so 4 is the first number out of range. Writing already refuses
        // it.
        PuppetLayer face = friend.Layers[2] with { Triangles = [0, 1, 4] };
        var torn = new PuppetModel { Parameters = friend.Parameters, Pulls = friend.Pulls, Layers = [face] };
        Assert.Equal("\"face\" has a corner 4 of 4", Assert.Throws<InvalidDataException>(() => PuppetFile.Write(torn)).Message);
    }
}
