namespace Velmo.Multiplay;

/// <summary>A component that writes where it is for others, and reads it there, in the same order.</summary>
public interface INetworkSynchronized
{
    void Serialize(NetworkStream stream, CallInfo info);
}
