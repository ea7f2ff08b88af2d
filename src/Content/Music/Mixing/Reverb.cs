using System.Runtime.Intrinsics;

namespace Velmo.Content.Music;

/// <summary>
/// A room: eight echoes that feed each other until nobody can tell them apart, one in each lane of a vector. Six all-passes before them
/// smear what comes in.
/// </summary>
internal sealed class Reverb
{
    private const int Lines = 8;

    private static readonly int[] Lengths = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797];
    private static readonly int[] Smears = [142, 107, 379, 277, 441, 613];

    private readonly float[][] lines = new float[Lines][];
    private readonly int[] places = new int[Lines];
    private readonly float[][] smears = new float[Smears.Length][];
    private readonly int[] smearPlaces = new int[Smears.Length];
    private readonly Vector256<float> keep;
    private readonly float dullness;
    private readonly int before;

    /// <param name="time">Seconds until the room is 60 dB softer.</param>
    /// <param name="size">1 for a hall, less for a room.</param>
    /// <param name="dullness">How much of the highs each echo loses, 0 to 1.</param>
    /// <param name="before">Seconds until the first echo.</param>
    public Reverb(double time, double size, double dullness, double before)
    {
        Span<float> gains = stackalloc float[Lines];
        for (int i = 0; i < Lines; i++)
        {
            lines[i] = new float[(int)(Lengths[i] * size)];
            gains[i] = (float)Tone.PowerOf2(-9.966 * lines[i].Length / StereoSound.Rate / time);
        }

        for (int i = 0; i < Smears.Length; i++) smears[i] = new float[Smears[i]];
        keep = Vector256.Create<float>(gains);
        this.dullness = (float)dullness;
        this.before = StereoSound.FrameAt(before);
    }

    public void Run(ReadOnlySpan<float> source, StereoSound target, float gain)
    {
        Vector256<float> low = default;
        Span<float> heard = stackalloc float[Lines];
        for (int i = before; i < target.Length; i++)
        {
            float x = source[i - before] + 1e-15f;
            for (int k = 0; k < smears.Length; k++)
            {
                float[] smear = smears[k];
                ref int at = ref smearPlaces[k];
                float old = smear[at];
                float into = x - 0.6f * old;
                smear[at] = into;
                x = old + 0.6f * into;
                if (++at == smear.Length) at = 0;
            }

            for (int k = 0; k < Lines; k++) heard[k] = lines[k][places[k]];
            Vector256<float> echoes = Vector256.Create<float>(heard);
            low = echoes + (low - echoes) * dullness;
            Vector256<float> kept = low * keep;

            // Each line hears all others: a quarter of the sum taken from its own.
            Vector128<float> half = kept.GetLower() + kept.GetUpper();
            float sum = half[0] + half[2] + (half[1] + half[3]);
            Vector256<float> back = Vector256.Create(0.25f * sum) - kept + Vector256.Create(x);
            back.CopyTo(heard);
            for (int k = 0; k < Lines; k++)
            {
                lines[k][places[k]] = heard[k];
                if (++places[k] == lines[k].Length) places[k] = 0;
            }

            target.Left[i] += gain * (kept[0] - kept[1] + kept[4] - kept[5] + 0.3f * kept[2]);
            target.Right[i] += gain * (kept[2] - kept[3] + kept[6] - kept[7] + 0.3f * kept[0]);
        }
    }
}
