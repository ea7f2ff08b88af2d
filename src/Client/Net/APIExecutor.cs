using Velmo.Engine;

namespace Velmo;

/// <summary>Executes calls of the game's server for the present canvas, on whose object it lies.</summary>
public sealed class APIExecutor : Component
{
    public static APIExecutor? Instance { get; private set; }

    public static void SetupInstance(APIExecutor apiexec) => Instance = apiexec;
}
