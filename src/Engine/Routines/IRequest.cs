namespace Velmo.Engine;

/// <summary>Work that goes on elsewhere and can be asked whether it is done: a load, a transfer.</summary>
public interface IRequest
{
    bool IsDone { get; }
}
