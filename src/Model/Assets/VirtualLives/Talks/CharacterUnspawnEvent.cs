/*
 * Takes a performer out of a talk; TalkDirector times it for the end of the walk into the wings.
 */
namespace Velmo;

/// <summary>Somebody is gone.</summary>
public sealed class CharacterUnspawnEvent : BaseEvent, IMCEffect
{
    public string? effectKey;

    public string? EffectKey => effectKey;
}
