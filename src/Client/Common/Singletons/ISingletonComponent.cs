namespace Kt;

/// <summary>A service of the running game, whatever its type.</summary>
public interface ISingletonComponent
{
    Component Component { get; }

    void SetupInstance();

    /// <summary>The service is given up: it lets go of what it holds elsewhere.</summary>
    void OnFinalize();
}
