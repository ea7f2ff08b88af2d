namespace Velmo;

/// <summary>A line of a talk in the town.</summary>
public sealed class AreaTalkLine
{
    /// <summary>Who says it.</summary>
    public int Character2dId;

    public string Message = "";
}
