/*
 * Carries a sign-in through two steps, each reported by callback. Login asks the platform service
 * who the user is, then GetSignature takes its token and starts AskForSubject, a routine that asks
 * the token page for the subject the token names. Both values are kept in signature, from which
 * GetInheritVerifyToken builds the signed proof once the login is complete. CurrentLoginStatus
 * moves along with each step, and a failure in either step ends in Failed and onFinished(false).
 */
using System.Collections;
using System.Text.Json.Nodes;

namespace Velmo;

/// <summary>Signs in to the platform's account, and learns from the platform's own page by which name others know it.</summary>
/// <param name="host">On whose object its routines run.</param>
public sealed class AndroidSocialController(Component host) : SocialController
{
    /// <summary>Seconds after which the platform has really forgotten the user.</summary>
    private const float LogoutTime = 2;

    private readonly PlatformService platform = new();

    /// <summary>The proof that the game's server gets, and whom it names.</summary>
    private (string IdToken, string Sub) signature = ("", "");

    public override void Initialize()
    {
        base.Initialize();
        signature = ("", "");
    }

    public override void Login(Action<bool> onFinished)
    {
        CurrentLoginStatus = LoginStatus.Login;
        platform.Authenticate(isKnown =>
        {
            SocialId = isKnown ? platform.UserId : "";
            if (!isKnown)
            {
                CurrentLoginStatus = LoginStatus.Failed;
                onFinished(false);
                return;
            }

            CurrentLoginStatus = LoginStatus.GetSignature;
            GetSignature(isSigned =>
            {
                CurrentLoginStatus = isSigned ? LoginStatus.Complete : LoginStatus.Failed;
                onFinished(isSigned);
            });
        });
    }

    public override void Logout(Action<bool> onFinished)
    {
        CurrentLoginStatus = LoginStatus.Logout;
        platform.SignOut();
        host.StartRoutine(WaitForLogout(onFinished));
    }

    public override void GetSignature(Action<bool> onFinished)
    {
        // The token has to be in place before the routine starts, because the routine puts it into
        // its request.
        signature.IdToken = platform.IdToken;
        host.StartRoutine(AskForSubject(onFinished));
    }

    public override string GetInheritVerifyToken() => IsLoginCompleted
        ? JWTSerializer.Encode([new("idToken", signature.IdToken), new("sub", signature.Sub)], Settings.Current.Messages.SigningKey)
        : "";

    /// <summary>
    /// Waits first until the platform no longer reports the user as signed in, then LogoutTime
    /// longer, and only then sets the status to None and calls back.
    /// </summary>
    private IEnumerator WaitForLogout(Action<bool> onFinished)
    {
        while (platform.IsAuthenticated) yield return null;
        double end = Time.RealtimeSinceStartup + LogoutTime;
        while (Time.RealtimeSinceStartup < end) yield return null;
        CurrentLoginStatus = LoginStatus.None;
        onFinished(true);
    }

    private IEnumerator AskForSubject(Action<bool> onFinished)
    {
        // The token page's address is read only after this search has ended. A failed search
        // counts as completed too, so the loop cannot hang on one.
        Task servers = EnvironmentConfig.FindServers();
        while (!servers.IsCompleted) yield return null;

        var client = new WebRequestClient();
        var page = new Uri(EnvironmentConfig.PlatformTokenPage);
        string? subject = null;
        // The token travels in the query, so it goes out only over HTTPS or to this machine. With
        // another address no request is sent, subject stays null and the sign-in fails.
        if (page.Scheme == Uri.UriSchemeHttps || page.IsLoopback)
        {
            client.Get(
                $"{page}?id_token={Uri.EscapeDataString(signature.IdToken)}",
                new Dictionary<string, string> { ["Accept"] = "application/json", ["Content-Type"] = "application/json" });
            client.SendRequest();
            yield return client.WaitForResponse();
            // An answer without "sub" gives null and so counts as a failure, even if the request
            // itself succeeded.
            if (client.ResultInfo?.HttpStatus == HttpResult.Status.Success)
                subject = Safely.Ask<string?>(() => (string?)JsonNode.Parse(client.ResponseBytes)?["sub"], null);
        }

        // PlatformCredentialId gets the same subject as the signed token, as the server calls use
        // both.
        if (string.IsNullOrEmpty(subject)) LogUtility.LogError("sub取得失敗：{0}", client.ResultInfo?.HttpStatus.ToString() ?? "");
        else signature.Sub = PlatformCredentialId = subject;
        client.Close();
        onFinished(!string.IsNullOrEmpty(subject));
    }
}
