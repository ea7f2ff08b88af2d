namespace Velmo;

/// <summary>Options of concerts. There are none yet.</summary>
public sealed class VirtualLiveDebug : DebugOptionBase<VirtualLiveDebug>;
