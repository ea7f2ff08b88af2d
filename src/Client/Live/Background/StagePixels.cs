namespace Velmo;

/// <summary>
/// How finely the stage behind a live is drawn. Notes come first: where frames come late it gets fewer pixels, until they come in time. Where that does
/// not help, something else is slow, and it gets them back.
/// </summary>
internal sealed class StagePixels
{
    private const float LateFrame = 1.4f / 60, Step = 0.8f, Least = 0.4f, Gain = 0.95f;
    private const int Watched = 60, Allowed = 10;

    /// <summary>What a processor can draw in time, if only just.</summary>
    private const float HeightInSoftware = 360;

    private int frames;
    private int lateFrames;
    private float seconds, secondsInFull;
    private bool isInVain;

    /// <summary>Of the picture's height, and of its width.</summary>
    public float Share { get; private set; } = 1;

    public ScreenSize SizeFor(MVQualityType quality)
    {
        (int width, int height) = LiveConfig.GetRenderTextureSize(quality);
        float share = GameLoop.Current.Graphics.DrawsInSoftware ? Math.Min(HeightInSoftware / height, 1) : Share;
        return new ScreenSize((int)(width * share), (int)(height * share));
    }

    /// <summary>Counts a frame of the song.</summary>
    public void Count(float frameTime)
    {
        seconds += frameTime;
        if (frameTime > LateFrame) lateFrames++;
        if (++frames < Watched) return;
        if (lateFrames > Allowed && !isInVain) Lower();
        (frames, lateFrames, seconds) = (0, 0, 0);
    }

    private void Lower()
    {
        if (Share == 1) secondsInFull = seconds;
        if (Share > Least) Share = Math.Max(Share * Step, Least);
        else if (seconds > secondsInFull * Gain) (Share, isInVain) = (1, true);
    }
}
