using Velmo.Multiplay;

namespace Velmo;

/// <summary>The room's master has closed the line, or the server has ended.</summary>
public sealed class RoomEndedPage() : RoomErrorPage(DisconnectCause.DisconnectByServerLogic);
