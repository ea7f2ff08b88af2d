namespace Velmo.Content.Music;

/// <summary>Plays notes into a stem of its own.</summary>
internal abstract class Instrument
{
    public abstract void Play(in Note note, StereoSound stem);

    /// <summary>What happens to the sound of all notes together, such as a guitar's amplifier.</summary>
    public virtual void Finish(StereoSound stem)
    {
    }
}
