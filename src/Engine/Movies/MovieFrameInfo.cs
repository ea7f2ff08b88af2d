namespace Velmo.Engine;

/// <summary>The picture that a movie has come to.</summary>
/// <param name="Time">Of the picture, in parts of a second as <paramref name="TimeUnit"/> counts them.</param>
public readonly record struct MovieFrameInfo(int FrameNumber, long Time, long TimeUnit);
