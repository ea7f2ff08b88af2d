namespace Velmo;

/// <summary>Moves an account by the id and the password that the player has set on the other device.</summary>
public sealed class PostUserInheritAPI(string inheritId, string password, bool isExecute) : InheritAPI(Endpoints.PostUserInheritAPI, inheritId, isExecute)
{
    private readonly string inheritId = inheritId;

    protected override string CreateVerifyToken() => JWTSerializer.Encode(
        [new("inheritId", inheritId), new("password", password)], Settings.Current.Messages.SigningKey);
}
