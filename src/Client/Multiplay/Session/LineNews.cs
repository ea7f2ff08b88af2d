namespace Velmo.Multiplay;

/// <summary>What a line tells the main thread: a frame of events, or the answer to a question.</summary>
internal readonly record struct LineNews(byte[]? Events, Action? Answer = null);
