namespace Kt;

/// <summary>Lies on an effect and hands out what it carries.</summary>
public sealed class EffectSetting : Component
{
    public EffectTable Table { get; set; } = new();

    [Part] public Animator? EffectAnimator { get; private set; }

    /// <summary>An unknown key, or a thing of another type, is an error.</summary>
    public T? GetValue<T>(string key) where T : EngineObject => (T?)Table.GetTable()[key];

    public void SetValue<T>(string key, T? value) where T : EngineObject => Table.GetTable()[key] = value;
}
