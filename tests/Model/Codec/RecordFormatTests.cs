using System.Security.Cryptography;

namespace Velmo.Model.Tests;

public class RecordFormatTests
{
    // An empty map gives a record with nothing set, and writing it shows every key, its place and its kind. Files and
    // servers out there speak this form: a change here is a new format.
    private static byte[] Empty(Type[] types) => [.. types.SelectMany(type => Wire.Encode(Wire.Decode(type, [0x80])))];

    [Theory]
    [InlineData(nameof(RecordList.Api), 97, 4810)]
    [InlineData(nameof(RecordList.User), 101, 6106)]
    [InlineData(nameof(RecordList.MasterSet), 2, 3240)]
    [InlineData(nameof(RecordList.Live), 41, 3174)]
    [InlineData(nameof(RecordList.Growth), 65, 4407)]
    [InlineData(nameof(RecordList.World), 34, 2507)]
    public void Records_keep_their_size(string group, int count, int size)
    {
        var types = (Type[])typeof(RecordList).GetField(group)!.GetValue(null)!;
        Assert.SkipWhen(types.Length < count, "some of these records are still to come");
        Assert.Equal(size, Empty(types).Length);
    }

    [Fact]
    public void Records_keep_their_keys_order_and_kinds()
    {
        Assert.SkipWhen(RecordList.All.Length < 340, "some records are still to come");
        Assert.Equal(
            "7A07D8BE271AE7EDA4E165B3E95846A50CCE53C6FC7C9558639C0B65083AEE0F",
            Convert.ToHexString(SHA256.HashData(Empty(RecordList.All))));
    }

    [Fact]
    public void Filled_records_come_back_whole_whatever_the_order_of_their_keys()
        => Assert.All(RecordList.All, type =>
        {
            byte[] written = Wire.Encode(new RecordFiller().Fill(type));
            Assert.Equal(written, Wire.Encode(Wire.Decode(type, Wire.Shuffled(written))));
        });
}
