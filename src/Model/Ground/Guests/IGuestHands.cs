namespace Velmo;

/// <summary>Does in a room what somebody wants to do on the square.</summary>
public interface IGuestHands
{
    /// <summary>Whether they run now, or stand.</summary>
    void Run(bool isRunning);

    void Move(int motionId);

    void Stamp(int stampId);

    void Say(string line);

    /// <summary>Through the ring, into the hall.</summary>
    void GoIn();
}
