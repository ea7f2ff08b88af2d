namespace Velmo;

/// <summary>A performer asks something of the audience.</summary>
public sealed class CharacterIntaractionEvent : BaseEvent
{
    public InteractionActionType InteractionType;
}
