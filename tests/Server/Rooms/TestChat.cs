/*
 * A chat client that turns whatever the server sends into lines of text. Frames go from Read
 * through ChatFrame to the On methods, which add to Heard, where a test waits for them. Connect
 * has to come before joining a channel.
 */
using Velmo.Multiplay;

namespace Velmo.Server.Tests.Rooms;

internal sealed class TestChat(string server, string token) : TestLine($"{server}{ChatHubCalls.Path}", token), IChatListener
{
    public async Task<TestChat> Connect()
    {
        await Open();
        Assert.Equal(RoomCode.Ok, await Ask(ChatHubCalls.Begin));
        return this;
    }

    /// <summary>
    /// The server wants one known number for each channel, so the same one is repeated: two
    /// channels with 5 become [5, 5].
    /// </summary>
    public Task Join(int known, int history, params string[] channels) =>
        Send(ChatHubCalls.Join, channels, channels.Select(_ => known).ToArray(), history);

    /// <summary>
    /// Wrapped once more, so that the array travels as one argument and not as one per channel.
    /// </summary>
    public Task Leave(params string[] channels) => Send(ChatHubCalls.Leave, [channels]);

    public void OnWelcome() => Heard.Add("welcome");

    public void OnJoined(string channel, bool isIn) => Heard.Add($"{(isIn ? "in" : "not in")} {channel}");

    public void OnLeft(string channel) => Heard.Add($"out of {channel}");

    public void OnMessages(string channel, int lastId, ChatMessage[] messages)
    {
        // A message with data is written as its pairs, such as "A 7: x=1 y=2", any other as its
        // text. The number is the last id of the whole batch.
        foreach (ChatMessage message in messages)
            Heard.Add($"{channel} {lastId}: {(message.Data is { } data ? string.Join(' ', data.Select(entry => $"{entry.Key}={entry.Value}")) : message.Text)}");
    }

    public void OnPersonJoined(string channel, string userId) => Heard.Add($"{userId} comes to {channel}");

    public void OnPersonLeft(string channel, string userId) => Heard.Add($"{userId} leaves {channel}");

    public void OnClosing(DisconnectCause cause) => HangUp(cause);

    protected override void Read(byte[] frame) => ChatFrame.Read(frame, this);
}
