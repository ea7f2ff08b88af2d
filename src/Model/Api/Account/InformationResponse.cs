namespace Velmo;

/// <summary>The notices about known problems.</summary>
[MessagePackObject(true)]
public sealed class InformationResponse
{
    public UserNews[]? informations;
}
