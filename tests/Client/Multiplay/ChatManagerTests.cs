/*
 * Tests that a chat channel makes up for messages missed while away, without repeating those
 * already told. Enter connects and joins with a history, Leave disconnects, and Told gathers what
 * the event reports in between. The last id known for the channel decides what is told after a
 * return.
 */
using Velmo.Multiplay;

namespace Velmo.Client.Tests;

public sealed class ChatManagerTests : RoomsTest
{
    private static ChatManager Chat => Manager.Chat;

    [Fact]
    public void A_channel_tells_what_was_missed_and_nothing_twice()
    {
        Chat.EventOnReceivePublicMessage += info =>
            Told.Add($"{info.channelName} {info.LastMessageId}: {(info.messageHashData is { } data ? $"a={data["a"]}" : info.message)}");
        Enter(10);
        Chat.SendPublicMessage("harbour", "Hello");
        Chat.SendPublicMessage("harbour", new PropertyTable { ["a"] = 123 });
        Wait(() => Told.Count == 2);
        Leave();
        Assert.True(Chat.IsSafeDisconnect);
        Enter(10);
        Chat.SendPublicMessage("harbour", "Again");
        Wait(() => Told.Count == 3);
        Leave();
        // Setting the last known id back to 1 makes messages 2 and 3 count as missed, so both are
        // told once more.
        Chat.UpdateLastMessageId("harbour", 1);
        Enter(10);
        Wait(() => Told.Count == 5);
        Assert.Equal(["harbour 1: Hello", "harbour 2: a=123", "harbour 3: Again", "harbour 3: a=123", "harbour 3: Again"], Told);
    }

    private void Enter(int history)
    {
        Manager.EnableChat = true;
        Chat.Connect();
        // Joining needs a finished connection, and the channel can be used only once it is listed.
        Wait(() => Chat.IsConnected);
        Chat.JoinChannel("harbour", history);
        Wait(() => Chat.GetPublicChannel("harbour") is not null);
    }

    private void Leave()
    {
        Chat.Disconnect();
        Wait(() => Chat.Client.State == ChatState.Disconnected);
    }
}
