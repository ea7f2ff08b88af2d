using System.Collections;

namespace Velmo;

/// <summary>Films a scene into a folder: its pictures, and "sound.wav". Sixty frames make a second, however long each takes.</summary>
internal sealed class SceneFilm : IDisposable
{
    private const double FramesASecond = 60;

    private readonly string folder;
    private readonly int every;
    private readonly WaveFile sound;
    private int frame = -1;

    /// <param name="rate">Pictures a second.</param>
    public SceneFilm(string folder, double rate)
    {
        (this.folder, every) = (folder, (int)Math.Round(FramesASecond / rate));
        Directory.CreateDirectory(folder);
        sound = new WaveFile(Path.Join(folder, "sound.wav"));
        GameLoop.Current.Audio = AudioSystem.Stepped(new VirtualAudioOutput(Hear), static () => GameLoop.Current.Clock.UnscaledNow);
    }

    /// <summary>For a routine, in each frame.</summary>
    public IEnumerator TakeFrame()
    {
        bool isTaken = ++frame % every == 0;
        GameLoop.Current.Graphics.IsResting = !isTaken;
        yield return Wait.EndOfFrame;
        Thread.Sleep(2); // Music and pictures are loaded in their own time.
        if (isTaken) Screenshot.Save(Path.Join(folder, $"{frame / every:0000}.png"));
        yield return null;
    }

    public void Dispose() => sound.Dispose();

    /// <summary>The sound begins with the first picture.</summary>
    private void Hear(ReadOnlySpan<float> samples)
    {
        if (frame >= 0) sound.Write(samples);
    }
}
