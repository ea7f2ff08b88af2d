/*
 * Tells apart the stages of connecting, joining a room and leaving.
 */
namespace Velmo.Multiplay;

public enum NetworkStatus
{
    Disconnected,
    Connecting,
    Connected,
    Joining,
    InRoom,
    Leaving,
}
