namespace Velmo;

/// <summary>What happens when somebody begins to do something, and in each frame of it.</summary>
public sealed class StateBehaviour
{
    public Action Initialize { get; init; } = static () => { };

    public Action Update { get; init; } = static () => { };
}
