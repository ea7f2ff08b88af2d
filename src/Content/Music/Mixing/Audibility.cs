namespace Velmo.Content.Music;

/// <summary>
/// Finds out which stems an ear can tell apart: each must be the loudest somewhere among the bands of hearing, at least now and then.
/// </summary>
internal sealed class Audibility
{
    private const int Window = 2048;
    private const int Bands = 22;

    /// <summary>Below this share of its loudest moment a stem rests.</summary>
    private const double Rest = 1e-2;

    private readonly Fourier fourier = new(Window);
    private readonly List<(string Name, double[][] Powers)> stems = [];

    public void Listen(string name, StereoSound stem)
    {
        var powers = new double[stem.Length / (StereoSound.Rate / 5)][];
        var spectrum = new double[Window / 2];
        var middle = new float[Window];
        for (int i = 0; i < powers.Length; i++)
        {
            int from = Math.Min(i * StereoSound.Rate / 5, stem.Length - Window);
            // The louder side: what stands far out is heard there.
            for (int j = 0; j < Window; j++) middle[j] = MathF.MaxMagnitude(stem.Left[from + j], stem.Right[from + j]);
            fourier.Measure(middle, spectrum);
            powers[i] = new double[Bands];
            for (int k = 1; k < spectrum.Length; k++) powers[i][BandOf(k)] += spectrum[k];
        }

        stems.Add((name, powers));
    }

    /// <summary>For each stem the share of its sounding moments in which it owns a band.</summary>
    public IReadOnlyDictionary<string, double> Measure() => stems.ToDictionary(stem => stem.Name, stem => Share(stem.Powers));

    private double Share(double[][] powers)
    {
        double loudest = powers.Max(power => power.Sum());
        int sounds = 0, heard = 0;
        for (int i = 0; i < powers.Length; i++)
        {
            if (powers[i].Sum() < Rest * loudest) continue;
            sounds++;
            for (int band = 0; band < Bands; band++)
            {
                double own = powers[i][band];
                if (own < 1e-3 * powers[i].Sum() || stems.Exists(other => other.Powers[i][band] > own)) continue;
                heard++;
                break;
            }
        }

        return (double)heard / Math.Max(1, sounds);
    }

    /// <summary>Narrow bands below, wide ones above, as the ear has them.</summary>
    private static int BandOf(int bin)
    {
        double frequency = (double)bin * StereoSound.Rate / Window;
        return Math.Clamp((int)(26.81 * frequency / (1960 + frequency) - 0.53), 0, Bands - 1);
    }
}
