namespace Velmo;

/// <summary>This machine has no platform account: every sign-in fails at once, and whoever asked is told.</summary>
public sealed class LocalSocialController : SocialController
{
    public override void Login(Action<bool> onFinished)
    {
        CurrentLoginStatus = LoginStatus.Failed;
        onFinished(false);
    }

    public override void Logout(Action<bool> onFinished)
    {
        CurrentLoginStatus = LoginStatus.None;
        onFinished(true);
    }

    public override void GetSignature(Action<bool> onFinished) => onFinished(false);
}
