namespace Kt;

/// <summary>What an effect carries.</summary>
public sealed class EffectTable : SerializableDictionary<string, EngineObject?, EffectPair>;
