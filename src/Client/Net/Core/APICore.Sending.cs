namespace Velmo;

public sealed partial class APICore<TRequest, TResponse>
{
    private const string Binary = "application/octet-stream";
    private const string Json = "application/json";

    private bool TrySend()
    {
        try
        {
            if (!HasPath) throw new InvalidOperationException("A call without a path cannot be sent");
            if (SecretName != null) RequirePrivateLine(new Uri(Name));
            HttpInfo.SetUpRequest(Name, CallMethod.ToString(), CreateBody(), IsStub ? StubHeaders() : CreateHeaders());
            HttpInfo.SendRequest();
            return true;
        }
        catch (Exception exception)
        {
            LogUtility.LogException(exception);
            return false;
        }
    }

    /// <summary>Made when the call starts, so that it carries the newest session and versions.</summary>
    private OrderedDictionary<string, string> CreateHeaders()
    {
        var headers = new OrderedDictionary<string, string>(StringComparer.OrdinalIgnoreCase) { { "Content-Type", Binary }, { "Accept", Binary } };
        if (!string.IsNullOrEmpty(APIManager.Instance.SessionToken)) headers.Add("X-Session-Token", APIManager.Instance.SessionToken);
        if (EnvironmentConfig.Invitation.Word.Length > 0) headers.Add(Invitation.Header, EnvironmentConfig.Invitation.Word);
        headers.Add("X-Install-Id", UserAccountManager.Instance.InstallId);
        headers.Add("X-App-Version", EnvironmentConfig.ClientVersionAPI);
        AddVersion("X-Data-Version", EnvironmentConfig.VersionData.DataVersion);
        AddVersion("X-Asset-Version", EnvironmentConfig.VersionData.AssetVersion);
        headers.Add("X-Request-Id", Guid.NewGuid().ToString());
        foreach ((string name, string value) in OptionalRequestHeader ?? new Dictionary<string, string>()) headers.Add(name, value);
        return headers;

        // Signing in brings the newest ones: whatever the old ones have become, it must work.
        void AddVersion(string name, string? version)
        {
            if (!OpensSession && ApplicationLocalVersionData.IsVersion(version)) headers.Add(name, version);
        }
    }

    private static OrderedDictionary<string, string> StubHeaders() => new() { { "Content-Type", Json }, { "Accept", Json } };

    /// <summary>A call that could have a record but has none sends nothing in the cipher: one block.</summary>
    private byte[]? CreateBody()
    {
        if (CallMethod is Method.GET or Method.DELETE) return null;
        byte[] record = Request == null ? [] : BinarySerializer.Serialize(Request);
        return APIManager.Instance.Crypt.Encrypt(record) ?? throw new InvalidOperationException("The request could not be encrypted");
    }

    private static void RequirePrivateLine(Uri address)
    {
        if (address.Scheme != Uri.UriSchemeHttps && !address.IsLoopback)
            throw new InvalidOperationException("A secret leaves this machine only over https");
    }
}
