namespace Velmo;

/// <summary>How often the player has drawn in one way.</summary>
[MessagePackObject(true)]
public sealed class UserGacha
{
    public long userId;
    public int gachaId;
    public int gachaBehaviorId;
    public int count;
    public long lastSpinAt;
}
