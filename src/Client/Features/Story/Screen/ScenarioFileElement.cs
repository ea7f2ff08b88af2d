namespace Velmo;

/// <summary>An episode, and where it lies.</summary>
/// <param name="BundleName">Empty: it ships with the game.</param>
/// <param name="VoiceBundleName">Empty: nobody is heard.</param>
public readonly record struct ScenarioFileElement(string ScenarioId, string BundleName, string VoiceBundleName);
