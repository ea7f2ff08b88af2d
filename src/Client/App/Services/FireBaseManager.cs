namespace Velmo.Notification;

/// <summary>Keeps the token by which the push service knows this device. What is pushed while the game runs is not acted on.</summary>
public sealed class FireBaseManager : SingletonComponent<FireBaseManager>
{
    private readonly LocalPushService service = new();
    private string token = "";
    private bool isSetup;

    /// <summary>Makes the device known to the service, the first time.</summary>
    public void Setup()
    {
        if (isSetup) return;
        isSetup = true;
        service.TokenReceived += OnTokenReceived;
        service.Register(UserAccountManager.Instance.InstallId);
    }

    /// <summary>Ends when there is a token, which may be never.</summary>
    public async Task<string> GetTokenAsync()
    {
        await Frames.Until(() => token.Length > 0);
        return token;
    }

    private void OnTokenReceived(string received) => token = received;
}
