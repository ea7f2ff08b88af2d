namespace Velmo.Multiplay;

/// <summary>A channel that one has joined.</summary>
public sealed class ChatChannel(string name)
{
    public string Name { get; } = name;

    public int LastMsgId { get; internal set; }
}
