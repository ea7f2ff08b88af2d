namespace Velmo.Multiplay;

/// <summary>Hears what happens in the channels that a game has joined.</summary>
public interface IChatListener
{
    void OnWelcome();

    /// <param name="isIn">False when the chat has refused it.</param>
    void OnJoined(string channel, bool isIn);

    void OnLeft(string channel);

    /// <summary>In the order in which they were said.</summary>
    /// <param name="lastId">Of the channel.</param>
    void OnMessages(string channel, int lastId, ChatMessage[] messages);

    void OnPersonJoined(string channel, string userId);

    void OnPersonLeft(string channel, string userId);

    void OnClosing(DisconnectCause cause);
}
