namespace Velmo;

/// <summary>What the dialogs of a move are open for.</summary>
public enum InheritMode
{
    /// <summary>The player prepares to leave this device.</summary>
    Setting = 0,

    /// <summary>The player arrives on this one.</summary>
    Execute = 1,
}
