using Velmo.Multiplay;

namespace Velmo;

/// <summary>The network has failed.</summary>
public sealed class RoomLineLostPage() : RoomErrorPage(DisconnectCause.Exception);
