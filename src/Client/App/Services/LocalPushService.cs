namespace Velmo.Notification;

/// <summary>Stands where a platform's push service would: it knows the device, and nobody pushes anything to it.</summary>
internal sealed class LocalPushService
{
    public event Action<string>? TokenReceived;

    public void Register(string installId) => TokenReceived?.Invoke($"local:{installId}");
}
