/*
 * Keeps the members of one chat channel and up to a hundred of its latest messages, all under one
 * lock, so that everybody hears joins, talk and leaves in one order. Messages are numbered from 1
 * by lastId, which lets a returning game say what it knows and get the rest on joining.
 */
using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>Where people talk. It remembers the last of what was said.</summary>
internal sealed class ChatChannel(string name)
{
    private const int Remembered = 100;

    private readonly Lock turn = new();
    private readonly List<GameLine> members = [];
    private readonly Queue<(string Sender, byte[] Message)> said = [];
    private int lastId;

    public bool IsEmpty
    {
        get
        {
            lock (turn) return members.Count == 0;
        }
    }

    /// <param name="knownId">The last message that this game knows. One that was never given is of a server before this one.</param>
    public void Join(GameLine line, int knownId, int history)
    {
        lock (turn)
        {
            ChatFrame frame = new ChatFrame().Joined(name, true);
            if (!members.Contains(line))
            {
                // Told before the newcomer is added, so only the others hear it. A line that joins
                // again skips this and just gets its answer and history.
                Tell(new ChatFrame().PersonJoined(name, line.UserId));
                members.Add(line);
            }

            // With lastId 120, a known 115 leaves 5 missed; a known 500 counts as 0 and leaves
            // 120, of which the queue has 100 at most and history may allow fewer.
            int missed = lastId - (knownId > lastId ? 0 : knownId);
            (string Sender, byte[] Message)[] told = [.. said.TakeLast(Math.Min(missed, Math.Max(0, history)))];
            if (told.Length > 0) frame.Messages(name, lastId, told.Length);
            foreach ((string sender, byte[] message) in told) frame.Message(sender, message);
            line.Send(new RoomMessage(frame.Take()));
        }
    }

    public void Leave(GameLine line)
    {
        lock (turn)
        {
            if (!members.Remove(line)) return;
            line.Send(new RoomMessage(new ChatFrame().Left(name).Take()));
            Tell(new ChatFrame().PersonLeft(name, line.UserId));
        }
    }

    /// <summary>Only whoever is there speaks there.</summary>
    public void Say(GameLine line, byte[] message)
    {
        lock (turn)
        {
            if (!members.Contains(line)) return;
            lastId++;
            said.Enqueue((line.UserId, message));
            if (said.Count > Remembered) said.Dequeue();
            Tell(new ChatFrame().Messages(name, lastId, 1).Message(line.UserId, message));
        }
    }

    private void Tell(ChatFrame frame)
    {
        var message = new RoomMessage(frame.Take());
        foreach (GameLine member in members) member.Send(message);
    }
}
