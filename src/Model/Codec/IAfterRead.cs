namespace Velmo;

/// <summary>A record that derives members from what was read. The step runs once, on any thread, after all members are set.</summary>
public interface IAfterRead : IMessagePackSerializationCallbackReceiver
{
    void IMessagePackSerializationCallbackReceiver.OnBeforeSerialize()
    {
    }
}
