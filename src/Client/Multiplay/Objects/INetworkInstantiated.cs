namespace Velmo.Multiplay;

/// <summary>A component of an object that all see. It hears when the object has come, wherever it was made.</summary>
public interface INetworkInstantiated
{
    void OnInstantiated(CallInfo info);
}
