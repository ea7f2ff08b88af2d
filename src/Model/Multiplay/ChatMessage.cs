namespace Velmo.Multiplay;

/// <summary>One thing that somebody has said in a channel: a text, or a table for the game itself.</summary>
public readonly record struct ChatMessage(string Sender, string Text, PropertyTable? Data);
