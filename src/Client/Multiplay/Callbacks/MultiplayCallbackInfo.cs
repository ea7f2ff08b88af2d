namespace Velmo.Multiplay;

/// <summary>What a callback of the <see cref="MultiplayManager"/> tells. It is used again later: a handler copies what it keeps.</summary>
public sealed class MultiplayCallbackInfo
{
    public Error ErrorInfo { get; } = new();

    /// <summary>Whom it is about, or none.</summary>
    public RoomPlayer? TargetPlayer { get; private set; }

    /// <summary>The properties that have changed, or none.</summary>
    public PropertyTable? ChangeProps { get; private set; }

    public void Reset()
    {
        ErrorInfo.Reset();
        TargetPlayer = null;
        ChangeProps = null;
    }

    public void Empty() => Reset();

    public void Setup(int code, int cause, string messageKey)
    {
        Reset();
        ErrorInfo.Setup(code, cause, messageKey);
    }

    public void Setup(RoomPlayer player)
    {
        Reset();
        TargetPlayer = player;
    }

    public void Setup(PropertyTable changes)
    {
        Reset();
        ChangeProps = changes;
    }

    public void Setup(RoomPlayer player, PropertyTable changes)
    {
        Setup(player);
        ChangeProps = changes;
    }

    public sealed class Error
    {
        public int ResultCode { get; private set; }

        /// <summary>A <see cref="Multiplay.DisconnectCause"/>, for the log.</summary>
        public int DisconnectCause { get; private set; }

        /// <summary>The sentence for the player; empty when nothing went wrong.</summary>
        public string MessageKey { get; private set; } = "";

        public void Reset() => Setup(0, 0, "");

        public void Setup(int code, int cause, string messageKey) => (ResultCode, DisconnectCause, MessageKey) = (code, cause, messageKey);
    }
}
