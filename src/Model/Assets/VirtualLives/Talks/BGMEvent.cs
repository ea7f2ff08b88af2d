namespace Velmo;

/// <summary>Music under a talk.</summary>
public sealed class BGMEvent : BaseEvent
{
    public string? BGMKey;
    public BGMPlayState Play;
}
