namespace Velmo.UI;

/// <summary>The sound of a click.</summary>
public enum SeType
{
    None = 0,
    Decide = 1,
    Cancel = 2,
}
