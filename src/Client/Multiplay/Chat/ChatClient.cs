/*
 * Keeps one link to the chat service and the channels entered over it. Connect makes and opens the
 * link, Welcome raises the state to ConnectedToFrontEnd, and only in that state does Say let
 * anything out. ChatManager calls Service on its updates, which passes arrived news to the
 * listener and also notices that the link has ended.
 */
namespace Velmo.Multiplay;

/// <summary>The chat's own line, open only while somebody needs it. All that arrives waits for <see cref="Service"/>.</summary>
public sealed class ChatClient
{
    private readonly SortedDictionary<string, ChatChannel> publicChannels = new(StringComparer.Ordinal);
    private readonly IChatListener listener;
    private readonly Action<ChatState> onState;
    private readonly Func<IServiceLink> makeLink;
    private IServiceLink? link;

    internal ChatClient(IChatListener listener, Action<ChatState> onState, Func<IServiceLink> makeLink) =>
        (this.listener, this.onState, this.makeLink) = (listener, onState, makeLink);

    public ChatState State { get; private set; }

    public IReadOnlyDictionary<string, ChatChannel> PublicChannels => publicChannels;

    internal void Connect()
    {
        if (link is not null) return;
        Change(ChatState.ConnectingToNameServer);
        link = makeLink();
        link.Open();
    }

    internal void Disconnect()
    {
        if (link is null) return;
        Change(ChatState.Disconnecting);
        // The link stays set until Service sees its Cause, so a Connect before that does nothing.
        link.Close(DisconnectCause.DisconnectByClientLogic);
    }

    internal void Say(string name, params object?[] values)
    {
        if (State == ChatState.ConnectedToFrontEnd) link?.Say(name, values);
    }

    internal ChatChannel Enter(string channel)
    {
        if (!publicChannels.TryGetValue(channel, out ChatChannel? entered)) publicChannels[channel] = entered = new ChatChannel(channel);
        return entered;
    }

    internal void Leave(string channel) => publicChannels.Remove(channel);

    /// <summary>There is one service, and so all is reached in one go.</summary>
    internal void Welcome()
    {
        // Steps through the numbers 2 to 7, so onState is called six times.
        for (ChatState state = ChatState.ConnectedToNameServer; state <= ChatState.ConnectedToFrontEnd; state++) Change(state);
    }

    internal void Service()
    {
        while (State != ChatState.Disconnecting && link is not null && link.TryTake(out LineNews news)) ChatFrame.Read(news.Events, listener);
        if (link?.Cause is not { } cause) return;
        // Link and channels are cleared before anybody is told, so a handler may call Connect
        // again at once.
        link = null;
        publicChannels.Clear();
        Change(ChatState.Disconnected);
        listener.OnClosing(cause);
    }

    private void Change(ChatState state)
    {
        // Set before the callback, because ChatManager reads State when it fills the record.
        State = state;
        onState(state);
    }
}
