namespace Velmo;

/// <summary>Something that is said during a step.</summary>
public sealed class ActionSetBalloon
{
    public string Message = "";

    /// <summary>A cue; empty is said without a voice.</summary>
    public string VoiceId = "";

    /// <summary>After the step has begun.</summary>
    public float DelayTick;

    public float ShowTick;
}
