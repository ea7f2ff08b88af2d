namespace Velmo;

/// <summary>What a performer asks of the audience.</summary>
public enum InteractionActionType
{
    PenlightSwing = 0,
}
