/*
 * Tries out the chat by hand: toggles name the channels, buttons connect, join, leave and send,
 * and what arrives is written out. Begin ties the two chat events and OnDisabled unties them. With
 * Joins set, Begin also ticks the first channel and connects, and OnConnected joins once the
 * connection stands. Without it, each step waits for its button.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>Channels by buttons: who listens where, and what is said there.</summary>
[Scene("The chat by buttons: joins=true goes into the harbour's channel at once")]
public sealed class ChatTest : RoomTestScene
{
    [Part] private readonly SceneObject channels = null!;
    [Part] private readonly Text statusText = null!;
    [Part] private readonly Text channelText = null!;
    [Part] private readonly PencilField inputField = null!;

    /// <summary>
    /// Has to be set before Begin, which reads it once to decide whether to connect; OnConnected
    /// reads it again.
    /// </summary>
    public bool Joins { get; set; }

    private static ChatManager Chat => Manager.Chat;

    /// <summary>Each bears the name of its channel.</summary>
    private IEnumerable<CustomToggle> Toggles => channels.GetComponentsInChildren<CustomToggle>();

    /// <summary>
    /// Read anew at each use, so a button acts on what is ticked at that moment. With nothing
    /// ticked it is empty, and sending does nothing.
    /// </summary>
    private string[] Chosen => [.. Toggles.Where(static toggle => toggle.IsOn).Select(static toggle => toggle.SceneObject.Name)];

    public void OnClickConnect()
    {
        Manager.EnableChat = true;
        Chat.Connect();
    }

    public void OnClickDisconnect() => Chat.Disconnect();

    public void OnClickJoin() => Chat.JoinChannel(Chosen);

    public void OnClickLeave() => Chat.LeaveChannel(Chosen);

    public void OnClickSend()
    {
        foreach (string channel in Chosen)
        {
            Chat.SendPublicMessage(channel, inputField.Content);
            // A second message in the other form, a table instead of a text, so that both ways
            // through OnMessage are used.
            Chat.SendPublicMessage(channel, new PropertyTable { ["a"] = 123, ["str"] = "ferry_to_harbour" });
        }
    }

    protected override void Begin()
    {
        // Tied before connecting, or the news of the connection could be missed.
        Chat.EventOnReceivePublicMessage += OnMessage;
        Chat.EventOnConnected += OnConnected;
        if (!Joins) return;
        Toggles.First().IsOn = true;
        OnClickConnect();
    }

    protected override void OnUpdate()
    {
        statusText.Content = Chat.Client.State.ToString();
        channelText.Content = string.Join('\n', Chat.Client.PublicChannels.Keys);
    }

    protected override void OnDisabled()
    {
        // When everything closes the manager may be gone first, and then there is nothing left to
        // untie.
        if (!MultiplayManager.ExistsInstance) return;
        Chat.EventOnReceivePublicMessage -= OnMessage;
        Chat.EventOnConnected -= OnConnected;
        Chat.Disconnect();
    }

    private void OnConnected(ChatManager.CallbackInfo info)
    {
        if (Joins) OnClickJoin();
    }

    private void OnMessage(ChatManager.CallbackInfo info)
    {
        // A table goes before the text and is written as pairs, such as a: 123, str:
        // ferry_to_harbour.
        string said = info.messageHashData is { } data ? string.Join(", ", data.Select(static entry => $"{entry.Key}: {entry.Value}")) : info.message;
        if (said.Length > 0) Write($"[{info.channelName}] {said}");
    }
}
