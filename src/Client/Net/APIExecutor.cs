using Velmo.Engine;

namespace Velmo;

/// <summary>Executes calls of the game's server for the present canvas, on whose object it lies. For now there is no server.</summary>
public sealed class APIExecutor : Component
{
    public static APIExecutor? Instance { get; private set; }

    public static void SetupInstance(APIExecutor apiexec) => Instance = apiexec;

    /// <summary>Marks a piece of news as seen.</summary>
    internal static void ExecuteTopic(MasterTopic topic) => Log.Info($"The topic {topic.id} was seen");
}
