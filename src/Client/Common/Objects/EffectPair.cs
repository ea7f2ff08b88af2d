namespace Kt;

/// <summary>Something that an effect carries, by name.</summary>
public sealed class EffectPair(string key, EngineObject? value) : KeyAndValue<string, EngineObject?>(key, value);
