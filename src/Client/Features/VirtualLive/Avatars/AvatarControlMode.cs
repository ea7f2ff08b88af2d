namespace Velmo;

/// <summary>Who moves an avatar.</summary>
public enum AvatarControlMode
{
    Program = 0,

    /// <summary>Songs leave it alone.</summary>
    User = 1,
}
