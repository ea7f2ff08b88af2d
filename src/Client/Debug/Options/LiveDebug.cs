namespace Velmo;

/// <summary>Options of lives. There are none yet.</summary>
public sealed class LiveDebug : DebugOptionBase<LiveDebug>;
