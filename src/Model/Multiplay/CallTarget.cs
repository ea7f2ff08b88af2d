namespace Velmo.Multiplay;

/// <summary>Who hears a call.</summary>
public enum CallTarget : byte
{
    Others,

    /// <summary>The sender too.</summary>
    All,
    Master,
}
