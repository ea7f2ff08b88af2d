namespace Velmo;

/// <summary>Options of calls to the server. There are none yet.</summary>
public sealed class APICommand : DebugOptionBase<APICommand>;
