/*
 * Checks the binary skeleton format itself: reading and writing back, cutting animations out into
 * packs, signed numbers of variable length, and refusal of damaged input. SampleSkeleton supplies
 * the bytes, and Pack collects what an action writes to a stream. Comparing bytes instead of
 * objects shows up a field that was lost in reading.
 */
namespace Velmo.Engine.Tests.Skeletons;

public class SkeletonFileTests
{
    [Theory]
    [InlineData("3.5.51", false)]
    [InlineData("3.6", true)]
    [InlineData("4 from 3.5", false)]
    [InlineData(null, false)]
    public void A_file_read_and_written_again_is_the_same_file(string? version, bool nonessential)
    {
        // The version may be null here; such a file has to come back unchanged as well.
        byte[] bytes = SampleSkeleton.Write(SampleSkeleton.Create(version!, nonessential));

        SkelFile read = SkelFile.Read(new MemoryStream(bytes));

        Assert.Equal(bytes, SampleSkeleton.Write(read));
        Assert.Equal(["a", "b"], read.animationList.animations.Select(animation => animation.s_name));
        SkelAnimationEventFrame sign = read.animationList.animations[0].events.frames[0];
        Assert.Equal((int.MinValue, "左"), (sign.vim_Int, sign.s_String));
    }

    [Fact]
    public void Packs_hold_the_wanted_animations_byte_for_byte()
    {
        SkelFile file = SampleSkeleton.Create();
        // A second, empty "a" after the full one, to see which of two equal names a pack takes.
        file.animationList.animations.Add(new SkelAnimation { s_name = "a" });
        byte[] bytes = SampleSkeleton.Write(file);
        var binary = new SkeletonBinary();
        // The animations are the last part of a file, so everything from this position on must
        // equal the list written by itself.
        long from = binary.SeekAnimationHead(new MemoryStream(bytes)).Position;
        binary.ReadAll(new MemoryStream(bytes));

        Assert.Equal(bytes[(int)from..], Pack(binary.AnimationList.Write));
        // The pack follows the order asked for, not that of the file, and leaves out "x", which
        // does not exist.
        SkelAnimationList pack = SkelAnimationList.Read(new MemoryStream(Pack(output => binary.WriteSelectedAnimation(output, ["b", "x", "a"]))));
        Assert.Equal(["b", "a"], pack.animations.Select(animation => animation.s_name));
        Assert.Equal(1, pack.animations[1].bone.vi_boneCount); // the first of that name
    }

    [Theory]
    [InlineData(-1, new byte[] { 1 })]
    [InlineData(1, new byte[] { 2 })]
    [InlineData(1 << 30, new byte[] { 0x80, 0x80, 0x80, 0x80, 8 })]
    [InlineData(int.MinValue, new byte[] { 0xFF, 0xFF, 0xFF, 0xFF, 15 })]
    public void Signed_numbers_are_short_near_zero(int value, byte[] bytes)
    {
        // The sign moves to the lowest bit, so -1 becomes 1 and 1 becomes 2. Seven bits go into
        // each byte, lowest first: 1 << 30 becomes 1 << 31, which is four empty groups and then 8.
        Assert.Equal(bytes, Pack(output => new SkelWriter(output).SignedVarint(ref value)));
        int read = 0;
        new SkelReader(new MemoryStream(bytes)).SignedVarint(ref read);
        Assert.Equal(value, read);
    }

    /// <summary>Each cut, and the count of two thousand million at each place, ends in an error that the loader of assets understands.</summary>
    [Fact]
    public void Damaged_files_are_refused()
    {
        byte[] bytes = SampleSkeleton.Write(SampleSkeleton.Create(nonessential: true));
        // Even the file without its last byte must fail, so no part at the end may be optional.
        for (int length = 0; length < bytes.Length; length++) Assert.True(IsRefused(bytes[..length]));

        for (int at = 0; at < bytes.Length - 5; at++)
        {
            byte[] damaged = [.. bytes];
            new byte[] { 0x80, 0xA8, 0xD6, 0xB9, 7 }.CopyTo(damaged, at);
            long before = GC.GetAllocatedBytesForCurrentThread();
            // The answer is ignored, since the five bytes may land where they do no harm. What
            // counts is that no other kind of exception escapes and that memory is not reserved
            // for a count before its items are there.
            IsRefused(damaged);
            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1_000_000);
        }

        static bool IsRefused(byte[] file)
        {
            try
            {
                SkelFile.Read(new MemoryStream(file));
                return false;
            }
            catch (Exception error) when (error is InvalidDataException or EndOfStreamException)
            {
                return true;
            }
        }
    }

    private static byte[] Pack(Action<Stream> write)
    {
        using var stream = new MemoryStream();
        write(stream);
        return stream.ToArray();
    }
}
