namespace Velmo;

/// <summary>A part of the evening: the doors are open, somebody talks, a song is on, everybody goes.</summary>
public interface IState
{
    /// <summary>Its place in the evening.</summary>
    int Index { get; }

    /// <summary>Milliseconds.</summary>
    long Duration { get; }

    /// <summary>None where no stage is asked for.</summary>
    int? StageId { get; }

    /// <summary>Once, while the hall is loaded.</summary>
    void PreLoad(int index, VirtualLiveController controller);

    /// <summary>The part begins.</summary>
    /// <param name="timeMs">Since its beginning. Below 0 it is a little early, and whoever comes late is in the middle of it.</param>
    void Init(long timeMs);

    /// <summary>In each frame of the part.</summary>
    void Execute(long timeMs);

    /// <summary>It is over, or the player goes.</summary>
    void Uninit();

    /// <param name="duration">Seconds.</param>
    void FadeIn(float duration);

    /// <inheritdoc cref="FadeIn"/>
    void FadeOut(float duration);

    /// <summary>The window is minimised.</summary>
    void Pause();

    /// <summary>It is back, and the part still on.</summary>
    void Resume(long timeMs);
}
