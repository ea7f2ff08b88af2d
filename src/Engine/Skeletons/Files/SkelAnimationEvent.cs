/*
 * Holds the moments at which an animation gives its events, with the values each one carries, read
 * and written by the same Accept.
 */
namespace Velmo.Engine;

/// <summary>The signs that an animation gives.</summary>
public sealed class SkelAnimationEvent
{
    public List<SkelAnimationEventFrame> frames = [];

    public int vi_eventCount => frames.Count;
}

public sealed class SkelAnimationEventFrame
{
    public float f_time;
    public int vi_eventIndex;
    public int vim_Int;
    public float f_Float;

    /// <summary>0: the event's own text counts.</summary>
    public byte b_hasString;

    public string? s_String;

    internal void Accept(SkelPass pass)
    {
        pass.Float(ref f_time);
        pass.Varint(ref vi_eventIndex);
        pass.SignedVarint(ref vim_Int);
        pass.Float(ref f_Float);
        pass.Byte(ref b_hasString);
        // The flag decides, not the text: at 0 nothing is passed, so a text set without it is not
        // written.
        if (b_hasString != 0) pass.String(ref s_String);
    }
}
