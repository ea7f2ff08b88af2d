/*
 * Tests the chat channels with real connections: what a newcomer is told of earlier messages, and
 * who may speak and hear. TestChat writes down what arrives as lines of text, and Hear waits for
 * one of them, which keeps the steps in order.
 */
using Velmo.Multiplay;

namespace Velmo.Server.Tests.Rooms;

public sealed class ChatTests : RoomTest
{
    [Fact]
    public async Task A_channel_remembers_the_last_hundred()
    {
        await using TestChat ann = await Talk();
        await ann.Join(0, 0, "A", "B");
        for (int i = 1; i <= 102; i++) await ann.Send(ChatHubCalls.Say, "A", ChatFrame.ToBytes($"{i}"));
        await ann.Send(ChatHubCalls.Say, "A", ChatFrame.ToBytes(new PropertyTable { ["a"] = 123 }));
        await ann.Hear("A 103: a=123");

        await using TestChat bo = await Talk();
        await bo.Join(0, 500, "A");
        await bo.Hear("A 103: a=123");
        // Of 103 messages the last hundred are left, so the oldest is the fourth.
        Assert.Equal((100, "A 103: 4"), (bo.Heard.Count(line => line.StartsWith("A 103")), bo.Heard.First(line => line.StartsWith("A 103"))));

        // Later only what is new is told. A number that the channel never gave is of a server before this one.
        foreach ((int known, int history, int told) in new[] { (101, 500, 2), (101, 1, 1), (103, 500, 0), (900, 3, 3), (0, 0, 0) })
        {
            bo.TakeHeard();
            await bo.Leave("A");
            await bo.Join(known, history, "A");
            // Joins a second channel as a marker: once "in B" is heard, whatever A had to tell has
            // arrived, even if it was nothing.
            await bo.Join(0, 0, "B");
            await bo.Hear("in B");
            Assert.Equal(told, bo.Heard.Count(line => line.StartsWith("A 103")));
        }
    }

    [Fact]
    public async Task Only_whoever_is_there_speaks_and_hears()
    {
        await using TestChat ann = await Talk(), bo = await Talk();
        await ann.Join(0, 0, "A");
        await ann.Hear("in A");
        await bo.Join(0, 0, [.. Enumerable.Repeat("A", 17)]); // More than a game ever asks for.
        await bo.Join(0, 0, "", "B");
        await bo.Hear("not in ");
        await bo.Send(ChatHubCalls.Say, "A", ChatFrame.ToBytes("let me in"));
        await bo.Join(0, 0, "A");
        await bo.Hear("in A");
        await ann.Send(ChatHubCalls.Say, "A", ChatFrame.ToBytes("hello"));
        await bo.Hear("A 1: hello");
        await ann.Hear("A 1: hello");
        await bo.Leave("A");
        await bo.Hear("out of A");
        // Ann hears of one arrival and then "hello" as number 1. So neither the request for 17
        // channels nor the words from outside had any effect.
        Assert.Matches("^welcome, in A, [0-9]+ comes to A, A 1: hello", ann.TakeHeard());
    }

    private async Task<TestChat> Talk() => await new TestChat(Server.Address, (await Join()).Token!).Connect();
}
