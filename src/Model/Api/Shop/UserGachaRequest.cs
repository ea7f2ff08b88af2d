/*
 * Sends three ids under their field names, so renaming changes the request.
 */
namespace Velmo;

/// <summary>Names a draw.</summary>
[MessagePackObject(true)]
public sealed class UserGachaRequest
{
    public long userId;
    public int gachaId;
    public int gachaBehaviorId;
}
