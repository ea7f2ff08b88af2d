/*
 * Takes a game's chat calls and passes them on to channels, checking sizes and counts first.
 * Line.Channels holds what this game has joined: Join fills it through the board, Say speaks only
 * in channels found there, and Leave and the end of the connection take the line out of them
 * again.
 */
using Microsoft.AspNetCore.SignalR;
using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>What a game asks of the chat: <see cref="ChatHubCalls"/>.</summary>
internal sealed class ChatHub(ChatBoard board, GameLines<ChatHub> lines) : Hub
{
    private const int MostChannels = 16;
    private const int LongestMessage = 4 * 1024;

    private GameLine Line => GameLine.Of(Context);

    public short Begin()
    {
        if (lines.IsFull) return RoomCode.ServiceFull;
        Line.Send(new RoomMessage(new ChatFrame().Welcome().Take()));
        return RoomCode.Ok;
    }

    public void Join(string[] channels, int[] lastIds, int history)
    {
        if (channels.Length > MostChannels) throw new ArgumentException("Too many channels");
        for (int i = 0; i < channels.Length; i++)
        {
            string name = channels[i];
            Dictionary<string, ChatChannel> joined = Line.Channels;
            // A name already joined passes even at the limit of 16, so joining again works; a
            // seventeenth is refused. A refusal is answered, and the loop goes on to the next
            // name.
            if (name.Length is 0 or > RoomLimits.LongestName || (joined.Count >= MostChannels && !joined.ContainsKey(name)))
            {
                Line.Send(new RoomMessage(new ChatFrame().Joined(name.Length > RoomLimits.LongestName ? "" : name, false).Take()));
                continue;
            }

            joined[name] = board.Open(GameKind.Of(Context), name);
            // A channel without a last id counts as one where nothing is known, so it gets as much
            // as history and the channel's memory allow.
            joined[name].Join(Line, i < lastIds.Length ? lastIds[i] : 0, history);
        }
    }

    public void Leave(string[] channels)
    {
        foreach (string name in channels)
            if (Line.Channels.Remove(name, out ChatChannel? channel)) channel.Leave(Line);
    }

    public void Say(string channel, byte[] message)
    {
        if (message.Length > LongestMessage) throw new ArgumentException("A message is too long");
        ChatFrame.ToMessage("", message);
        if (Line.Channels.TryGetValue(channel, out ChatChannel? joined)) joined.Say(Line, message);
    }

    public override Task OnDisconnectedAsync(Exception? exception)
    {
        foreach (ChatChannel channel in Line.Channels.Values) channel.Leave(Line);
        return Task.CompletedTask;
    }
}
