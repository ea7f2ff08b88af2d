/*
 * Checks how RoomValues and CallArguments carry values as bytes. Tables must come back with the
 * same values and types, calls must hand out arguments only as the type they were sent with, and
 * malformed tables must end in an expected exception.
 */
using MessagePack;
using Velmo.Multiplay;

namespace Velmo.Model.Tests.Multiplay;

public class RoomValuesTests
{
    private record struct Pebble(int Weight);

    [Fact]
    public void EveryValueArrivesAsWhatItWas()
    {
        var table = new PropertyTable
        {
            ["int"] = 7, ["long"] = 7L, ["float"] = 7f, ["yes"] = true, ["empty"] = "", ["whole"] = Array.Empty<int>(), ["texts"] = Array.Empty<string>(),
            ["bytes"] = new byte[] { 1, 2 }, ["many"] = new[] { 1, -2, int.MaxValue }, ["gone"] = null, ["name"] = DayOfWeek.Friday,
        };
        PropertyTable arrived = RoomValues.ToTable(RoomValues.ToBytes(table));

        // An enum travels as its number, so Friday arrives as the int 5.
        table["name"] = 5;
        Assert.Equal(table, arrived);
        // Equal values are not enough: 7, 7L and 7f have to keep their own types. The null under
        // "gone" has no type on either side.
        Assert.All(table, entry => Assert.Equal(entry.Value?.GetType(), arrived[entry.Key]?.GetType()));
    }

    [Fact]
    public void ACallGivesOnlyWhatFits()
    {
        // Pebble uses code 120 and four bytes, with the weight in the last one, so only weights
        // from 0 to 255 survive.
        WireType.Register<Pebble>(120, 4, (pebble, bytes) => bytes[3] = (byte)pebble.Weight, bytes => new Pebble(bytes[3]));
        var all = new CallArguments(RoomValues.ToBytes(3, 4L, 0.5f, "Ann", new Vector3(1, 2, 3), new Pebble(9)));
        Assert.True(all.Take(out int whole) && all.Take(out long far) && all.Take(out float part) && all.Take(out string name)
            && all.Take(out Vector3 where) && all.Take(out Pebble pebble) && all.End
            && (whole, far, part, name, where, pebble.Weight) == (3, 4L, 0.5f, "Ann", new Vector3(1, 2, 3), 9));

        // A long is not narrowed to an int, even when 3 would fit. The next two lines refuse a
        // missing argument and NaN.
        Assert.False(new CallArguments(RoomValues.ToBytes(3L)).Take(out int _));
        Assert.False(new CallArguments(RoomValues.ToBytes()).Take(out string _));
        Assert.False(new CallArguments(RoomValues.ToBytes(float.NaN)).Take(out float _));
        var tooMany = new CallArguments(RoomValues.ToBytes(1, 2));
        // Taking 1 succeeds, but the 2 is left over, so End stays false.
        Assert.True(tooMany.Take(out int _) && !tooMany.End);
    }

    [Theory]
    [InlineData("DF7FFFFFFF", "a map without its entries")]
    [InlineData("81A16105", "a number whose width says nothing")]
    [InlineData("81A161C70369010203", "whole numbers of three bytes")]
    [InlineData("81A161CB3FF0000000000000", "a double")]
    [InlineData("8000", "something behind the table")]
    [InlineData("81A161DD7FFFFFFF", "more texts than there are bytes")]
    [InlineData("81A161", "no value")]
    public void WhatIsNoTableIsRefused(string bytes, string what)
    {
        // The row DF7FFFFFFF announces 2,147,483,647 entries and holds none. Only the two
        // exceptions named below pass; no exception, or running out of memory, fails.
        Exception? error = Record.Exception(() => RoomValues.ToTable(Convert.FromHexString(bytes)));
        Assert.True(error is MessagePackSerializationException or EndOfStreamException, $"{what}: {error}");
    }
}
