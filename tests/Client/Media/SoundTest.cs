using System.Text;

namespace Velmo.Client.Tests;

/// <summary>The game's sounds, with silence of any length to play and an ear that hears what comes out.</summary>
public abstract class SoundTest : DeliveryTest
{
    protected static SoundManager Sounds => SoundManager.Instance;

    /// <summary>To be called before the first sound. Keeps how far each sample is from silence.</summary>
    private protected static void Listen(List<float> left, List<float> right)
    {
        GameLoop game = GameLoop.Current;
        game.Audio = AudioSystem.Stepped(new VirtualAudioOutput(played =>
        {
            for (int i = 0; i < played.Length; i += 2)
            {
                left.Add(Math.Abs(played[i]));
                right.Add(Math.Abs(played[i + 1]));
            }
        }), () => game.Clock.UnscaledNow);
    }

    private protected static byte[] JsonBytes<T>(T value) => Encoding.UTF8.GetBytes(Json.Write(value));

    private protected static byte[] Sheet(params (string Name, float Seconds)[] cues)
    {
        var writer = new CueSheetWriter();
        foreach ((string name, float seconds) in cues)
            writer.Add(new CueSource(name, new float[(int)(seconds * 48_000)], 1) { Encoding = CueEncoding.Pcm });
        return writer.ToArray();
    }
}
