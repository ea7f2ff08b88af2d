/*
 * Lets a test act as one account against a server, keeping in properties what the next request
 * must carry. Register fills Id and Credential, and SignIn trades them for Token and DataVersion,
 * which later requests send as headers. Requests go through Call, which encrypts, sends, notes
 * status and error, and merges a good answer into Known. A test can set the public properties
 * itself, for instance to speak with another GameVersion or a wrong token.
 */
using System.Reflection;
using Kt;

namespace Velmo.Server.Tests;

/// <summary>Speaks with a server as the game does: every body passes the cipher, every call has its headers.</summary>
internal sealed class TestPlayer(string address, MessageSettings messages, HttpClient? line = null) : IDisposable
{
    private readonly HttpClient http = line ?? new HttpClient();
    private readonly string api = ServerSettings.At(address).Api;
    private readonly AESCrypt crypt = messages.CreateCrypt();

    public long Id { get; set; }

    public string Credential { get; set; } = "";

    public string? Token { get; set; }

    public string? DataVersion { get; set; }

    public string GameVersion { get; set; } = "1.0";

    /// <summary>The word that a friend's server asks for.</summary>
    public string? Invitation { get; set; }

    /// <summary>A header that proves whose account this is.</summary>
    public (string Name, string Token)? Proof { get; set; }

    /// <summary>What a game would know by now: all that it reads at its start, and what answers have told since. None before that start.</summary>
    public UserDataAll? Known { get; private set; }

    public int LastStatus { get; private set; }

    public string? LastError { get; private set; }

    public string? LoginBonusHeader { get; private set; }

    /// <summary>
    /// Ends the client even when it was handed in as line, so its giver can't use it after this.
    /// </summary>
    public void Dispose() => http.Dispose();

    public async Task Register()
    {
        // A refused call gives null, and reading from it throws, so a failed registration stops
        // the test here.
        UserAPIResponse reply = (await Call(Endpoints.PostUserAPI, new UserAPIRequest { platform = "Android", deviceModel = "PC" }))!;
        (Id, Credential) = (reply.userRegistration!.userId, reply.credential!);
    }

    public async Task<UserAuthResponse?> SignIn(bool withData = false)
    {
        // On a refusal the reply is null, and Token and DataVersion keep their former values.
        UserAuthResponse? reply = await Call(Endpoints.PutUserAuthAPI, new UserAuthRequest { credential = Credential }, Id, withData);
        (Token, DataVersion) = (reply?.sessionToken ?? Token, reply?.dataVersion ?? DataVersion);
        return reply;
    }

    public async Task<UserDataAll> Data() => (await Call(Endpoints.GetSuiteUserAPI, null, Id))!;

    public async Task<TResponse?> Call<TRequest, TResponse>(Endpoint<TRequest, TResponse> endpoint, TRequest? request, params object[] values)
        where TResponse : class
    {
        using var message = new HttpRequestMessage(new HttpMethod(endpoint.Method.ToString()), api + endpoint.PathFor(values));
        byte[] record = endpoint.SendsRecord ? BinarySerializer.Serialize(request) : [];
        // A call without a record still gets a body here, the encryption of zero bytes. GET and
        // DELETE go without one.
        if (endpoint.Method is not (Method.GET or Method.DELETE)) message.Content = new ByteArrayContent(crypt.Encrypt(record)!);
        message.Headers.Add("X-App-Version", GameVersion);
        if (Token is not null) message.Headers.Add("X-Session-Token", Token);
        if (DataVersion is not null) message.Headers.Add("X-Data-Version", DataVersion);

        if (Invitation is not null) message.Headers.Add(Velmo.Invitation.Header, Invitation);
        if (Proof is { } proof) message.Headers.Add(proof.Name, proof.Token);

        using HttpResponseMessage reply = await http.SendAsync(message);
        byte[] body = await reply.Content.ReadAsByteArrayAsync();
        LastStatus = (int)reply.StatusCode;
        // This stands before the status check, so a refusal can renew the token too.
        if (reply.Headers.TryGetValues("X-Session-Token", out var token)) Token = token.Single();
        LoginBonusHeader = reply.Headers.TryGetValues("X-Login-Bonus-Status", out var bonus) ? bonus.Single() : null;
        // Error bodies are encrypted as well. With an empty one LastError is null, and only
        // LastStatus tells of the failure.
        LastError = reply.IsSuccessStatusCode || body.Length == 0 ? null : Read<ClientErrorResponse>(body).ErrorCode;
        if (!reply.IsSuccessStatusCode) return null;
        // The body is read twice so that Known and the caller get separate objects. Learn writes
        // into Known later, which would otherwise change an answer that a test still holds.
        Learn(Read<TResponse>(body));
        return Read<TResponse>(body);
    }

    private void Learn<TResponse>(TResponse answer)
    {
        Known = answer as UserDataAll ?? Known;
        if (Known is null || typeof(TResponse).GetField(nameof(SuiteUserCommonResponse.updatedResources))?.GetValue(answer) is not UserDataAll changes) return;
        // Each kind is taken whole: null keeps what is known, while an empty list replaces it.
        foreach (FieldInfo kind in typeof(UserDataAll).GetFields()) kind.SetValue(Known, kind.GetValue(changes) ?? kind.GetValue(Known));
    }

    private T Read<T>(byte[] body) => BinarySerializer.Deserialize<T>(crypt.DecryptBytes(body))!;
}
