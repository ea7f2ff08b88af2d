namespace Velmo;

/// <summary>One prize of a draw.</summary>
[MessagePackObject(true)]
public sealed class UserGachaSpinObtainPrize
{
    public UserResource? card;
    public bool newFlg;
    public UserResource[]? costume3d;
}
