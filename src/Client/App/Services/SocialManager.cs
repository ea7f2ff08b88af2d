namespace Velmo;

/// <summary>Signs the player in to the platform's account, by which another device can take the game over.</summary>
public sealed class SocialManager : SingletonComponent<SocialManager>
{
    public SocialController Controller { get; private set; } = null!;

    public void Login(Action<bool> onFinished) => Controller.Login(onFinished);

    public void Logout(Action<bool> onFinished) => Controller.Logout(onFinished);

    public void GetSignature(Action<bool> onFinished) => Controller.GetSignature(onFinished);

    public string GetInheritVerifyToken() => Controller.GetInheritVerifyToken();

    protected override void OnInitialize()
    {
        Controller = new AndroidSocialController(this);
        Controller.Initialize();
    }
}
