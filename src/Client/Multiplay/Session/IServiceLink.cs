namespace Velmo.Multiplay;

/// <summary>One line to the service. What arrives waits to be taken.</summary>
internal interface IServiceLink
{
    /// <summary>Why it has ended; none while it stands or is being opened.</summary>
    DisconnectCause? Cause { get; }

    void Open();

    bool TryTake(out LineNews taken);

    void Say(string name, params object?[] values);

    /// <param name="hear">Gets the code with all else that arrives, in its order.</param>
    void Ask(string name, Action<short> hear, params object?[] values);

    /// <summary>Only the newest place of each thing leaves. It makes no garbage here.</summary>
    void Move(int view, ReadOnlySpan<byte> values);

    /// <summary>What was asked before still leaves.</summary>
    void Close(DisconnectCause why);
}
