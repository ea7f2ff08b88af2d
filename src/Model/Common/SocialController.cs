namespace Kt;

/// <summary>Signs in to a platform's account service. Each platform derives its own; this one knows none and answers nobody.</summary>
public class SocialController
{
    public enum LoginStatus
    {
        None = 0,

        /// <summary>The platform is asked who plays.</summary>
        Login = 1,

        /// <summary>It is asked for a proof of that.</summary>
        GetSignature = 2,

        Complete = 3,
        Failed = 4,
        Logout = 5,
    }

    /// <summary>The player's id at the platform; empty without one.</summary>
    public string SocialId { get; set; } = "";

    /// <summary>The id that the platform's proof names; empty without one.</summary>
    public string PlatformCredentialId { get; set; } = "";

    public LoginStatus CurrentLoginStatus { get; set; }

    public bool IsLoginCompleted => CurrentLoginStatus == LoginStatus.Complete;

    public bool InLoginProcess => CurrentLoginStatus is LoginStatus.Login or LoginStatus.GetSignature;

    /// <summary>Call the base first when you override it.</summary>
    public virtual void Initialize()
    {
        SocialId = PlatformCredentialId = "";
        CurrentLoginStatus = LoginStatus.None;
    }

    public virtual void Login(Action<bool> onFinished)
    {
    }

    public virtual void Logout(Action<bool> onFinished)
    {
    }

    public virtual void GetSignature(Action<bool> onFinished)
    {
    }

    /// <summary>A signed proof of the sign-in for the game's server; empty without one.</summary>
    public virtual string GetInheritVerifyToken() => "";
}
