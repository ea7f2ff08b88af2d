using Velmo.Multiplay;

namespace Velmo;

/// <summary>There is no place at the service, or the session has ended.</summary>
public sealed class RoomFullServicePage() : RoomErrorPage(DisconnectCause.MaxCcuReached);
