namespace Velmo;

/// <summary>The sizes of a dialog's window.</summary>
public enum DialogSize
{
    Small = 0,
    Medium = 1,
    Large = 2,

    /// <summary>As the template has it.</summary>
    Manual = 3,
}
