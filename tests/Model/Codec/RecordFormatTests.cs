using System.Security.Cryptography;
using Velmo.Model.Tests.Common;

namespace Velmo.Model.Tests;

public sealed class RecordFormatTests : IDisposable
{
    // A colour without a code is worth a line in the log, but not here.
    private readonly LogCapture log = new();

    public void Dispose() => log.Dispose();

    // An empty map gives a record with nothing set, and writing it shows every key, its place and its kind. Files and
    // servers out there speak this form: a change here is a new format.
    private static byte[] Empty(Type[] types) => [.. types.SelectMany(type => Wire.Encode(Wire.Decode(type, [0x80])))];

    [Theory]
    [InlineData(nameof(RecordList.Api), 4810)]
    [InlineData(nameof(RecordList.User), 6106)]
    [InlineData(nameof(RecordList.MasterSet), 3240)]
    [InlineData(nameof(RecordList.Live), 3174)]
    [InlineData(nameof(RecordList.Growth), 4407)]
    [InlineData(nameof(RecordList.World), 2507)]
    public void Records_keep_their_size(string group, int size)
        => Assert.Equal(size, Empty((Type[])typeof(RecordList).GetField(group)!.GetValue(null)!).Length);

    [Fact]
    public void Records_keep_their_keys_order_and_kinds()
        => Assert.Equal(
            "7A07D8BE271AE7EDA4E165B3E95846A50CCE53C6FC7C9558639C0B65083AEE0F",
            Convert.ToHexString(SHA256.HashData(Empty(RecordList.All))));

    [Fact]
    public void Filled_records_come_back_whole_whatever_the_order_of_their_keys()
        => Assert.All(RecordList.All, type =>
        {
            byte[] written = Wire.Encode(new RecordFiller().Fill(type));
            Assert.Equal(written, Wire.Encode(Wire.Decode(type, Wire.Shuffled(written))));
        });
}
