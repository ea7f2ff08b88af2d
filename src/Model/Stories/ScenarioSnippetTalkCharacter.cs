namespace Velmo;

/// <summary>Who says a line.</summary>
public sealed class ScenarioSnippetTalkCharacter
{
    /// <summary>In a story, everybody who is there.</summary>
    public const int RESERVED_CHARACTER_ID_ALL = 900000;

    public int Character2dId;
}
