namespace Velmo;

/// <summary>Options of the town. There are none yet.</summary>
public sealed class AreaDebug : DebugOptionBase<AreaDebug>;
