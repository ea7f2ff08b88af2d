namespace Velmo;

/// <summary>
/// How finely the stage behind a live is drawn. Notes come first: where frames come late it gets fewer pixels, until they come in time. What was found
/// out holds for all lives of this run.
/// </summary>
internal sealed class StagePixels(MVQualityType quality)
{
    private const float LateFrame = 1.4f / 60, Step = 0.8f, Least = 0.4f;
    private const int Watched = 60, Allowed = 10;

    /// <summary>What a processor can draw in time, if only just.</summary>
    private const float HeightInSoftware = 360;

    private static float share = 1;

    private int frames;
    private int lateFrames;

    public ScreenSize Size
    {
        get
        {
            (int width, int height) = LiveConfig.GetRenderTextureSize(quality);
            float part = GameLoop.Current.Graphics.Device is { DrawsInSoftware: true } ? Math.Min(HeightInSoftware / height, 1) : share;
            return new ScreenSize((int)(width * part), (int)(height * part));
        }
    }

    /// <summary>Counts a frame of the song.</summary>
    public void Count(float frameTime)
    {
        if (frameTime > LateFrame) lateFrames++;
        if (++frames < Watched) return;
        if (lateFrames > Allowed) share = Math.Max(share * Step, Least);
        (frames, lateFrames) = (0, 0);
    }
}
