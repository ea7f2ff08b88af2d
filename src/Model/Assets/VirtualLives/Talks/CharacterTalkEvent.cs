namespace Velmo;

/// <summary>Somebody says a line.</summary>
public sealed class CharacterTalkEvent : BaseEvent
{
    /// <summary>The line in writing.</summary>
    public string? Serif;

    public string? VoiceKey;
}
