/*
 * Pins down how BinarySerializer writes MessagePack and what it accepts when reading. Wire.Bytes
 * turns the readable notation into bytes, which are compared with the written ones or read into a
 * record. Differences that keep the meaning must be tolerated, while malformed input must end in a
 * MessagePackSerializationException. The last tests guard the cost of hostile sizes and depths,
 * and the difference between a record that was read and a new one.
 */
using Kt;
using MessagePack;

namespace Velmo.Model.Tests;

public class BinarySerializerTests
{
    /// <summary>
    /// The cases sit on both sides of a change of form: 127 fits in one byte, 128 needs the prefix
    /// cc, and 256 the prefix cd with two bytes. Below zero, -32 is the last to fit in one byte.
    /// </summary>
    [Theory]
    [InlineData(127, "7f")]
    [InlineData(128, "cc80")]
    [InlineData(255, "ccff")]
    [InlineData(256, "cd0100")]
    [InlineData(65_536, "ce00010000")]
    [InlineData(-32, "e0")]
    [InlineData(-33, "d0df")]
    [InlineData(-129, "d1ff7f")]
    public void Numbers_take_their_shortest_form(int number, string bytes)
        => Assert.Equal(Wire.Bytes(bytes), BinarySerializer.Serialize(number));

    /// <summary>
    /// Unknown and nil keys are skipped together with their whole value, however it is nested. Keys
    /// are compared with case, a repeated key keeps its last value, and the absent resourceLevel
    /// stays 0.
    /// </summary>
    [Theory]
        [InlineData("84 aa'resourceId' 03 ac'resourceType' a4'card' a5'extra' 81 a1'x' 92 80 c0 a8'quantity' 05", "an unknown key with content")]
    [InlineData("84 c0 91 c0 aa'resourceId' 03 ac'resourceType' a4'card' a8'quantity' 05", "nil in place of a key")]
    [InlineData("84 aa'resourceId' 09 aa'resourceId' 03 ac'resourceType' a4'card' a8'quantity' 05", "the later of two")]
    [InlineData("84 aa'resourceid' 09 aa'resourceId' 03 ac'resourceType' a4'card' a8'quantity' 05", "a key in another case")]
    [InlineData("83 aa'resourceId' cf0000000000000003 ac'resourceType' a4'card' a8'quantity' d200000005", "wider numbers")]
    public void Maps_may_differ_and_mean_the_same(string bytes, string why)
    {
        UserResource read = BinarySerializer.Deserialize<UserResource>(Wire.Bytes(bytes))!;
        Assert.True(read is { resourceId: 3, resourceType: "card", resourceLevel: 0, quantity: 5 }, why);
    }

    /// <summary>
    /// A whole number must fit its member: ce80000000 is 2147483648, one more than an int can hold.
    /// The float ca40000000 is 2.0 and is refused although it has no fraction.
    /// </summary>
    [Theory]
    [InlineData("81 aa'resourceId' c0", "nil for a number")]
    [InlineData("81 aa'resourceId' ce80000000", "beyond 32 bits")]
    [InlineData("81 aa'resourceId' ca40000000", "a broken number for a whole one")]
    [InlineData("81 ac'resourceType' c40141", "bytes for a text")]
    [InlineData("81 05 05", "a number for a key")]
    [InlineData("91 05", "a list for a map")]
    [InlineData("82 aa'resourceId' 05", "an entry missing")]
    [InlineData("81 aa'resou", "cut in a key")]
    [InlineData("", "nothing")]
    [InlineData("c8 0003 63 000000", "a packed body")]
    public void Malformed_bytes_are_an_error(string bytes, string why)
    {
        // The exception is recorded instead of expected, so that a failing case can report its
        // reason.
        Exception? error = Record.Exception(() => BinarySerializer.Deserialize<UserResource>(Wire.Bytes(bytes)));
        Assert.True(error is MessagePackSerializationException, why);
    }

    /// <summary>
    /// Id 1 comes twice, each time with nil. A table throws here, unlike the members of a record,
    /// where the later value wins.
    /// </summary>
    [Fact]
    public void A_table_by_id_refuses_an_id_that_comes_twice()
        => Assert.Throws<MessagePackSerializationException>(
            () => BinarySerializer.Deserialize<CachedMaserDataAll>(Wire.Bytes("81 a5'cards' 82 01 c0 01 c0")));

    [Fact]
    public void None_is_nil_and_stays_none()
    {
        Assert.Equal([0xc0], BinarySerializer.Serialize<UserResource?>(null));
        Assert.Null(BinarySerializer.Deserialize<UserResource>(new byte[] { 0xc0 }));
    }

    [Theory]
    [InlineData("81 b2'achievedMissionIds' dd7fffffff")]
    [InlineData("81 b0'honorMissionType' db7fffffff")]
    [InlineData("df7fffffff")]
    public void A_claimed_size_reserves_nothing(string bytes)
    {
        byte[] input = Wire.Bytes(bytes);
        // The first run pays for compiling and for building formatters, which would otherwise
        // count as memory used by the measured run.
        Record.Exception(() => BinarySerializer.Deserialize<UserHonorMission>(input));

        long before = GC.GetAllocatedBytesForCurrentThread();
        Exception? error = Record.Exception(() => BinarySerializer.Deserialize<UserHonorMission>(input));
        // The inputs claim 2147483647 elements, bytes or entries. 64 KiB leaves room for the
        // exception but not for a buffer of the claimed size.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 64 * 1024);
        Assert.IsType<MessagePackSerializationException>(error);
    }

    [Fact]
    public void Endless_nesting_under_an_unknown_key_is_passed_over()
    {
        // The unknown key holds a million lists of one element inside each other, closed by a nil.
        // The quantity after it is found only if the skipping ends at exactly the right byte.
        byte[] nested = [.. Wire.Bytes("82 a1'x'"), .. Enumerable.Repeat((byte)0x91, 1_000_000), .. Wire.Bytes("c0 a8'quantity' 05")];
        int quantity = 0;

        // A small stack, so that recursion would show.
        var reader = new Thread(() => quantity = BinarySerializer.Deserialize<UserResource>(nested)!.quantity, 256 * 1024);
        reader.Start();
        // The result may be read only after the thread has ended.
        reader.Join();
        Assert.Equal(5, quantity);
    }

    [Fact]
    public void A_missing_key_gives_nothing_whatever_a_new_record_holds()
    {
        Assert.Equal(Wire.Bytes("81 b5'specialTrainingStatus' a4'done'"), BinarySerializer.Serialize(new UserCardSpecialTrainingRequest()));
        // An empty map must give null, although the line above shows that a new record starts with
        // "done".
        Assert.Null(BinarySerializer.Deserialize<UserCardSpecialTrainingRequest>(new byte[] { 0x80 })!.specialTrainingStatus);
    }
}
